/*
 * Checks the price helpers, which take amounts in fen, while a shared coupon's value is in yuan.
 */
import { expect, it } from 'vitest'
import { couponedPrice, rangeTexts, shareCouponPrice } from './prices'

it.each([
  [[6800], ['68.00']],
  [[6800, 6800], ['68.00']],
  [
    [6800, 9900],
    ['68.00', '99.00'],
  ],
  [undefined, ['0.00']],
])('writes the range %j as %j', (range, texts) => {
  expect(rangeTexts(range)).toEqual(texts)
})

// A coupon price of 0, or one equal to the price, means that no coupon lowers it.
it.each([
  [0, undefined],
  [6800, undefined],
  [5800, 5800],
])('takes a price_coupon of %i on 6800 as %s', (price_coupon, shown) => {
  expect(couponedPrice({ price: 6800, price_coupon, price_coupon_range: [price_coupon] })).toBe(shown)
})

// 0.29 yuan must become exactly 29 fen, leaving 6771; 100 yuan exceeds the price, so the result
// stops at 0.
it.each([
  [10, 0, 5800],
  [0.29, 0, 6771],
  [100, 0, 0],
  [10, 1, undefined],
] as const)('takes a shared coupon of %d yuan (used: %i) off the lowest price', (value, is_used, price) => {
  const dis_coupon = { id: 'c', value, is_used, is_get: is_used, countdown: 60 }
  expect(shareCouponPrice({ dis_coupon, price_range: [6800, 9900] })).toBe(price)
})
