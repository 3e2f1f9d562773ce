/*
 * Checks the words and prices of the buy button, the text of the picker's button and the parts of
 * the bar, each on goods from testGoods with a few fields replaced.
 */
import { expect, test } from 'vitest'
import { testGoods, testShareCoupon } from '@/testing/testGoods'
import { barPartsOf, buyLabelOf, confirmTextOf } from './terms'

const couponed = { price_coupon: 6300, price_coupon_range: [6300] }

// The rows hold the order of the checks in buyLabelOf: commission goes before the goods' own
// coupon, and a shared coupon before commission.
test.each([
  [{ dis_income: [0, 0] }, '立即购买', undefined],
  [{ type: 1 }, '购买课程', 6800],
  [{ type: 1, ...couponed }, '用券购买', 6300],
  [{ ...couponed, dis_income: [150, 300] }, '自购返佣最高￥3.00', undefined],
  [{ dis_income: [150, 300], dis_coupon: testShareCoupon }, '用劵购买', 5800],
])('the button of %j says %s %s', (goods, words, price) => {
  const label = buyLabelOf(testGoods(goods))
  expect([label.words, label.price]).toEqual([words, price])
})

test('the picker names the commission on what is chosen', () => {
  expect(confirmTextOf(testGoods({ dis_income: [150, 300] }), '1', 3)).toBe('自购返佣￥4.50')
  expect(confirmTextOf(testGoods(), '1', 3)).toBe('立即购买')
})

// Type 9 has no picker layout, so it keeps only the service part even when the cart would be
// allowed.
test.each([
  [0, false, 'service,cart,add_cart,buy'],
  [0, true, 'service,buy'],
  [2, false, 'service,buy'],
  [9, false, 'service'],
])('the type %i, only to buy: %s, has the bar %s', (type, isLimitBuy, parts) => {
  expect(barPartsOf(testGoods({ type }), isLimitBuy).join()).toBe(parts)
})
