import { keptByUser } from './store.ts'

/** How often each user may still do something today. The caller counts `left` down; a new day fills it up. */
export function dailyAllowance(name: string, perDay: number) {
  const allowances = keptByUser(name, () => ({ day: '', left: perDay }))
  return (uid: string): { left: number } => {
    const allowance = allowances(uid)
    const day = new Date().toDateString()
    return allowance.day === day ? allowance : Object.assign(allowance, { day, left: perDay })
  }
}
