import type { SeenMarks } from '../../src/core/session/records.ts'
import { eIncomeWay } from '../../src/features/wallet/movements/records.ts'
import { isCast } from '../account/users.ts'
import { now } from '../frame/clock.ts'
import { keptByUser } from '../frame/store.ts'

/** Money in fen; the my_ fields hold what came in since the last look, the new_ fields whether anything changed. */
const newPurse = () => ({ balance: 0, my_balance: 0, new_balance: 0, gold: 100, my_gold: 100, new_gold: 1 })

/** Everybody's sums differ. */
const usedPurse = (uid: string) => ({
  balance: 121_350 + (Number(uid) % 10_000) * 7300,
  my_balance: 1250,
  new_balance: 1,
  gold: 2560 + (Number(uid) % 10_000) * 120,
  my_gold: 60,
  new_gold: 1,
})

export const seededPurse = (uid: string) => (isCast(uid) ? usedPurse(uid) : newPurse())

const purses = keptByUser('purses', seededPurse)

export const purseOf = (uid: string): Readonly<ReturnType<typeof newPurse>> => purses(uid)

export function clearMarks(uid: string, { is_balance_reset, is_gold_reset }: SeenMarks) {
  if (is_balance_reset) Object.assign(purses(uid), { my_balance: 0, new_balance: 0 })
  if (is_gold_reset) Object.assign(purses(uid), { my_gold: 0, new_gold: 0 })
}

export interface Movement {
  kind: 'balance' | 'gold'
  /** In fen or coins; below 0 for what was spent */
  amount: number
  desc: string
  ts: number
  /** An eIncomeWay */
  way: number
}

/** Every change of a user's purse since it was seeded, the oldest first */
export const movementsOf = keptByUser('movements', (): Movement[] => [])

/** The one way to change a purse. Answers false, and changes nothing, when it holds too little. */
export function changePurse(
  uid: string,
  kind: Movement['kind'],
  amount: number,
  desc: string,
  way: number = eIncomeWay.other,
): boolean {
  const purse = purses(uid)
  if (!Number.isInteger(amount) || purse[kind] + amount < 0) return false
  if (!amount) return true
  purse[kind] += amount
  purse[`my_${kind}`] += Math.max(amount, 0)
  purse[`new_${kind}`] = 1
  movementsOf(uid).push({ kind, amount, desc, ts: now(), way })
  return true
}

/** Takes back what was handed out, as far as the purse still holds it. */
export function takeBack(uid: string, kind: Movement['kind'], amount: number, desc: string) {
  changePurse(uid, kind, -Math.min(amount, purses(uid)[kind]), desc)
}
