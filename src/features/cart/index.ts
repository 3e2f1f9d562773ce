/*
 * Gathers what the rest of the app may take from the cart: the coupon helpers directly, the coupon
 * components only through latePart or lateSheet, which receive their imports as functions.
 */
import { latePart, lateSheet } from '@/components/states/late'

export { getMaxCouponList, isUsableCoupon, sortCouponList } from './coupons/coupons'
export { goUseCoupon } from './coupons/goUseCoupon'
export { type CouponDetail, eCouponItemLimit } from './coupons/records'

// They load with the first screen that places one.
export const KsCoupon = latePart(() => import('./coupons/KsCoupon.vue'))
export const CouponSelection = lateSheet(() => import('./coupons/CouponSelection.vue'))
export const CouponMultipleSelection = lateSheet(() => import('./coupons/CouponMultipleSelection.vue'))
