import { defineAsyncComponent } from 'vue'

export { getMaxCouponList, isUsableCoupon, sortCouponList } from './coupons/coupons'
export { goUseCoupon } from './coupons/goUseCoupon'
export { type CouponDetail, eCouponItemLimit } from './coupons/records'

// They load with the first screen that places one.
export const KsCoupon = defineAsyncComponent(() => import('./coupons/KsCoupon.vue'))
export const CouponSelection = defineAsyncComponent(() => import('./coupons/CouponSelection.vue'))
export const CouponMultipleSelection = defineAsyncComponent(() => import('./coupons/CouponMultipleSelection.vue'))
