/*
 * Pins the conversions between fen and yuan, above all where rounding or floating-point error
 * could shift a fen.
 */
import { expect, test } from 'vitest'
import { currency, formatPrice, formatPriceToPrice, numAccuracy, readYuan } from './money'

test.each([
  [0, '0.00'],
  [5, '0.05'],
  [4480, '44.80'],
  [123456789, '1234567.89'],
  [-150, '-1.50'],
  [1999.6, '20.00'],
])('%d fen are %s yuan', (fen, yuan) => {
  expect(formatPrice(fen)).toBe(yuan)
})

// 1.15 * 100 is 114.99999999999999 in floating point, and rounding brings it to 115.
test.each([
  ['12.50', 1250],
  [79.9, 7990],
  [0.29, 29],
  [1.15, 115],
  ['0.00', 0],
])('%s yuan are %d fen', (yuan, fen) => {
  expect(formatPriceToPrice(yuan)).toBe(fen)
  expect(numAccuracy(Number(yuan) * 100)).toBe(fen)
})

// The third decimal alone decides the rounding: '12.345' is 1234 and a 5, so 1235, while '12.3449'
// has a 4 and stays 1234.
test.each([
  ['12.50', 1250],
  ['0.29', 29],
  ['19.99', 1999],
  ['12.345', 1235],
  ['12.3449', 1234],
  ['1.005', 101],
  ['0.995', 100],
  ['.345', 35],
  ['7.', 700],
  [' 007 ', 700],
  ['0', 0],
  ...['', '.', '-3', '1e2', '0x10', '1.2.3', '1,000', '五'].map((typed): [string, undefined] => [typed, undefined]),
])('who types "%s" means %s fen', (typed, fen) => {
  expect(readYuan(typed)).toBe(fen)
})

// Number(null) is 0, so null needs its own check to give '' and not '0.00'.
test.each([
  [[1234.567], '1,234.57'],
  [[1234567], '1,234,567.00'],
  [[999, '￥', 0], '￥999'],
  [[-5, '￥', 2, true], '-￥5'],
  [[5.5, '￥', 2, true], '￥5.50'],
  [[0], '0.00'],
  [['面议'], '面议'],
  [[null], ''],
  [[undefined], ''],
  [[Number.POSITIVE_INFINITY], ''],
] as [Parameters<typeof currency>, string][])('currency of %j is "%s"', (args, text) => {
  expect(currency(...args)).toBe(text)
})
