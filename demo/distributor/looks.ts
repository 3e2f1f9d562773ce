import { DAY, now } from '../frame/clock.ts'
import { keptByUser } from '../frame/store.ts'

const TWO_DAYS = 2 * DAY

/** When a distributor opened each of her lists last, and the time before that. Later rows carry the new mark. */
const looks = keptByUser('looks', () => new Map<string, { last: number; before: number }>())

function looksAt(uid: string, list: string) {
  const times = looks(uid).get(list) ?? { last: now() - TWO_DAYS, before: now() - TWO_DAYS }
  looks(uid).set(list, times)
  return times
}

/** For marks that lead to a list. Asking doesn't count as a look. */
export const lastLookAt = (uid: string, list: string) => looksAt(uid, list).last

/** The `prompt_ts` of a page: a first page answers the previous look and counts as a new one, later pages repeat it. */
export function promptTime(uid: string, list: string, isFirstPage: boolean): number {
  const times = looksAt(uid, list)
  if (isFirstPage) Object.assign(times, { before: times.last, last: now() })
  return times.before
}
