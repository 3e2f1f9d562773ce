/*
 * Works out a creator's level from her works, the sales through them and the visits that earned
 * coins. Nothing is stored: experience is summed anew on each call, so a level can also fall. The
 * level then sets the multiplier for rewards.
 */
import { sum } from '../../../src/core/format/numbers.ts'
import { allOrders } from '../../orders/orders.ts'
import { TOP_CREATOR } from './seeds.ts'
import { visitsOf } from './visits.ts'
import { worksOf } from './works.ts'

/** The experience at which each level begins */
const THRESHOLDS = [0, 100, 500, 1200, 2500, 4500, 7500, 12_000, 18_000, 26_000]

export const EXPERIENCE = { work: 20, sale: 10, visit: 1 }

function experienceOf(uid: string) {
  const works = worksOf(uid)
  // Counts lines, not orders: two lines bought through her works give 20. Sales through a deleted
  // work still count, though the work itself loses its 20.
  const sales = allOrders()
    .filter((order) => order.pay_time > 0 && order.uid !== uid)
    .flatMap(({ shares }) => shares.filter(({ page_id }) => works.some(({ _id }) => _id === page_id)))
  return sum([
    uid === TOP_CREATOR ? THRESHOLDS.at(-1)! : 0,
    works.filter(({ isDeleted }) => !isDeleted).length * EXPERIENCE.work,
    sales.length * EXPERIENCE.sale,
    visitsOf(uid).length * EXPERIENCE.visit,
  ])
}

export function standingOf(uid: string) {
  const experience = experienceOf(uid)
  const level = THRESHOLDS.filter((threshold) => threshold <= experience).length
  // With 935 points three thresholds are reached, so the level is 3, with 435 of 700 towards the
  // next. At the top the slice has one entry, `to` falls back to `from`, and is_full is 1.
  const [from = 0, to = from] = THRESHOLDS.slice(level - 1)
  return { level, cur_exp: experience - from, next_exp: to - from, is_full: to === from ? (1 as const) : (0 as const) }
}

/** What a level multiplies the reward by */
export const multiplierOf = (level: number) => (9 + level) / 10
