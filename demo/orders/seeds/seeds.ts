/*
 * Turns each order seed into orders that look as if they had already run their course. The lines
 * of a seed are priced as one cart, what was paid in other ways is taken off, and then times,
 * parcel track and refund marks are laid over a new order. The times have to be set before the
 * shipping, because the parcel's number and its track lines are derived from them. Some groups of
 * seeds lose the commission of their shares at the end, while the orders as customer and the
 * distributor's sales keep it.
 */
import { eDeliveryStatus, eOrderProgress, TIME_TO_PAY } from '../../../src/features/orders/records.ts'
import { userById } from '../../account/users.ts'
import { addressesOf } from '../../addresses/addresses.ts'
import { needsPhone, type OrderLine } from '../../checkout/lines.ts'
import { type PricedOrder, priceCart } from '../../checkout/pricing.ts'
import { MAIN_DISTRIBUTOR } from '../../distributor/people.ts'
import { DAY, HOUR, now } from '../../frame/clock.ts'
import { goodsById, skuOf } from '../../mall/goods.ts'
import { withSupplier } from '../../mall/suppliers.ts'
import { creatorSales } from '../../wallet/creator/seeds.ts'
import { newOrder } from '../newOrder.ts'
import { AFTER_SALE_PERIOD, type NewOrder, type OrderSeed, REFUND_DONE } from '../records.ts'
import { sendCodes, waitsForCodes } from '../steps/codes.ts'
import { addTrackLine, needsParcel, USUAL_WAY } from '../steps/parcel.ts'
import { distributorSales } from './distributorSales.ts'
import { ordersAsCustomer, ordersOfEveryKind } from './firstParent.ts'

const FIRST_PARENT = '10001'
const { toShip, toReceive, toReview, reviewed, refunded, refunding } = eOrderProgress

function lineOf([name, num]: [string, number], { sharer = '', pageId }: OrderSeed, phone: string): OrderLine {
  // A name is `item_id` or `item_id/storeId`. Without the second part the first sku of the goods
  // is taken.
  const [item_id = '', storeId] = name.split('/')
  const goods = goodsById(item_id)
  const sku = goods && (storeId ? skuOf(goods, storeId) : goods.skus[0])
  if (!goods || !sku) throw new Error(`A seeded order names a goods that the mall doesn't have: ${item_id}`)
  const asked = {
    item_id,
    store_id: sku.store_id,
    num,
    speical: { course_mobile: needsPhone(goods) ? phone : '' },
    page_id: pageId,
  }
  return { item_id, num, sku: withSupplier(sku), goods, asked, sharer, cashBack: 0 }
}

/** Buyers without an address of their own are neighbours of the main distributor. */
function receiverOf(buyer: string) {
  // Without an own address and without one of the main distributor the result is undefined, and
  // the order is priced with an empty province.
  const [own] = addressesOf(buyer)
  const [nearby] = addressesOf(MAIN_DISTRIBUTOR)
  const { name = '', phone = '' } = userById(buyer) ?? {}
  return own ?? (nearby && { ...nearby, name, mobile: phone, address: `锦绣路 ${buyer.slice(-3)} 弄 3 号` })
}

/** The shop's price, less what the seed has paid in other ways. */
function paidAsSeeded(priced: PricedOrder<OrderLine>, { paid, spent, isGift }: OrderSeed): PricedOrder<OrderLine> {
  // A gift keeps its worth in `total_money`, while goods, postage and payment are zero.
  if (isGift) return { ...priced, postage: 0, postages: [], goods: 0, total_money: priced.goods, pay_money: 0 }
  // Unless the seed names the gold, it fills the gap between price and `paid`: at a price of 10000
  // and 8000 paid, gold is 2000 and `pay_money` ends at 8000.
  const { coupon = 0, gold = priced.pay_money - (paid ?? priced.pay_money), balance = 0 } = spent ?? {}
  const coupon_list = coupon ? [{ id: 'spent', use_value: coupon }] : []
  return { ...priced, coupon, coupon_list, gold, balance, pay_money: priced.pay_money - coupon - gold - balance }
}

