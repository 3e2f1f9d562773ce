import { clockParts, DAY } from '@/core/format/time'

/** 1:2:5 */
export const bareClock = (seconds: number) => clockParts(seconds).join(':')

/** Whole days while three or more are left, and from then on the clock. */
export const offShelfText = (seconds: number, clock: (seconds: number) => string) =>
  `${seconds >= 3 * DAY ? `${Math.floor(seconds / DAY)}天` : clock(seconds)}后下架`
