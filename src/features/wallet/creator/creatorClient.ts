import { checkRsp, requestBody, sendRequest, tellRefusal } from '@/core/client/requests'
import { type ContentBlock, readBlocks } from '@/core/content/blocks/contentText'
import { getAppConfigSync } from '@/core/server/config'
import { getImageFullUrl } from '@/core/server/pictures'
import type { WorkSort } from './records'

export const PAGE_SIZE = 10

export const getMyCreatorCentor = () => requestBody('getMyCreatorCentor', {})

/** Answers the reply also after a refusal, which the user has been told by then. */
const reportWith = (command: 'shareArticle' | 'forwardArticle') => async (id: string, type: number) => {
  const reply = await sendRequest(command, { id, type })
  if (!checkRsp(reply)) await tellRefusal(reply.retcode)
  return reply
}

// These tell the server that a work goes on to others.

/** Not used yet. */
export const shareArticle = reportWith('shareArticle')
/** Not used yet. */
export const forwardArticle = reportWith('forwardArticle')

export const getCreatorReferBill = () => requestBody('getCreatorReferBill', {})

export const getCreatorWorkList = (sort: WorkSort, sort_value: number, anchor: string, income_type: number) =>
  requestBody('getCreatorWorkList', { sort, sort_value, limit: PAGE_SIZE, anchor, income_type })

export function getCreatorBill(income_type: number, status_filter: number, anchor: string, income_id = '') {
  const page = { limit: PAGE_SIZE, anchor, day: 30, sort_value: 1 }
  return requestBody('getCreatorBill', { ...page, income_type, status_filter, income_id })
}

export const getCreatorRulesTip = () => requestBody('getCreatorRulesTip', {})

/** Blocks as JSON, ready for KsArticleContent. */
export async function getTips(name: 'getCreatorRulesLevelTip' | 'getCreatorRulesIncomeTip') {
  const tips = (await requestBody(name, {}))?.tips
  const blocks = typeof tips === 'string' ? readBlocks(tips) : tips
  return blocks && JSON.stringify(blocks.map(asTip))
}

/** The pictures of a tip lie with those of the feeds, and its plain paragraphs have no links. */
function asTip(block: ContentBlock): ContentBlock {
  if (block.type === 't_0') return { type: block.type, content: block.content }
  if (block.type !== 'p_0' && block.type !== 'edu-img') return block
  return { ...block, content: getImageFullUrl(getAppConfigSync().feedsImageBaseUrl ?? '', block.content) }
}