function timesOf({ daysAgo, progress }: OrderSeed) {
  const create_time = now() - Math.round(daysAgo * DAY)
  // A refunded order counts as sent before its refund, and a refunding one as paid but not sent.
  // Any progress beyond `reviewed` has reached nothing, so it gets no payment or sending time.
  const beforeRefund = progress === refunded ? toReceive : progress === refunding ? toShip : progress
  const reached = beforeRefund > reviewed ? 0 : beforeRefund
  // The comparison relies on the progress values rising from `toShip` to `reviewed`.
  const from = (step: number, seconds: number) => (reached >= step ? create_time + seconds : 0)
  return {
    create_time,
    pay_time: from(toShip, 40),
    send_time: from(toReceive, DAY - HOUR),
    finish_time: progress === eOrderProgress.cancelled ? create_time + 300 : 0,
    ...(progress === eOrderProgress.autoClosed && { finish_time: create_time + TIME_TO_PAY }),
    ...(reached >= toReview && { finish_time: create_time + 4 * DAY }),
    ...(progress === refunded && { refund: { refund_time: create_time + 3 * DAY } }),
  }
}

function shipAsSeeded(order: NewOrder, { parcel, hasLogisticsError, waitsForCode }: OrderSeed) {
  if (waitsForCodes(order) && !waitsForCode) sendCodes(order)
  if (!needsParcel(order)) return
  order.express_id = `77${order.create_time}`
  // A parcel under way stops at the seed's state. With none given, -1 lets no state through, so
  // the track stays empty and the parcel still waits for the carrier. Later orders have the whole
  // way behind them.
  const reached = order.progress === toReceive ? (parcel ?? -1) : eDeliveryStatus.signed
  const states = hasLogisticsError ? [eDeliveryStatus.problem] : USUAL_WAY.filter((state) => state <= reached)
  for (const [place, state] of states.entries()) addTrackLine(order, state, order.send_time + 2500 + place * 39_000)
}

function ordersFrom(seed: OrderSeed): NewOrder[] {
  const { buyer = FIRST_PARENT, progress, bought, hasLogisticsError } = seed
  const address = receiverOf(buyer)
  // All lines of a seed go in as one group, but the pricing may answer with several orders, and
  // each of them becomes an order of its own.
  const orders = [Object.entries(bought).map((line) => lineOf(line, seed, userById(buyer)?.phone ?? ''))]
  const price = priceCart({ orders, province: address?.province ?? '', coupons: [], coins: 0, balance: 0 })

  return price.orders.map((priced) => {
    // The seeded times and progress come after `newOrder`, so that they win over its values.
    const order = {
      ...newOrder(buyer, paidAsSeeded(priced, seed), address),
      ...timesOf(seed),
      progress,
      hasLogisticsError,
    }
    if (seed.isGift) order.reward_gift = 1
    if (order.send_time) shipAsSeeded(order, seed)
    for (const item of order.items) {
      // The after-sale period counts from the receipt, so an old enough order is already past it.
      if (progress === toReview || progress === reviewed) item.refund_over_ts = order.finish_time + AFTER_SALE_PERIOD
      if (progress === reviewed) item.comment_id = `own-${item.item_id}`
      if (progress === refunded) item.refund_status = REFUND_DONE
      if (progress === refunding) item.refund_status = 1
      if (seed.hasNoAfterSale) item.support_refund = 0
    }
    return order
  })
}

/**
 * Returns copies with new shares. Only the earning is cleared, and the cash back of a share stays.
 */
const withoutCommission = (order: NewOrder) => ({
  ...order,
  shares: order.shares.map((share) => ({ ...share, earning: 0 })),
})

/** An order's number follows from its place here. Stock and purses are seeded as they stand after them. */
export const seededOrders = () => [
  ...[...ordersAsCustomer, ...distributorSales].flatMap(ordersFrom),
  ...ordersOfEveryKind.flatMap(ordersFrom).map(withoutCommission),
  ...creatorSales.flatMap(ordersFrom).map(withoutCommission),
]
