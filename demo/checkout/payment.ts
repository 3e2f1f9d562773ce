import { randomUUID } from 'node:crypto'
import { sum } from '../../src/core/format/numbers.ts'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { ePayway } from '../../src/features/checkout/payment/records.ts'
import { eOrderProgress } from '../../src/features/orders/records.ts'
import { listOf, oneOf, text } from '../../src/kit/check.ts'
import { giftBillOf } from '../activities/gifts.ts'
import { now } from '../frame/clock.ts'
import { fail, on } from '../frame/commands.ts'
import { takeDueSteps } from '../frame/dueSteps.ts'
import { kept } from '../frame/store.ts'
import { markPaid, orderById } from '../orders/orders.ts'
import { creditTopUp, topUpById } from '../wallet/topUps.ts'

/** Whatever can be paid through a payment service */
interface Bill {
  uid: string
  pay_money: number
  /** An eOrderProgress */
  progress: number
  settle(): void
}

function billOf(orderId: string): Bill | undefined {
  const order = orderById(orderId)
  if (order) return { ...order, settle: () => markPaid(order) }
  const topUp = topUpById(orderId)
  return topUp ? { ...topUp, settle: () => creditTopUp(topUp) } : giftBillOf(orderId)
}

/** The orders of each payment that was started, by the number under which the payment service knows it */
const payments = kept('payments', () => new Map<string, string[]>())

const payway = oneOf(ePayway.wechat, ePayway.alipay)

on('shopOrder3rdPay', { auth: 1, takes: { order_list: listOf(text), pay_way: payway } }, ({ data, user }) => {
  const orderIds = [...new Set(data.order_list)]
  const bills = orderIds.map((id) => billOf(id) ?? fail(errorCode.ERR_NOT_FOUND_ORDERS))
  if (!bills.length) fail(errorCode.ERR_MSG_PARAM)
  for (const { uid, progress } of bills) {
    if (uid !== user.uid) fail(errorCode.ERR_NOT_MY_THING)
    if (progress === eOrderProgress.autoClosed) fail(errorCode.ERR_ORDER_PAY_OVERTIME)
    if (progress !== eOrderProgress.unpaid) fail(errorCode.ERR_ORDER_PROGRESS)
  }

  const prepayid = randomUUID()
  payments().set(prepayid, orderIds)
  if (data.pay_way === ePayway.alipay) {
    const total = sum(bills.map(({ pay_money }) => pay_money))
    return { wx_order: { package: `out_trade_no=${prepayid}&total_fee=${total}&sign=demo` } }
  }
  const merchant = { appid: 'demo', partnerid: 'demo', sign: 'demo' }
  return { wx_order: { ...merchant, noncestr: randomUUID(), prepayid, timestamp: now() } }
})

/**
 * The payment service reports a payment, which alone makes an order paid. It is turned down when one of its orders has
 * been paid or closed meanwhile.
 */
export function reportPaid(orderInfo: string): boolean {
  takeDueSteps()
  const [, orderIds = []] = [...payments()].find(([number]) => orderInfo.includes(number)) ?? []
  const bills = orderIds.flatMap((id) => billOf(id) ?? [])
  const isDue = bills.length > 0 && bills.every(({ progress }) => progress === eOrderProgress.unpaid)
  if (isDue) for (const bill of bills) bill.settle()
  return isDue
}
