import { eOrderProgress } from '../../../src/features/orders/records.ts'
import { eIncomeStatus, eIncomeType } from '../../../src/features/promotion/income/records.ts'
import { now } from '../../frame/clock.ts'
import { orderById } from '../../orders/orders.ts'
import { type Order, REFUND_DONE } from '../../orders/records.ts'
import { changePurse, purseOf } from '../../wallet/purse.ts'
import { type Income, incomesOfOrder } from './ledger.ts'

/** Puts a row into its owner's balance, unless it has been paid or refunded. A passed claim calls it for its rows. */
export function payOut(income: Income) {
  if (income.status !== eIncomeStatus.beSettled && income.status !== eIncomeStatus.examine) return
  income.status = eIncomeStatus.settled
  income.paidAt = now()
  changePurse(income.owner, 'balance', income.amount, `推广收益（${income.orderId}）`)
}

/** Pays out what an order has earned; a service bonus goes under review instead. */
export function settleIncomes({ order_id }: Order) {
  for (const income of incomesOfOrder(order_id).filter(({ status }) => status === eIncomeStatus.beSettled)) {
    income.settledAt = now()
    if (income.type === eIncomeType.serviceBonus) income.status = eIncomeStatus.examine
    else payOut(income)
  }
}

/** Voids what an order, or one line of it, has earned. What was paid out is taken back, as far as the balance goes. */
export function refundIncomes({ order_id }: Order, line?: number) {
  for (const income of incomesOfOrder(order_id).filter((row) => row.line === (line ?? row.line))) {
    const paid = income.status === eIncomeStatus.settled ? income.amount : 0
    changePurse(income.owner, 'balance', -Math.min(paid, purseOf(income.owner).balance), `退款收回收益（${order_id}）`)
    income.status = eIncomeStatus.refuned
  }
}

function receive(order: Order) {
  if (order.finish_time) return
  order.progress = eOrderProgress.toReview
  order.send_time ||= now()
  order.finish_time = now()
  order.hasLogisticsError = false
}

function settle(order: Order) {
  receive(order)
  settleIncomes(order)
}

function refund(order: Order) {
  order.progress = eOrderProgress.refunded
  order.refund = { refund_time: now() }
  for (const item of order.items) item.refund_status = REFUND_DONE
  refundIncomes(order)
}

const steps = new Map(Object.entries({ received: receive, settled: settle, refunded: refund }))

/** What the switch /demo/income does. Answers false for an unknown step, and for an unpaid or refunded order. */
export function moveSaleOn(orderId: string, to: string): boolean {
  const [order, step] = [orderById(orderId), steps.get(to)]
  if (!step || !order?.pay_time || order.progress === eOrderProgress.refunded) return false
  step(order)
  return true
}
