import { isCast } from '../account/users.ts'
import { now } from '../frame/clock.ts'
import { keptByUser } from '../frame/store.ts'

/** Money in fen; the my_ fields hold what came in since the last look. */
const newPurse = () => ({ balance: 0, my_balance: 0, gold: 100, my_gold: 100 })

/** Everybody's sums differ. */
const usedPurse = (uid: string) => ({
  balance: 121_350 + (Number(uid) % 10_000) * 7300,
  my_balance: 1250,
  gold: 2560 + (Number(uid) % 10_000) * 120,
  my_gold: 60,
})

const purses = keptByUser('purses', (uid) => (isCast(uid) ? usedPurse(uid) : newPurse()))

export const purseOf = (uid: string): Readonly<ReturnType<typeof newPurse>> => purses(uid)

/** The purse as a profile carries it. */
export const purseFigures = (uid: string) => ({ ...purseOf(uid), new_balance: 0, new_gold: 0 })

interface Movement {
  kind: 'balance' | 'gold'
  /** In fen or coins; below 0 for what was spent */
  amount: number
  desc: string
  ts: number
}

/** Every change of a user's purse, the oldest first */
export const movementsOf = keptByUser('movements', (): Movement[] => [])

/** The one way to change a purse. Answers false, and changes nothing, when it holds too little. */
export function changePurse(uid: string, kind: Movement['kind'], amount: number, desc: string): boolean {
  const purse = purses(uid)
  if (!Number.isInteger(amount) || purse[kind] + amount < 0) return false
  purse[kind] += amount
  if (amount) movementsOf(uid).push({ kind, amount, desc, ts: now() })
  return true
}
