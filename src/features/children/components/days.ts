import { type Day, daysInMonth } from '@/core/format/calendar'
import { range } from '@/core/format/numbers'
import { twoDigits } from '@/core/format/time'

const FIRST_YEAR = 1990
/** A file may be made for a child who isn't born yet. */
const YEARS_AHEAD = 2

export const writeDay = (day: Day) => day.map(twoDigits).join('-')

const lastYear = () => new Date().getFullYear() + YEARS_AHEAD

/** The nearest day that the wheels offer: the 31st becomes the last day of a shorter month. */
export function offeredDay([year = FIRST_YEAR, month = 1, date = 1]: number[]): Day {
  const offeredYear = Math.min(Math.max(year, FIRST_YEAR), lastYear())
  return [offeredYear, month, Math.min(date, daysInMonth(offeredYear, month))]
}

const wheel = (first: number, last: number, unit: string) =>
  range(first, last).map((value) => ({ value, text: `${value}${unit}` }))

export const wheelsAt = ([year, month]: Day) => [
  wheel(FIRST_YEAR, lastYear(), '年'),
  wheel(1, 12, '月'),
  wheel(1, daysInMonth(year, month), '日'),
]
