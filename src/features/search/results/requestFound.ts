import { checkRsp, errorCode, requestReply, tellRefusal } from '@/core/client/requests'
import type { DataOf, ReadingName } from '@/core/server/contract'
import { sensitiveWords } from '@/core/tables/texts'

export const PAGE_SIZE = 10

/**
 * Asks for a page of results. A refusal is put down to the word, and the user is told so. Without an answer it fails with
 * NoAnswer, so that a missing network isn't blamed on the word.
 */
export async function requestFound<Name extends ReadingName>(name: Name, data: DataOf<Name>) {
  const reply = await requestReply(name, data)
  if (checkRsp(reply)) return reply.body
  const lacksRight = reply.retcode === errorCode.ERR_NOT_DISTRIBUTOR
  await tellRefusal(reply.retcode, lacksRight ? '您还不是分销员' : await sensitiveWords())
}

/** Of goods, apps and promotions, whose anchors are numbers */
export const endsByNumber = (rows: unknown[], anchor: string) => !rows.length || !(Number(anchor) > 0)

/** Of the other lists. The anchor "" would begin them anew. */
export const endsByText = (rows: unknown[], anchor: string, fullPage = 1) =>
  rows.length < fullPage || anchor === '' || anchor === '0'
