/*
 * Checks that `getValidCoupons` drops the coupon with `is_valid` 0 and moves the used one, first
 * in the reply, behind the new one.
 */
import { expect, test } from 'vitest'
import { fakeServer } from '@/testing/fakeServer'
import { testCoupon } from '@/testing/testCoupon'
import { actAs } from '@/testing/user'
import { getValidCoupons } from './myCoupons'

test('only valid coupons are shown, the usable ones first', async () => {
  actAs()
  const list = [testCoupon('used', 50, { status: 1 }), testCoupon('void', 9, { is_valid: 0 }), testCoupon('new', 5)]
  fakeServer({ getMyCoupons: { list } })
  expect((await getValidCoupons())?.map(({ id }) => id)).toEqual(['new', 'used'])
})
