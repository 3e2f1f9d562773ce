import { eOrderProgress } from '../../src/features/orders/records.ts'
import { addressesOf } from '../cart/addresses.ts'
import type { OrderLine } from '../checkout/lines.ts'
import { priceCart } from '../checkout/pricing.ts'
import { now } from '../frame/clock.ts'
import { goodsById } from '../mall/goods.ts'
import { withSupplier } from '../mall/suppliers.ts'
import { newOrder } from './newOrder.ts'
import type { NewOrder } from './records.ts'

const DAY = 86_400
const BUYER = '10001'
const { unpaid, toReceive, toReview, reviewed } = eOrderProgress

interface Seed {
  daysAgo: number
  progress: number
  /** The pieces of each goods, all of one supplier */
  bought: Record<string, number>
  isInAfterSale?: boolean
}

const SEEDS: Seed[] = [
  { daysAgo: 40, progress: reviewed, bought: { 1001: 1 } },
  { daysAgo: 16, progress: toReview, bought: { 1002: 1, 2008: 1 } },
  { daysAgo: 11, progress: toReview, bought: { 1007: 1 } },
  { daysAgo: 6, progress: toReview, bought: { 2012: 1, 2017: 2 }, isInAfterSale: true },
  { daysAgo: 3, progress: toReceive, bought: { 2003: 1 } },
  { daysAgo: 2, progress: toReceive, bought: { 1008: 2, 2014: 1 } },
  { daysAgo: 0, progress: unpaid, bought: { 1005: 1 } },
]

function lineOf([item_id, num]: [string, number]): OrderLine {
  const goods = goodsById(item_id)
  const sku = goods?.skus[0]
  if (!goods || !sku) throw new Error(`A seeded order names a goods that the mall doesn't have: ${item_id}`)
  const asked = { item_id, store_id: sku.store_id, num, speical: { course_mobile: '' } }
  return { item_id, num, sku: withSupplier(sku), goods, asked, sharer: '', cashBack: 0 }
}

function ordersFrom({ daysAgo, progress, bought, isInAfterSale }: Seed): NewOrder[] {
  const [address] = addressesOf(BUYER)
  const orders = [Object.entries(bought).map(lineOf)]
  const price = priceCart({ orders, province: address?.province ?? '', coupons: [], coins: 0, balance: 0 })
  const create_time = now() - daysAgo * DAY
  const from = (step: number, seconds: number) => (progress >= step ? create_time + seconds : 0)

  return price.orders.map((priced) => {
    const order = newOrder(BUYER, priced, address)
    const [first] = order.items
    if (first && isInAfterSale) first.refund_status = 1
    if (first && progress === reviewed) first.comment_id = `own-${first.item_id}`
    return {
      ...order,
      progress,
      create_time,
      pay_time: from(eOrderProgress.toShip, 40),
      send_time: from(toReceive, DAY),
      finish_time: from(toReview, 4 * DAY),
      express_id: progress >= toReceive ? `77${create_time}` : '',
    }
  })
}

/** The first parent's orders, the oldest first. Stock and purse are seeded as they stand after them. */
export const seededOrders = () => SEEDS.flatMap(ordersFrom)
