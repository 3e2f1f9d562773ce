import { twoDigits } from '@/core/format/time'

const HOUR = 3600
const DAY = 24 * HOUR

/** Hours, minutes and seconds; the hours go on past 24. */
const split = (seconds: number) => [Math.floor(seconds / HOUR), Math.floor(seconds / 60) % 60, seconds % 60]

export const giveAwayClock = (seconds: number) => split(seconds).map(twoDigits).join(':')

export const offShelfText = (seconds: number) =>
  seconds >= 3 * DAY ? `${Math.floor(seconds / DAY)}天后下架` : `${split(seconds).join(':')}后下架`
