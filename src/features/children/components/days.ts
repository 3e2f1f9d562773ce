import { twoDigits } from '@/core/format/time'

/** A day of the calendar, in no time zone. January is 1. */
export type Day = [year: number, month: number, date: number]

const FIRST_YEAR = 1990
/** A file may be made for a child who isn't born yet. */
const YEARS_AHEAD = 2

export function localDayOf(instant: number): Day {
  const date = new Date(instant * 1000)
  return [date.getFullYear(), date.getMonth() + 1, date.getDate()]
}

export const localMidnight = ([year, month, date]: Day) => new Date(year, month - 1, date).getTime() / 1000

export const writeDay = (day: Day) => day.map(twoDigits).join('-')

const lastYear = () => new Date().getFullYear() + YEARS_AHEAD
const daysIn = (year: number, month: number) => new Date(year, month, 0).getDate()

/** The nearest day that the wheels offer: the 31st becomes the last day of a shorter month. */
export function offeredDay([year = FIRST_YEAR, month = 1, date = 1]: number[]): Day {
  const offeredYear = Math.min(Math.max(year, FIRST_YEAR), lastYear())
  return [offeredYear, month, Math.min(date, daysIn(offeredYear, month))]
}

const wheel = (first: number, last: number, unit: string) =>
  Array.from({ length: last - first + 1 }, (_, place) => ({ value: first + place, text: `${first + place}${unit}` }))

export const wheelsAt = ([year, month]: Day) => [
  wheel(FIRST_YEAR, lastYear(), '年'),
  wheel(1, 12, '月'),
  wheel(1, daysIn(year, month), '日'),
]
