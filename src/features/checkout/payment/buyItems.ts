import { eEventType, sendEvent } from '@/core/base/customEvent'
import { checkRsp, requestBody, sendRequest, tellRefusal } from '@/core/client/requests'
import type { ChosenSpec } from '@/features/mall'
import type { CreatedOrders } from './commands'
import { pay } from './pay'
import type { BuyItem, BuyItemsRequest, BuyOrderEntry, Payway } from './records'

interface Line {
  id: string
  store_id: string
  count: number
  modelList: ChosenSpec[]
}

/** A line of an order screen as the request carries it. */
export function buyItemOf({ id, store_id, count, modelList: [first, second] }: Line, coursePhone: string): BuyItem {
  return {
    item_id: id,
    store_id,
    num: count,
    speical: { course_mobile: coursePhone },
    ...(first && { attr1: [first.name, first.text] }),
    ...(second && { attr2: [second.name, second.text] }),
  }
}

/**
 * Not used yet. What the server would charge before any deduction, with the postage of that address; nothing after a
 * failure.
 */
export const sendOrderCalc = (order_list: BuyOrderEntry[], address_id: string) =>
  requestBody('shopOrderCalc', { order_list, address_id })

export interface PlacedOrders extends CreatedOrders {
  /** Settles when the payment has ended, or could not start. Missing where nothing is to be paid. */
  payment?: Promise<unknown>
}

/**
 * Creates the orders and starts their payment without waiting for it. Where nothing is left to pay, the success event
 * goes out before this answers. A refusal answers nothing, after its toast; no answer fails with NoAnswer.
 */
export async function sendBuyProduct(
  request: BuyItemsRequest,
  payway: Payway,
  wxCode = '',
): Promise<PlacedOrders | undefined> {
  const reply = await sendRequest('shopBuyItems', request)
  if (!checkRsp(reply)) {
    await tellRefusal(reply.retcode)
    return
  }
  if (reply.body.is_pay === 1) return { ...reply.body, payment: pay(reply.body.order_id_list, payway, { wxCode }) }
  sendEvent(eEventType.COMMODITY_PAY_SUCCESS)
  return reply.body
}
