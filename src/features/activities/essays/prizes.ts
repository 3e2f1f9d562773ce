import { requestBody } from '@/core/client/requests'
import { querySimpleProductDetail } from '@/features/mall'
import type { ActivityCoupon, ActivityParam } from '../records'

export interface GiftCoupon extends ActivityCoupon {
  /** The name of the prize */
  title: string
  /** The goods that it is limited to, if any */
  commodity_name: string
}

const goodsIdOf = (coupon: ActivityCoupon) => (coupon.is_commodity_type_limit === 1 ? coupon.commodity_id : '')

/** The prizes of an essay collection whose coupons the server knows; none when coupons or goods can't be had. */
export async function loadPrizes(gifts: ActivityParam['gift_list'] = []): Promise<GiftCoupon[]> {
  const ids = gifts.flatMap(({ reward_list }) => reward_list[0]?.value ?? [])
  if (!ids.length) return []
  const coupons = (await requestBody('getCouponDetail', { ids }))?.list ?? []

  const goodsIds = coupons.map(goodsIdOf).filter(Boolean)
  const goods = goodsIds.length ? await querySimpleProductDetail(goodsIds) : []
  if (goodsIds.length && !goods?.length) return []

  return gifts.flatMap(({ name, reward_list: [reward] }) => {
    const coupon = coupons.find(({ id }) => String(id) === String(reward?.value))
    if (!coupon) return []
    const commodity_name = goods?.find(({ id }) => String(id) === goodsIdOf(coupon))?.title ?? ''
    return { ...coupon, title: name, commodity_name }
  })
}
