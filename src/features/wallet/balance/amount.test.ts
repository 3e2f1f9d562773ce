/*
 * Pins what the amount field keeps of typed text and how the fee is rounded.
 */
import { expect, test } from 'vitest'
import { feeOf, filterAmount } from './amount'

test.each([
  ['12.345', '12.34'],
  ['1..2', '1.2'],
  ['1.2.3', '1.23'],
  ['abc12', '12'],
  ['007', '7'],
  ['00', '0'],
  ['1.13', '1.13'],
  ['.2849', '.2849'],
  ['.', '.'],
  ['-', ''],
])('typing %s leaves %s', (typed, kept) => {
  expect(filterAmount(typed)).toBe(kept)
})

// 100 fen at 60 ten-thousandths is 0.6 and becomes 1. A missing rate means no fee.
test('the fee is rounded up, but not where it comes out even', () => {
  expect([feeOf(55_000, 10), feeOf(100, 60), feeOf(100)]).toEqual([55, 1, 0])
})
