/*
 * Pins the count, numeral and random number helpers at the values where their output changes form.
 */
import { expect, test } from 'vitest'
import { getNumberType, numConvertString, randomNum } from './numbers'

test.each([
  [1, '一'],
  [9, '九'],
  [10, '十'],
  [11, '十一'],
  [20, '二十'],
  [21, '二十一'],
  [99, '九十九'],
])('%d is %s', (number, numeral) => {
  expect(numConvertString(number)).toBe(numeral)
})

test.each([
  [0, '0'],
  [9999, '9999'],
  [10000, '1万'],
  [12999, '1.2万'],
  [1234567, '123.4万'],
])('a count of %d shows as %s', (count, text) => {
  expect(getNumberType(count)).toBe(text)
})

test('random numbers reach both ends', () => {
  // With three possible values, 200 draws miss one with a chance of about 3 × (2/3)^200,
  // practically zero.
  const numbers = Array.from({ length: 200 }, () => randomNum(2, 4))
  expect(new Set(numbers)).toEqual(new Set([2, 3, 4]))
})
