import { toDate, toInstant } from './time.ts'

/** A day of the calendar, in no time zone. January is 1. */
export type Day = [year: number, month: number, date: number]

export function localDayOf(instant: number): Day {
  const date = toDate(instant)
  return [date.getFullYear(), date.getMonth() + 1, date.getDate()]
}

export const localMidnight = ([year, month, date]: Day) => toInstant(new Date(year, month - 1, date))

/** The local midnight that lies some days after the instant's own, or before it. */
export function addDays(instant: number, count: number) {
  const [year, month, date] = localDayOf(instant)
  return localMidnight([year, month, date + count])
}

export const daysInMonth = (year: number, month: number) => new Date(year, month, 0).getDate()
