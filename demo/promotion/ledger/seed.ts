import { eOrderProgress } from '../../../src/features/orders/records.ts'
import { eIncomeStatus, eIncomeType } from '../../../src/features/promotion/income/records.ts'
import { DAY, now } from '../../frame/clock.ts'
import type { Order } from '../../orders/records.ts'
import { creatorRewardsOf } from '../../wallet/creator/rewards.ts'
import { earningsOf, newIncome, sellerOf } from './earnings.ts'
import { type Income, SETTLEMENT_DAYS } from './records.ts'

/** Service bonuses that were settled before this have passed a review on that day. */
export const DAYS_SINCE_PASSED_CLAIM = 65

const RENEWED_COURSES = ['2019', '2027']

/** No purchase in the app brings this kind of income. */
function renewalsOf(order: Order): Income[] {
  const { item_id = '', sharer = '', earning = 0 } = order.shares[0] ?? {}
  if (!sharer || !RENEWED_COURSES.includes(item_id)) return []
  return [
    newIncome(order, { line: 0, owner: sellerOf(order), type: eIncomeType.renewal, amount: Math.floor(earning / 2) }),
  ]
}

function asItStands(income: Income, { progress, finish_time }: Order): Income {
  if (progress === eOrderProgress.refunded) return { ...income, status: eIncomeStatus.refuned }
  const settledAt = finish_time + SETTLEMENT_DAYS * DAY
  if (!finish_time || settledAt > now() - DAY) return income
  const paidAt = income.type === eIncomeType.serviceBonus ? now() - DAYS_SINCE_PASSED_CLAIM * DAY : settledAt
  if (paidAt < settledAt) return { ...income, status: eIncomeStatus.examine, settledAt }
  return { ...income, status: eIncomeStatus.settled, settledAt, paidAt }
}

/** The oldest first. The purses are seeded as they stand after these. */
export const incomesOfSeeded = (orders: Order[]) =>
  orders
    .filter(({ pay_time }) => pay_time > 0)
    .flatMap((order) =>
      [...earningsOf(order), ...renewalsOf(order), ...creatorRewardsOf(order)].map((income) =>
        asItStands(income, order),
      ),
    )
    .sort((one, other) => one.ts - other.ts)
