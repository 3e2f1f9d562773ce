/*
 * Wraps the server commands for requests that already exist, and the reading of what may enter a
 * new one. The sending functions run their reply through `outcomeOf`, which tells the buyer of a
 * refusal and leaves the caller one word to act on.
 */
import { sendOnce } from '@/core/client/once'
import { errorCode, requestRecord, sendRequest } from '@/core/client/requests'
import { oneAtATime } from '@/core/use/oneAtATime'
import { MISSING } from '@/core/use/useRecord'
import { ask } from '@/kit/overlays'
import { isOutOfDate, tellShopRefusal } from '../refusals'

export const NO_REQUEST = '服务单不存在'
export const NO_LINES = '没有可申请售后的商品'

const NOT_MINE = { alsoGone: [errorCode.ERR_NOT_MY_THING] }

export const loadRequest = (apply_id: string) => requestRecord('cmdShopSaleServiceApplyDetail', { apply_id }, NOT_MINE)

/** An order of which no line may enter a request counts as missing. */
export async function loadOffer(order_id: string) {
  const offer = await requestRecord('cmdShopSaleServiceApplyPage', { order_id }, NOT_MINE)
  // A failed load stays undefined, so that it isn't taken for an order with nothing to offer.
  return offer && offer !== MISSING && !offer.items.length ? MISSING : offer
}

/** outOfDate: the request had moved on, so what the screen shows of it is old. */
type Outcome = 'done' | 'outOfDate' | 'refused'

async function outcomeOf({ retcode }: { retcode: number }): Promise<Outcome> {
  if (retcode === errorCode.OK) return 'done'
  // Awaited, so a caller reloads or leaves only after the refusal has been told.
  await tellShopRefusal(retcode)
  return isOutOfDate(retcode) ? 'outOfDate' : 'refused'
}

const sendCancel = oneAtATime((apply_id: string) =>
  sendRequest('cmdShopSaleServiceApplyCancel', { apply_id }).then(outcomeOf),
)

/** Asks the buyer first. */
export const cancelApply = oneAtATime(
  async (apply_id: string) => ((await ask('确认要取消售后申请？')) ? sendCancel(apply_id) : undefined),
  { isQuiet: true },
)

export const sendWaybill = (apply_id: string, express_no: string) =>
  sendRequest('cmdShopSaleServiceBuyerSend', { apply_id, express_no }).then(outcomeOf)

/**
 * A rating goes through `sendOnce`, along with the code by which the shop refuses a request whose
 * status has moved on.
 */
export const sendRating = (apply_id: string, score: number, comment: string) =>
  sendOnce(
    'cmdShopSaleServiceBuyerComment',
    { apply_id, score, comment },
    { codes: [errorCode.ERR_SHOP_RETURN_APPLY_SATUS] },
  ).then(outcomeOf)
