import { twoDigits } from '@/core/format/time'

const HOUR = 3600
const DAY = 24 * HOUR

/** Hours, minutes and seconds; the hours go on past 24. */
const split = (seconds: number) => [Math.floor(seconds / HOUR), Math.floor(seconds / 60) % 60, seconds % 60]

/** 01:02:05 */
export const paddedClock = (seconds: number) => split(seconds).map(twoDigits).join(':')

/** 1:2:5 */
export const bareClock = (seconds: number) => split(seconds).join(':')

/** Whole days while three or more are left, and from then on the clock. */
export const offShelfText = (seconds: number, clock: (seconds: number) => string) =>
  `${seconds >= 3 * DAY ? `${Math.floor(seconds / DAY)}天` : clock(seconds)}后下架`
