/*
 * Checks how the five wheels settle on a moment that can be chosen, how far they reach, and that a
 * moment survives the way to Unix seconds and back.
 */
import { expect, it } from 'vitest'
import { type Moment, settleWheels, toMoment, toUnixSeconds } from './endTime'

const ends = (wheels: number[][]) => wheels.map((wheel) => [wheel[0], wheel.at(-1)])

// A value missing from its wheel falls to the first, not the nearest: April 31 becomes April 1.
// Each correction narrows the next wheel: at 14:30, 9:15 today first becomes hour 14, and only
// then do the minutes start at 30.
it.each<[name: string, now: Moment, asked: Moment, settled: Moment, days: [number, number]]>([
  ['the 31st in a month of 30 days', [2026, 1, 5, 9, 0], [2026, 4, 31, 8, 0], [2026, 4, 1, 8, 0], [1, 30]],
  ['the 31st in February', [2026, 1, 31, 9, 0], [2026, 2, 31, 8, 0], [2026, 2, 1, 8, 0], [1, 28]],
  ['the 29th of a leap year a year later', [2028, 2, 29, 9, 0], [2029, 2, 29, 8, 0], [2029, 2, 1, 8, 0], [1, 28]],
  ['a date in a leap year', [2028, 2, 28, 9, 0], [2028, 2, 29, 8, 0], [2028, 2, 29, 8, 0], [28, 29]],
  ['back from tomorrow morning to today', [2026, 4, 20, 14, 30], [2026, 4, 20, 9, 15], [2026, 4, 20, 14, 30], [20, 30]],
  [
    'back from next spring to this December',
    [2026, 12, 26, 14, 30],
    [2026, 3, 2, 9, 0],
    [2026, 12, 26, 14, 30],
    [26, 31],
  ],
])('settles %s', (_, now, asked, settled, days) => {
  const { moment, wheels } = settleWheels(asked, now)
  expect(moment).toEqual(settled)
  expect(ends(wheels)[2]).toEqual(days)
})

it('offers all from this minute to the last one of next year', () => {
  const now: Moment = [2026, 12, 26, 14, 30]
  expect(ends(settleWheels(now, now).wheels)).toEqual([
    [2026, 2027],
    [12, 12],
    [26, 31],
    [14, 23],
    [30, 59],
  ])
  // Next year differs from the present one, so every wheel behind the year starts at its lowest
  // value.
  expect(ends(settleWheels([2027, 12, 31, 0, 0], now).wheels)).toEqual([
    [2026, 2027],
    [1, 12],
    [1, 31],
    [0, 23],
    [0, 59],
  ])
})

it('ends the vote at the chosen minute of the phone', () => {
  const chosen: Moment = [2026, 2, 15, 8, 5]
  // Going there and back in local time makes the check independent of the time zone.
  expect(toMoment(new Date(toUnixSeconds(chosen) * 1000))).toEqual(chosen)
})
