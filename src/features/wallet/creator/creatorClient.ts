import { type ContentBlock, readBlocks } from '@/core/content/blocks/contentText'
import { getImageFullUrl } from '@/core/format/pictures'
import { requestBody } from '@/core/server/client'
import { getAppConfigSync } from '@/core/server/config'
import type { WorkSort } from './records'

export const PAGE_SIZE = 10

export const getMyCreatorCentor = () => requestBody('getMyCreatorCentor', {})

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
