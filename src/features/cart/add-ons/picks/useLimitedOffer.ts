import { computed, shallowRef } from 'vue'
import { onUser, onUserShow } from '@/core/session/currentUser'
import { sendGetSupplierCartList } from '@/features/mall'
import { push } from '@/kit/pages'
import { getGoodsMaxCoupon } from '../../coupons/coupons'
import type { CouponDetail } from '../../coupons/records'
import { couponTip, totalTip } from './tips'
import { type HeldLine, usePicks } from './usePicks'

/** Fills the cart up to the threshold of the buyer's best coupon of one supplier, and opens it. */
export function useLimitedOffer(supplierId: string) {
  const maxCoupon = shallowRef<CouponDetail>()
  const held = shallowRef<HeldLine[]>()

  const picking = usePicks({
    supplierId,
    isLimitedOffer: true,
    held,
    onSettled(picks) {
      held.value = [...(held.value ?? []), ...picks]
      return push('/mall-sub-pack/mall-product-cart')
    },
  })
  const { picks, totals } = picking

  onUser(async () => {
    maxCoupon.value = await getGoodsMaxCoupon('', undefined, true, supplierId)
  })

  onUserShow(async () => {
    const cart = await sendGetSupplierCartList(supplierId)
    held.value = (cart ?? []).map(({ item_id, store_id, num }) => ({ id: item_id, store_id, count: num }))
    // What a broken-off settle left in the cart has just come back as its lines.
    if (cart) picks.value = picks.value.filter(({ _id }) => !_id)
  })

  return {
    picking,
    tips: computed(() => ({
      curPosterTip: couponTip(totals.value, maxCoupon.value),
      curSelectedCountTip: totalTip(totals.value),
    })),
  }
}
