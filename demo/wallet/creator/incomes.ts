import { sum } from '../../../src/core/format/numbers.ts'
import { eCreatorIncome } from '../../../src/features/wallet/creator/records.ts'
import { DAY, now, startOfToday } from '../../frame/clock.ts'
import { amountOf, rewardsOf, saleOf } from '../../promotion/ledger/ledger.ts'
import { coinsOf, visitsOf } from './visits.ts'

/** A row of either bill, as far as sums need it. A refunded one has the amount 0. */
export interface Gain {
  workId: string
  amount: number
  ts: number
}

/** The newest first. `type` is an eCreatorIncome. */
export const gainsOf = (uid: string, type: number): Gain[] =>
  type === eCreatorIncome.cash
    ? rewardsOf(uid).map((row) => ({ workId: saleOf(row).share.page_id, amount: amountOf([row]), ts: row.ts }))
    : visitsOf(uid).map((visit) => ({ workId: visit.workId, amount: coinsOf(visit), ts: visit.ts }))

export function sumsOfGains(gains: Gain[]) {
  const since = (instant: number) => sum(gains.map(({ amount, ts }) => (ts >= instant ? amount : 0)))
  return { today_income: since(startOfToday()), all_income: since(now() - 30 * DAY) }
}

/** Under which name the looks at a bill are kept */
export const billName = (type: number) => (type === eCreatorIncome.cash ? 'creatorCash' : 'creatorGold')
