import { requestBody } from '@/core/server/client'
import { addressClient, type CouponDetail, eCouponItemLimit, sortCouponList } from '@/features/cart'
import { push, switchTab } from '@/kit/pages'

export async function getValidCoupons(): Promise<CouponDetail[] | undefined> {
  const mine = await requestBody('getMyCoupons', {})
  return mine && sortCouponList((mine.list ?? []).filter(({ is_valid }) => is_valid === 1))
}

/** Leads to where a coupon can be spent: its goods, the goods of its supplier, or the mall. */
export function goUseCoupon({ item_limit, item_scope, share_uid, coupon_id, page_id }: CouponDetail) {
  if (item_limit === eCouponItemLimit.goods) {
    void addressClient.updateShopDefaultAddress()
    void push('/mall-sub-pack/mall-product-detail', {
      productId: item_scope,
      ...(share_uid ? { share_uid, coupon_id } : {}),
      ...(page_id ? { page_id } : {}),
    })
  } else if (item_limit === eCouponItemLimit.supplier) {
    void push('/mall-sub-pack/mall-supplier-product-together-list', { supplierId: item_scope })
  } else {
    void switchTab('/pages/mall-hall/mall-hall')
  }
}
