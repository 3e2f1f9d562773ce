import { errorCode } from '../../src/core/server/errorCode.ts'
import { eOrderProgress } from '../../src/features/orders/records.ts'
import { listOf, text } from '../../src/kit/check.ts'
import { fail, on } from '../frame/commands.ts'
import { closeOrder, orderById, ordersOf } from './orders.ts'
import { type Order, REFUND_UNDER_WAY } from './records.ts'

const countOf = (uid: string, progress: number) => ordersOf(uid).filter((order) => order.progress === progress).length

/** What waits for the buyer, as the heartbeat tells it. */
export function orderCounts(uid: string) {
  const items = ordersOf(uid).flatMap((order) => order.items)
  return {
    unpaid: countOf(uid, eOrderProgress.unpaid),
    sent: countOf(uid, eOrderProgress.toReceive),
    unreviewed: countOf(uid, eOrderProgress.toReview),
    afterSale: items.filter(({ refund_status }) => REFUND_UNDER_WAY.includes(refund_status ?? 0)).length,
  }
}

function ownOrder(uid: string, id: string) {
  const order = orderById(id) ?? fail(errorCode.ERR_NOT_FOUND_ORDERS)
  return order.uid === uid ? order : fail(errorCode.ERR_NOT_MY_THING)
}

const forBuyer = ({ uid, shares, ...shown }: Order) => shown

on('getShopOrderNum', { auth: 1 }, ({ user }) => {
  const { unpaid, toShip, toReceive, toReview } = eOrderProgress
  return {
    list: [unpaid, toShip, toReceive, toReview].map((progress) => ({ progress, num: countOf(user.uid, progress) })),
  }
})

on('getShopOrderDetail', { auth: 1, takes: { order_id_list: listOf(text) } }, ({ data, user }) => ({
  list: data.order_id_list.map((id) => forBuyer(ownOrder(user.uid, id))),
}))

on('cancelShopOrder', { auth: 1, takes: { order_id: text } }, ({ data, user }) => {
  const order = ownOrder(user.uid, data.order_id)
  if (order.progress !== eOrderProgress.unpaid) fail(errorCode.ERR_ORDER_PROGRESS)
  closeOrder(order, 'cancelled')
})
