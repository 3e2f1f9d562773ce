import { sum } from '../../../src/core/format/numbers.ts'
import { errorCode } from '../../../src/core/server/errorCode.ts'
import { eAfterSaleStatus, type SaleServiceOffer } from '../../../src/features/orders/after-sale/records.ts'
import { split } from '../../checkout/pricing.ts'
import { now } from '../../frame/clock.ts'
import type { Order, OrderItem } from '../records.ts'
import { balanceShareOf, isUnderRefund, supportsRefund } from '../steps/refunds.ts'
import { allRequests } from './requests.ts'

// What a buyer may ask back of an order

/** The code that refuses a request for the line, if any. Before shipping every paid line can be refunded. */
export function obstacleFor(order: Order, item: OrderItem) {
  if (isUnderRefund(item)) return errorCode.ERR_SHOP_ITEM_APPLY_REPEAT
  if (order.pay_time && !order.send_time && !order.reward_gift) return undefined
  if (!supportsRefund(order, item)) return errorCode.ERR_SHOP_ITEM_NOT_RETURN
  if (item.refund_over_ts && item.refund_over_ts <= now()) return errorCode.ERR_SHOP_ITEM_RETURN_TIME_OVER
}

const openLinesOf = (order: Order) => order.items.filter((item) => !obstacleFor(order, item))

/** A fee for the whole order stands on its first line. */
const paidPostageByLine = ({ items }: Order) => items.slice(1).some(({ post_fee }) => post_fee > 0)

/** The order's postage, less what other requests already claim of it */
function postageLeft({ order_id, post_fee = 0 }: Order) {
  const { cancelled, rejected } = eAfterSaleStatus
  const claims = allRequests().filter(
    (request) => request.order_id === order_id && request.status !== cancelled && request.status !== rejected,
  )
  return post_fee - sum(claims.map(({ refund_fee }) => refund_fee))
}

/** The postage that comes back with each of these lines */
export function postagesFor(order: Order, lines: OrderItem[]) {
  if (order.send_time) return lines.map(() => 0)
  if (paidPostageByLine(order)) return lines.map(({ post_fee }) => post_fee)
  const evenly = lines.map(() => 1)
  return split(lines.length === openLinesOf(order).length ? postageLeft(order) : 0, evenly)
}

export const offerFor = (order: Order): SaleServiceOffer => ({
  items: openLinesOf(order).map((item) => {
    const { item_id, store_id, pic, title, num, actual_price, post_fee } = item
    const refund_balance = balanceShareOf(order, item)
    const amounts = { refund_amount: actual_price - refund_balance, refund_balance, item_post_fee: post_fee }
    return { id: item_id, store: store_id, pic, title, num, ...amounts }
  }),
  is_refund_fee: order.send_time ? 0 : 1,
  post_fee: postageLeft(order),
  post_type: paidPostageByLine(order) ? 1 : 2,
  phone: order.mobile,
})
