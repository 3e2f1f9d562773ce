import type { CouponDetail } from '@/features/cart'

/** An unused coupon for any goods, without threshold or dates, and named by its id. The value is in yuan. */
export const testCoupon = (id: string, value: number, changes: Partial<CouponDetail> = {}): CouponDetail => ({
  ...{ id, name: id, value, use_limit: 0, item_limit: 0 },
  ...{ status: 0, is_valid: 1, time_limit: 1, begin_time: 0, end_time: 0 },
  ...changes,
})
