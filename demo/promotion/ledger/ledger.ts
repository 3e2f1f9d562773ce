import { sum } from '../../../src/core/format/numbers.ts'
import { notify_income_type } from '../../../src/features/people/notices/records.ts'
import { eIncomeStatus, eIncomeType } from '../../../src/features/promotion/income/records.ts'
import { tellOfIncome } from '../../people/notices/causes.ts'
// Its listener binds a new customer, and so has to hear of a payment before the ledger does.
import '../../distributor/experience.ts'
import { isBanned } from '../../distributor/members.ts'
import { DAY, now } from '../../frame/clock.ts'
import { beforeEachCommand } from '../../frame/commands.ts'
import { kept } from '../../frame/store.ts'
import { allOrders, onOrderPaid, orderById } from '../../orders/orders.ts'
import type { Order } from '../../orders/records.ts'
import { creatorRewardsOf } from '../../wallet/creator/rewards.ts'
import { earningsOf } from './earnings.ts'
import { type Income, SETTLEMENT_DAYS } from './records.ts'
import { incomesOfSeeded } from './seed.ts'

export type { Income } from './records.ts'

/** All cash that orders have earned anybody, the oldest first. No row is ever removed. */
const ledger = kept('ledger', () => incomesOfSeeded(allOrders()))

// It is seeded before a command can add an order or a member, which would then count as seeded too.
beforeEachCommand(ledger)

onOrderPaid((order) => {
  const incomes = [...earningsOf(order).filter(({ owner }) => !isBanned(owner)), ...creatorRewardsOf(order)]
  ledger().push(...incomes)
  for (const income of incomes) tellOwner(income)
})

const ownedBy = (uid: string) => ledger().filter(({ owner }) => owner === uid)
const isReward = ({ type }: Income) => type === eIncomeType.creatorReward

/** What a user earns as a distributor, the newest first, refunded rows too. */
export const incomesOf = (uid: string) =>
  ownedBy(uid)
    .filter((income) => !isReward(income))
    .reverse()

/** What a user earns as a creator, the newest first. */
export const rewardsOf = (uid: string) => ownedBy(uid).filter(isReward).reverse()

/** Everybody's rows of one order. */
export const incomesOfOrder = (id: string) => ledger().filter(({ orderId }) => orderId === id)

/** The order of a row, with the line that earned it. */
export function saleOf({ orderId, line }: Income) {
  const order = orderById(orderId)
  const [item, share] = [order?.items[line], order?.shares[line]]
  if (!order || !item || !share) throw new Error(`The ledger names a line that order ${orderId} doesn't have`)
  return { order, item, share }
}

/** A notice of the row as it now stands */
export function tellOwner(income: Income) {
  const { id: income_id, owner, orderId: order_id, amount: money, status } = income
  const { title: desc, pic: icon } = saleOf(income).item
  const type = isReward(income) ? notify_income_type.creator : notify_income_type.distributor
  if (money) tellOfIncome(owner, { type, status, money, desc, icon, order_id, income_id })
}

/** The orders that a distributor has sold, her own purchases among them, the newest first. */
export function salesOf(uid: string): Order[] {
  const commissions = incomesOf(uid).filter(({ type }) => type === eIncomeType.commission)
  return [...new Set(commissions.map((income) => saleOf(income).order))]
}

/** When an order's settlement period ends; 0 until the buyer has received it. */
export const settlementTime = ({ finish_time }: Order) => finish_time && finish_time + SETTLEMENT_DAYS * DAY

/** The sum of rows, in which a refunded one counts for nothing. */
export const amountOf = (incomes: Income[]) =>
  sum(incomes.map(({ status, amount }) => (status === eIncomeStatus.refuned ? 0 : amount)))

/** `total` is what the screens call the income of 30 days. */
export function sumsOf(incomes: Income[]) {
  const toSettle = amountOf(incomes.filter(({ status }) => status === eIncomeStatus.beSettled))
  const underReview = amountOf(incomes.filter(({ status }) => status === eIncomeStatus.examine))
  const paidLately = amountOf(incomes.filter(({ paidAt }) => paidAt > now() - 30 * DAY))
  return { toSettle, underReview, paidLately, total: toSettle + underReview + paidLately }
}

/** Under review since this month, so that it can be claimed only in the next. */
export function waitsForNextMonth({ status, settledAt }: Income) {
  const today = new Date()
  return status === eIncomeStatus.examine && settledAt * 1000 >= Number(new Date(today.getFullYear(), today.getMonth()))
}
