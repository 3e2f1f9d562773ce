/*
 * Answers the app's order commands for a signed-in user: counts, pages, details, cancelling,
 * receipt and the parcel's track. A handler that acts on one order fetches it through ownOrder and
 * tests its progress before it hands the order to closeOrder or confirmReceipt. Lists and details
 * leave through orderInfo, which drops what the app isn't told. A call to fail never returns, so
 * the lines after it can rely on what was checked.
 */
import { errorCode } from '../../src/core/server/errorCode.ts'
import { ALL_ORDERS, eOrderProgress, type ShopOrder } from '../../src/features/orders/records.ts'
import { listOf, number, text } from '../../src/kit/check.ts'
import { fail, on } from '../frame/commands.ts'
import { pageOf } from '../frame/paging.ts'
import { closeOrder, orderById, ordersOf } from './orders.ts'
import { type Order, REFUND_UNDER_WAY } from './records.ts'
import { carrierInfo } from './steps/parcel.ts'
import { supportsRefund } from './steps/refunds.ts'
import { confirmReceipt } from './steps/steps.ts'

const countOf = (uid: string, progress: number) => ordersOf(uid).filter((order) => order.progress === progress).length

/** What waits for the buyer, as the heartbeat tells it. */
export function orderCounts(uid: string) {
  // Refunds are kept by item, so an order with two items under refund adds 2 to afterSale, while
  // the other numbers count orders.
  const items = ordersOf(uid).flatMap((order) => order.items)
  return {
    unpaid: countOf(uid, eOrderProgress.unpaid),
    sent: countOf(uid, eOrderProgress.toReceive),
    unreviewed: countOf(uid, eOrderProgress.toReview),
    afterSale: items.filter(({ refund_status }) => REFUND_UNDER_WAY.includes(refund_status ?? 0)).length,
  }
}

const knownOrder = (id: string) => orderById(id) ?? fail(errorCode.ERR_NOT_FOUND_ORDERS)

/**
 * An unknown id fails as not found before the owner is compared. The review command relies on this
 * check too.
 */
export function ownOrder(uid: string, id: string) {
  const order = knownOrder(id)
  return order.uid === uid ? order : fail(errorCode.ERR_NOT_MY_THING)
}

/** An order as the app is told it */
export function orderInfo(order: Order): ShopOrder {
  // Whatever isn't named here goes out with `shown`, so a new internal field of Order must be
  // added to this list. The items are copied, which keeps the freshly worked out support_refund
  // off the stored order.
  const { uid, shares, track, due, hasLogisticsError, ...shown } = order
  return {
    ...shown,
    items: order.items.map((item) => ({ ...item, support_refund: supportsRefund(order, item) ? 1 : 0 })),
  }
}

on('getShopOrderNum', { auth: 1 }, ({ user }) => {
  const { unpaid, toShip, toReceive, toReview } = eOrderProgress
  return {
    list: [unpaid, toShip, toReceive, toReview].map((progress) => ({ progress, num: countOf(user.uid, progress) })),
  }
})

on('getShopOrders', { auth: 1, takes: { anchor: text, progress: number, page_size: number } }, ({ data, user }) => {
  // The filter runs before the paging, so a page holds matching orders only.
  const orders = ordersOf(user.uid).filter(({ progress }) => data.progress === ALL_ORDERS || progress === data.progress)
  const { entries, anchor } = pageOf(orders, data.anchor, data.page_size)
  return { list: entries.map(orderInfo), anchor }
})

/** The staff read every order. */
on('getShopOrderDetail', { auth: 1, takes: { order_id_list: listOf(text) } }, ({ data, user }) => ({
  list: data.order_id_list.map((id) => orderInfo(user.role === 'staff' ? knownOrder(id) : ownOrder(user.uid, id))),
}))

on('cancelShopOrder', { auth: 1, takes: { order_id: text } }, ({ data, user }) => {
  const order = ownOrder(user.uid, data.order_id)
  // closeOrder gives stock, coins and balance back each time it is called. It also changes the
  // progress, so a second cancel stops here and nothing is returned twice.
  if (order.progress !== eOrderProgress.unpaid) fail(errorCode.ERR_ORDER_PROGRESS)
  closeOrder(order, 'cancelled')
})

on('comfirmGoodsSuccess', { auth: 1, takes: { order_id: text } }, ({ data, user }) => {
  const order = ownOrder(user.uid, data.order_id)
  if (order.progress !== eOrderProgress.toReceive) fail(errorCode.ERR_ORDER_PROGRESS)
  confirmReceipt(order)
})

on('getLogisticsInfo', { auth: 1, takes: { order_id: text } }, ({ data, user }) => {
  const order = ownOrder(user.uid, data.order_id)
  // express_id is "" until the order is shipped, and that counts as missing.
  if (!order.express_id) fail(errorCode.ERR_NOT_FOUND_EXPRESS_ID)
  const { province, city, district, address, send_time, items } = order
  const result = carrierInfo(order)
  const pics = items.map(({ pic }) => pic)
  // A status of '1' means that the order is shipped but carrierInfo has no result for it yet.
  return { status: result ? '0' : '1', express_time: send_time, province, city, district, address, pics, result }
})
