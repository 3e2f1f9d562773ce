import { DAY, paddedClock } from '@/core/format/time'
import { userInfo } from '@/core/session/userInfo'
import { eProductType, isIOSVirtual } from '@/features/mall'
import type { CourseGoods } from '../records'

const LONG_TITLE = 8
const KEPT_OF_TITLE = 15

/** In fen: one price, or the lowest and the highest. A goods without SKUs has none, and gets no card. */
export function pricesOf({ store_list }: CourseGoods): number[] {
  if (!store_list.length) return []
  const prices = store_list.map(({ price }) => price)
  // A price of 0 counts as the lowest only while no other follows it.
  const lowest = prices.reduce((lowest, price) => (lowest ? Math.min(lowest, price) : price))
  const highest = Math.max(...prices)
  if (lowest !== highest) return [lowest, highest]
  const marked = store_list.filter(({ is_default }) => is_default)
  return [(marked.at(-1) ?? store_list[0]!).price]
}

/** The mall shows no price of a course in review mode or on an iPhone. */
export const areCoursesPriced = () => !userInfo.isIosReview && !isIOSVirtual({ type: eProductType.Course })

export const saleClock = (seconds: number) => `${Math.floor(seconds / DAY)}天${paddedClock(seconds % DAY)}`

/** The title as it stands over a running countdown */
export const shortTitle = (title: string) => (title.length > LONG_TITLE ? `${title.slice(0, KEPT_OF_TITLE)}...` : title)
