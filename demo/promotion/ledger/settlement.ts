import { eIncomeStatus, eIncomeType } from '../../../src/features/promotion/income/records.ts'
import { eIncomeWay } from '../../../src/features/wallet/movements/records.ts'
import { now } from '../../frame/clock.ts'
import type { Order } from '../../orders/records.ts'
import { changePurse, takeBack } from '../../wallet/purse.ts'
import { type Income, incomesOfOrder, tellOwner } from './ledger.ts'

/** Puts a row into its owner's balance, unless it has been paid or refunded. A passed claim calls it for its rows. */
export function payOut(income: Income) {
  if (income.status !== eIncomeStatus.beSettled && income.status !== eIncomeStatus.examine) return
  income.status = eIncomeStatus.settled
  income.paidAt = now()
  const [name, way] =
    income.type === eIncomeType.creatorReward
      ? ['创作收益', eIncomeWay.creation]
      : ['推广收益', eIncomeWay.distribution]
  changePurse(income.owner, 'balance', income.amount, `${name}（${income.orderId}）`, way)
  tellOwner(income)
}

const unsettledOf = ({ order_id }: Order) =>
  incomesOfOrder(order_id).filter(({ status }) => status === eIncomeStatus.beSettled)

export const hasUnsettledIncomes = (order: Order) => unsettledOf(order).length > 0

/** Pays out what an order has earned; a service bonus goes under review instead. */
export function settleIncomes(order: Order) {
  for (const income of unsettledOf(order)) {
    income.settledAt = now()
    if (income.type === eIncomeType.serviceBonus) income.status = eIncomeStatus.examine
    else payOut(income)
  }
}

/** Voids what an order, or one line of it, has earned. What was paid out is taken back, as far as the balance goes. */
export function refundIncomes({ order_id }: Order, line?: number) {
  for (const income of incomesOfOrder(order_id).filter((row) => row.line === (line ?? row.line))) {
    const paid = income.status === eIncomeStatus.settled ? income.amount : 0
    takeBack(income.owner, 'balance', paid, `退款收回收益（${order_id}）`)
    income.status = eIncomeStatus.refuned
  }
}
