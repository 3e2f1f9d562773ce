import { expect, test } from 'vitest'
import { amountInFen, feeOf, filterAmount } from './amount'

test.each([
  ['12.345', '12.34', 1234],
  ['1..2', '1.2', 120],
  ['1.2.3', '1.23', 123],
  ['abc12', '12', 1200],
  ['007', '7', 700],
  ['00', '0', 0],
  ['1.13', '1.13', 113],
  ['.285', '.285', 29],
  ['.2849', '.2849', 28],
  ['.', '.', 0],
  ['-', '', 0],
])('typing %s leaves %s, which is %i fen', (typed, kept, fen) => {
  expect(filterAmount(typed)).toBe(kept)
  expect(amountInFen(kept)).toBe(fen)
})

test('the fee is rounded up, but not where it comes out even', () => {
  expect([feeOf(55_000, 10), feeOf(100, 60), feeOf(100)]).toEqual([55, 1, 0])
})
