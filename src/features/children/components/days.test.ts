/*
 * Checks that a turned date lands on a day the wheels offer, with the day wheel as long as its
 * month.
 */
import { expect, test } from 'vitest'
import { offeredDay, wheelsAt } from './days'

test.each([
  [
    [2024, 2, 31],
    [2024, 2, 29],
  ],
  [
    [2023, 2, 29],
    [2023, 2, 28],
  ],
  [
    [1970, 1, 31],
    [1990, 1, 31],
  ],
  [
    [9999, 4, 31],
    [new Date().getFullYear() + 2, 4, 30],
  ],
])('wheels turned to %j stand on %j, the last day of their month', (turned, day) => {
  expect(offeredDay(turned)).toEqual(day)
  // Each expected day is its month's last, so it equals the wheel's length.
  expect(wheelsAt(offeredDay(turned))[2]).toHaveLength(day[2]!)
})
