import { addDays } from '../../../core/format/calendar.ts'
import { unixNow } from '../../../core/format/time.ts'

/** The `type` of a chip, as the server numbers it too. No chip stands for a custom range. */
export const eTimeType = { all: -1, today: 1, yesterday: 2, lastWeek: 3, custom: 4 } as const

export interface TimeChip {
  name: string
  title: string
  type: number
}

export const timeChips: TimeChip[] = [
  { name: 'all', title: '全部', type: eTimeType.all },
  { name: 'totody', title: '今日', type: eTimeType.today },
  { name: ' yesterday', title: '昨日', type: eTimeType.yesterday },
  { name: 'nearly', title: '近7日', type: eTimeType.lastWeek },
]

/** In Unix seconds; -1 leaves a side open. */
export type DateRange = [start: number, end: number]

/** How many days ago a chip's range begins and ends. */
const DAYS_AGO: Partial<Record<number, [first: number, last: number]>> = {
  [eTimeType.today]: [0, 0],
  [eTimeType.yesterday]: [1, 1],
  [eTimeType.lastWeek]: [6, 0],
}

export function rangeOfChip(type: number): DateRange {
  const days = DAYS_AGO[type]
  if (!days) return [-1, -1]
  const startOf = (daysAgo: number) => addDays(unixNow(), -daysAgo)
  return [startOf(days[0]), startOf(days[1] - 1) - 1]
}
