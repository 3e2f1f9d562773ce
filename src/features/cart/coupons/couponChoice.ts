import { computed, shallowRef, watch } from 'vue'
import { COMMON_GROUP, type CouponGroup, getCouponTypeList } from './coupons'
import type { CouponDetail, Id } from './records'

export interface CouponSection extends CouponGroup {
  /** Whether its coupons go with what is chosen */
  isOpen: boolean
}

/**
 * The choice in an open picker: one coupon a group at most. It starts from the coupons that the order has applied, and
 * again whenever they change.
 */
export function useCouponChoice(couponList: () => CouponDetail[], appliedIds: () => Id[]) {
  const groups = computed(() =>
    getCouponTypeList(couponList()).map((group) =>
      isGroup(group, COMMON_GROUP) ? { ...group, name: '通用优惠券' } : group,
    ),
  )
  const chosenIds = shallowRef<string[]>([])
  const isChosen = ({ id }: CouponDetail) => chosenIds.value.includes(String(id))
  const chosen = computed(() => groups.value.flatMap(({ list }) => list.find(isChosen) ?? []))

  watch(
    appliedIds,
    (ids) => {
      chosenIds.value = ids.map(String)
    },
    { immediate: true },
  )

  /** Clears the coupon when it is the choice of its group, else makes it that. */
  function toggle(coupon: CouponDetail) {
    const others = chosen.value.filter(({ goods_id }) => String(goods_id) !== String(coupon.goods_id))
    chosenIds.value = (isChosen(coupon) ? others : [...others, coupon]).map(({ id }) => String(id))
  }

  return { groups, chosen, toggle }
}

export const isGroup = (group: CouponGroup, key: Id | undefined) => group.id === String(key)
