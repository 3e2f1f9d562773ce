import { sum } from '../../src/core/format/numbers.ts'
import { eCouponStatus } from '../../src/features/cart/coupons/records.ts'
import { eOrderProgress } from '../../src/features/orders/records.ts'
import { couponsOf } from '../cart/coupons.ts'
import { now } from '../frame/clock.ts'
import { kept } from '../frame/store.ts'
import { goodsById, skuOf } from '../mall/goods.ts'
import { changePurse } from '../wallet/purse.ts'
import type { NewOrder, Order } from './records.ts'
import { seededOrders } from './seeds/seeds.ts'

const FIRST_NUMBER = 8_600_152_001

const numbered = (order: NewOrder, place: number): Order => ({ ...order, order_id: String(FIRST_NUMBER + place) })

/** All orders of the shop. None is ever removed. */
export const allOrders = kept('orders', () => seededOrders().map(numbered))

/** A buyer's orders, the newest first */
export const ordersOf = (uid: string) =>
  allOrders()
    .filter((order) => order.uid === uid)
    .reverse()
    .sort((one, other) => other.create_time - one.create_time)

export const orderById = (id: string) => allOrders().find(({ order_id }) => order_id === id)

const isClosed = ({ progress }: Order) =>
  progress === eOrderProgress.cancelled || progress === eOrderProgress.autoClosed

/** Takes what an order holds with a `direction` of -1, and gives it back with 1. */
function moveHoldings({ uid, order_id, items, gold, balance, coupon_list }: Order, direction: 1 | -1) {
  for (const { item_id, store_id, num } of items) {
    const goods = goodsById(item_id)
    const sku = goods && skuOf(goods, store_id)
    if (!sku) continue
    sku.num += direction * num
    sku.sell_count -= direction * num
  }

  const desc = `${direction < 0 ? '购物抵扣' : '订单关闭退回'}（${order_id}）`
  changePurse(uid, 'gold', direction * gold, desc)
  changePurse(uid, 'balance', direction * balance, desc)

  // The orders of one purchase share a coupon, which comes back with the last of them.
  const held = ordersOf(uid).flatMap((order) => (isClosed(order) ? [] : order.coupon_list.map(({ id }) => id)))
  for (const coupon of couponsOf(uid).filter((own) => coupon_list.some(({ id }) => id === own.id))) {
    coupon.status = held.includes(coupon.id) ? eCouponStatus.used : eCouponStatus.unused
  }
}

/** Stock, coupons, coins and balance go with the order, before it is paid. The caller has seen that they suffice. */
export function placeOrder(fields: NewOrder): Order {
  const order = numbered(fields, allOrders().length)
  allOrders().push(order)
  moveHoldings(order, -1)
  return order
}

/** Ends an unpaid order and gives back all that it took. */
export function closeOrder(order: Order, how: 'cancelled' | 'autoClosed') {
  order.progress = eOrderProgress[how]
  order.finish_time = now()
  moveHoldings(order, 1)
}

const paidListeners: ((order: Order) => void)[] = []

/** Hands each order to `listener`, once, when it has been paid. */
export const onOrderPaid = (listener: (order: Order) => void) => void paidListeners.push(listener)

export function markPaid(order: Order) {
  order.progress = eOrderProgress.toShip
  order.pay_time = now()
  changePurse(order.uid, 'balance', sum(order.shares.map(({ cashBack }) => cashBack)), `购物返现（${order.order_id}）`)
  for (const listener of paidListeners) listener(order)
}
