import { computed, reactive, ref, shallowRef, watch } from 'vue'
import { keepTyped } from '@/core/use/keepTyped'
import { chosenAddress } from '@/features/addresses'
import type { CouponDetail } from '@/features/cart'
import { buyItemOf } from '../payment/buyItems'
import type { SingleBuyRequest } from '../payment/records'
import { WHOLE_MARGIN } from '../pricing/gold'
import { priceSingleOrder } from '../pricing/singlePrice'
import type { Means, Offer } from './offer'

const NO_MEANS: Means = { coupons: [], coins: 0, goldRules: { goldMinNum: 1, marginShare: WHOLE_MARGIN } }

/** What the buyer chooses for one goods, and the price and the request. Her choices outlive a new load of the goods. */
export function useSingleOrder(offer: () => Offer, means: () => Means | undefined, firstPhone: string) {
  const count = ref(offer().line.count)
  const inputPhone = ref(firstPhone)
  const coupon = shallowRef<CouponDetail>()
  const goldYuan = ref(0)
  keepTyped('order', reactive({ count, inputPhone, coupon, goldYuan }))

  const line = computed(() => ({ ...offer().line, count: count.value }))
  const price = computed(() =>
    priceSingleOrder({
      ...(means() ?? NO_MEANS),
      line: line.value,
      province: chosenAddress.value?.province,
      coupon: coupon.value,
      goldYuan: goldYuan.value,
    }),
  )

  // What a lower count has cut off doesn't come back by itself with a higher one.
  watch(price, (now) => {
    if (!means()) return
    if (!now.coupon) coupon.value = undefined
    goldYuan.value = now.goldYuan
  })

  const request = computed<SingleBuyRequest>(() => ({
    order_list: [
      { supplier_id: line.value.supplier_id, items: [buyItemOf(line.value, inputPhone.value)], ...price.value.amounts },
    ],
    address_id: chosenAddress.value?.address_id ?? '',
  }))

  return reactive({ count, inputPhone, coupon, goldYuan, line, price, request })
}
