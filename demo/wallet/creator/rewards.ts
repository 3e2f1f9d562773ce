import { eIncomeType } from '../../../src/features/promotion/income/records.ts'
import type { Order } from '../../orders/records.ts'
import { newIncome } from '../../promotion/ledger/earnings.ts'
import { multiplierOf, standingOf } from './levels.ts'
import { workById } from './works.ts'

export const REWARD_PERCENT = 5

/** For each line of a paid order that was bought through another's work, the reward of its author. */
export function creatorRewardsOf(order: Order) {
  return order.shares.flatMap(({ page_id }, line) => {
    const owner = page_id && workById(page_id)?.by
    if (!owner || owner === order.uid) return []
    const paid = order.items[line]?.actual_price ?? 0
    const amount = Math.round((paid * REWARD_PERCENT * multiplierOf(standingOf(owner).level)) / 100)
    return amount ? newIncome(order, { line, owner, type: eIncomeType.creatorReward, amount }) : []
  })
}
