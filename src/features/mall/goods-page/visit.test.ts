/*
 * Checks how the page's address is read into a visit, and when that visit limits the goods to
 * being bought at once.
 */
import { expect, test } from 'vitest'
import { testGoods, testShareCoupon } from '@/testing/testGoods'
import { isOnlyCoupon, readVisit } from './visit'

// The scene 1%26g42 decodes to 1&g42, and both halves win over the separate parameters. One that
// can't be decoded gives an empty id.
test.each([
  [{ productId: 'g1', share: '1' }, 'g1', true],
  [{ scene: '1%26g42', productId: 'g1' }, 'g42', true],
  [{ scene: '0%26g42', share: '1' }, 'g42', false],
  [{ scene: '%E0%26g42' }, '', false],
])('%j opens "%s", from a share: %s', (query, productId, openFromShare) => {
  expect(readVisit(query)).toMatchObject({ productId, openFromShare })
})

// A share_id alone limits nothing; it needs a share_uid, a coupon_id or onlyBuy beside it. Once
// the record has a coupon, only its use decides whether something is given away, so the used one
// gives false despite h1.
test.each([
  [{ share_id: 'h1' }, undefined, false, false],
  [{ onlyBuy: '1' }, undefined, true, false],
  [{ share_uid: 'u1', share_id: '' }, undefined, true, false],
  [{ share_uid: 'u1', share_id: 'h1' }, undefined, true, true],
  [{ coupon_id: 'k1' }, testShareCoupon, true, true],
  [{ coupon_id: 'k1', share_id: 'h1' }, { ...testShareCoupon, is_used: 1 as const }, true, false],
])('%j with the coupon %j is only to buy: %s, and gives something away: %s', (query, dis_coupon, onlyBuy, gives) => {
  const visit = readVisit(query)
  expect([visit.isOnlyBuy, isOnlyCoupon(testGoods({ dis_coupon }), visit)]).toEqual([onlyBuy, gives])
})
