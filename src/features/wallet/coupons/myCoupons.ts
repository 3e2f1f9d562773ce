/*
 * Fetches the user's coupons, keeps the valid ones and sorts them; without a reply body the answer
 * is undefined, not an empty list.
 */
import { requestBody } from '@/core/client/requests'
import { type CouponDetail, sortCouponList } from '@/features/cart'

export async function getValidCoupons(): Promise<CouponDetail[] | undefined> {
  const mine = await requestBody('getMyCoupons', {})
  return mine && sortCouponList((mine.list ?? []).filter(({ is_valid }) => is_valid === 1))
}
