/*
 * Checks the tip texts on both sides of their thresholds, with rule and coupon values in yuan and
 * amounts in fen.
 */
import { expect, it } from 'vitest'
import { couponTip, postageTip, totalTip } from './tips'

// 9899 fen is one short of 99 yuan and misses the rule, while 7990 fen meets 79.9 yuan exactly.
it.each([
  [1, 3, 1, 2500, '满3件免运费（当前总计1件）'],
  [1, 3, 3, 7500, '已免运费（当前总计3件）'],
  [2, 99, 1, 9899, '满99.00元免运费（当前总计98.99元）'],
  [2, 79.9, 1, 7990, '已免运费（当前总计79.90元）'],
  [0, 0, 1, 2500, '（当前总计25.00元）'],
])('under rule %i from %d, with %i pieces for %i fen', (together_type, together_value, pieces, amount, tips) => {
  const [totals, rule] = [
    { pieces, amount },
    { together_type, together_value },
  ]
  expect(postageTip(totals, rule) + totalTip(totals, rule)).toBe(tips)
})

it.each([
  [99, 4550, '再买53.50元，可享优惠'],
  [79.9, 7990, '优惠10.00元'],
  [0, 0, '优惠10.00元'],
])('for a coupon from %d yuan, with %i fen', (use_limit, amount, tip) => {
  expect(couponTip({ amount, pieces: 1 }, { use_limit, value: 10 })).toBe(tip)
})
