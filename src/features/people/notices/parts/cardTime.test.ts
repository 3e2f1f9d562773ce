/*
 * Checks the rounding and each age bracket against a clock set to noon on 5 March 2025, the day
 * boundaries included.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { timeChangeFun } from './cardTime'

afterEach(() => vi.useRealTimers())

it.each([
  [-5, '1分钟前'],
  [90, '2分钟前'],
  [3599, '60分钟前'],
  [5400, '2小时前'],
  [86_400, '2025-03-04'],
  [100_000, '昨天'],
  [172_800, '2025-03-03'],
])('a notice %i seconds old reads %s', (age, text) => {
  vi.setSystemTime(new Date(2025, 2, 5, 12))
  expect(timeChangeFun(Date.now() / 1000 - age)).toBe(text)
})
