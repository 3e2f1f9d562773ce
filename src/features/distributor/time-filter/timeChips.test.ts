/*
 * Checks the first and last second of three chips on 2 March 2024, a day from which the seven days
 * reach back over 29 February to the 25th.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { eTimeType, rangeOfChip } from './timeChips'

afterEach(() => vi.useRealTimers())

test.each([
  [eTimeType.today, '2024-03-02T00:00:00', '2024-03-02T23:59:59'],
  [eTimeType.yesterday, '2024-03-01T00:00:00', '2024-03-01T23:59:59'],
  [eTimeType.lastWeek, '2024-02-25T00:00:00', '2024-03-02T23:59:59'],
])('the chip %i spans %s to %s', (type, start, end) => {
  vi.setSystemTime('2024-03-02T15:30:00')
  expect(rangeOfChip(type)).toEqual([start, end].map((time) => Date.parse(time) / 1000))
})
