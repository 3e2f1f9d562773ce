import { computed, onMounted } from 'vue'
import { useRecord } from '@/core/use/useRecord'
import { sendGetSupplierCartList } from '@/features/mall'
import { push } from '@/kit/pages'
import { getGoodsMaxCoupon } from '../../coupons/coupons'
import { couponTip, totalTip } from './tips'
import { type HeldLine, usePicks } from './usePicks'

/** Fills the cart up to the threshold of the buyer's best coupon of one supplier, and opens it. */
export function useLimitedOffer(supplierId: string) {
  const maxCoupon = useRecord(() => getGoodsMaxCoupon('', undefined, true, supplierId), { auto: false })
  const cart = useRecord<HeldLine[]>(loadCart, { everyShow: true })

  const picking = usePicks({
    supplierId,
    isLimitedOffer: true,
    held: computed(() => cart.value),
    onSettled(picks) {
      cart.value = [...(cart.value ?? []), ...picks]
      return push('/mall-sub-pack/mall-product-cart')
    },
  })
  const { picks, totals, isCounting } = picking
  // After the goods
  onMounted(maxCoupon.refresh)

  async function loadCart() {
    const lines = await sendGetSupplierCartList(supplierId)
    // What a broken-off settle left in the cart has just come back as its lines.
    if (lines) picks.value = picks.value.filter(({ _id }) => !_id)
    return lines?.map(({ item_id, store_id, num }) => ({ id: item_id, store_id, count: num }))
  }

  return {
    picking: { ...picking, isCounting: computed(() => isCounting.value || maxCoupon.state === 'loading') },
    tips: computed(() => ({
      curPosterTip: couponTip(totals.value, maxCoupon.value),
      curSelectedCountTip: totalTip(totals.value),
    })),
  }
}
