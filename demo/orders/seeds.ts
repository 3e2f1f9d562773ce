/*
 * Turns short seeds into full order records for the demo shop. Each seed's goods become lines,
 * priceCart prices them, newOrder builds an unpaid record, and the progress and dates of the seed
 * are then laid over it. Dates are reckoned back from the current time, so the orders keep their
 * age whenever the store is filled. Nothing is taken from stock or purses on the way.
 */
import { eOrderProgress } from '../../src/features/orders/records.ts'
import { userById } from '../account/users.ts'
import { addressesOf } from '../cart/addresses.ts'
import type { OrderLine } from '../checkout/lines.ts'
import { priceCart } from '../checkout/pricing.ts'
import { MAIN_DISTRIBUTOR } from '../distributor/people.ts'
import { now } from '../frame/clock.ts'
import { goodsById } from '../mall/goods.ts'
import { withSupplier } from '../mall/suppliers.ts'
import { distributorSales } from './distributorSales.ts'
import { newOrder } from './newOrder.ts'
import { type NewOrder, type OrderSeed, REFUND_DONE } from './records.ts'

const DAY = 86_400
const FIRST_PARENT = '10001'
const { unpaid, toReceive, toReview, reviewed, refunded } = eOrderProgress

/**
 * The place in this list decides the order's number, so a new seed in the middle renumbers those
 * after it.
 */
const SEEDS: OrderSeed[] = [
  { daysAgo: 40, progress: reviewed, bought: { 1001: 1 } },
  { daysAgo: 16, progress: toReview, bought: { 1002: 1, 2008: 1 } },
  { daysAgo: 11, progress: toReview, bought: { 1007: 1 } },
  { daysAgo: 6, progress: toReview, bought: { 2012: 1, 2017: 2 }, isInAfterSale: true },
  { daysAgo: 3, progress: toReceive, bought: { 2003: 1 } },
  { daysAgo: 2, progress: toReceive, bought: { 1008: 2, 2014: 1 } },
  { daysAgo: 0, progress: unpaid, bought: { 1005: 1 } },
]

/**
 * Takes the first SKU of the goods. An unknown goods throws, so a mistyped seed shows up at once.
 */
function lineOf([item_id, num]: [string, number], { sharer = '', pageId }: OrderSeed): OrderLine {
  const goods = goodsById(item_id)
  const sku = goods?.skus[0]
  if (!goods || !sku) throw new Error(`A seeded order names a goods that the mall doesn't have: ${item_id}`)
  const asked = { item_id, store_id: sku.store_id, num, speical: { course_mobile: '' }, page_id: pageId }
  return { item_id, num, sku: withSupplier(sku), goods, asked, sharer, cashBack: 0 }
}

/** Buyers without an address of their own are neighbours of the main distributor. */
function receiverOf(buyer: string) {
  const [own] = addressesOf(buyer)
  const [nearby] = addressesOf(MAIN_DISTRIBUTOR)
  const { name = '', phone = '' } = userById(buyer) ?? {}
  // The last three digits of the buyer's id tell the neighbours apart: 30118 lives at 118. With
  // neither address to go by, the result is undefined and the order has no receiver.
  return own ?? (nearby && { ...nearby, name, mobile: phone, address: `锦绣路 ${buyer.slice(-3)} 弄 3 号` })
}

function ordersFrom(seed: OrderSeed): NewOrder[] {
  const { buyer = FIRST_PARENT, daysAgo, progress, bought, paid, isInAfterSale, hasLogisticsError } = seed
  const address = receiverOf(buyer)
  // Whole-number keys come out of Object.entries in ascending order, however the seed writes them,
  // so `first` below is the line with the lowest goods number.
  const orders = [Object.entries(bought).map((line) => lineOf(line, seed))]
  const price = priceCart({ orders, province: address?.province ?? '', coupons: [], coins: 0, balance: 0 })
  // Ages may be fractions: 0.0005 days is 43.2 seconds, rounded to 43.
  const create_time = now() - Math.round(daysAgo * DAY)
  // A refunded order counts as shipped but not received, so it gets a pay_time and a send_time and
  // no finish_time.
  const reached = progress === refunded ? toReceive : progress
  // Gives a time only for steps that were reached, else 0. An order to review has been paid after
  // 40 seconds, sent after 23 hours and finished after 4 days, so a seed must be old enough for
  // its progress or these times lie ahead.
  const from = (step: number, seconds: number) => (reached >= step ? create_time + seconds : 0)

  return price.orders.map((priced) => {
    // With `paid` given, gold covers the rest: a price of 10000 with 9899 paid leaves 101 in gold.
    // Both go in before newOrder, which splits the paid amount over the lines.
    const pay_money = paid ?? priced.pay_money
    const order = newOrder(buyer, { ...priced, pay_money, gold: priced.pay_money - pay_money }, address)
    const [first] = order.items
    if (first && isInAfterSale) first.refund_status = 1
    if (first && progress === reviewed) first.comment_id = `own-${first.item_id}`
    if (first && progress === refunded) first.refund_status = REFUND_DONE
    // The spread must come first, as newOrder has set the order to unpaid and created now.
    return {
      ...order,
      progress,
      create_time,
      pay_time: from(eOrderProgress.toShip, 40),
      send_time: from(toReceive, DAY - 3600),
      finish_time: from(toReview, 4 * DAY),
      express_id: reached >= toReceive ? `77${create_time}` : '',
      refund: progress === refunded ? { refund_time: create_time + 3 * DAY } : undefined,
      hasLogisticsError,
    }
  })
}

/** Each buyer's orders stand the oldest first. Stock and purses are seeded as they stand after them. */
export const seededOrders = () => [...SEEDS, ...distributorSales].flatMap(ordersFrom)
