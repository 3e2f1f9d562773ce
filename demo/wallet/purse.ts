import { isCast } from '../account/users.ts'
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

export const purseOf = keptByUser('purses', (uid) => (isCast(uid) ? usedPurse(uid) : newPurse()))

/** The purse as a profile carries it. */
export const purseFigures = (uid: string) => ({ ...purseOf(uid), new_balance: 0, new_gold: 0 })

/** Pays so many fen, unless the user has less. */
export function takeFromBalance(uid: string, amount: number): boolean {
  const purse = purseOf(uid)
  const isEnough = amount >= 0 && amount <= purse.balance
  if (isEnough) purse.balance -= amount
  return isEnough
}
