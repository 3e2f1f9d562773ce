import { daysInMonth } from '@/core/format/calendar'
import { range } from '@/core/format/numbers'
import { toInstant } from '@/core/format/time'

/** Year, month from 1, day, hour and minute of the phone's clock */
export type Moment = [year: number, month: number, day: number, hour: number, minute: number]

const FIRST: Moment = [0, 1, 1, 0, 0]

export function toMoment(date: Date): Moment {
  return [date.getFullYear(), date.getMonth() + 1, date.getDate(), date.getHours(), date.getMinutes()]
}

export const toUnixSeconds = ([year, month, day, hour, minute]: Moment) =>
  toInstant(new Date(year, month - 1, day, hour, minute))

/**
 * The values of five wheels that reach from now to the end of next year, and the moment on them that is nearest to the
 * one asked for: a value that its wheel doesn't hold gives way to the first.
 */
export function settleWheels(asked: Moment, now: Moment): { wheels: number[][]; moment: Moment } {
  const moment: Moment = [...asked]
  const wheels = moment.map((value, part) => {
    const isNowSoFar = moment.slice(0, part).every((chosen, index) => chosen === now[index])
    const wheel = range(isNowSoFar ? now[part]! : FIRST[part]!, lastOf(part, moment, now))
    if (!wheel.includes(value)) moment[part] = wheel[0]!
    return wheel
  })
  return { wheels, moment }
}

function lastOf(part: number, [year, month]: Moment, now: Moment): number {
  return [now[0] + 1, 12, daysInMonth(year, month), 23, 59][part]!
}

/** The same time of the phone's clock some days on, in Unix seconds */
export function inDays(days: number): number {
  const date = new Date()
  date.setDate(date.getDate() + days)
  return toInstant(date)
}
