import { addressClient } from '@/features/addresses'
import { push, switchTab } from '@/kit/pages'
import { type CouponDetail, eCouponItemLimit } from './records'

/** Leads to where a coupon can be spent: its goods, the goods of its supplier, or the mall. */
export function goUseCoupon({
  item_limit,
  item_scope = '',
  share_uid,
  coupon_id,
  page_id,
}: Partial<CouponDetail> = {}) {
  if (item_limit === eCouponItemLimit.goods) {
    void addressClient.updateShopDefaultAddress()
    void push('/mall-sub-pack/mall-product-detail', {
      productId: String(item_scope),
      ...(share_uid ? { share_uid, coupon_id } : {}),
      ...(page_id ? { page_id } : {}),
    })
  } else if (item_limit === eCouponItemLimit.supplier) {
    void push('/mall-sub-pack/mall-supplier-product-together-list', { supplierId: String(item_scope) })
  } else {
    void switchTab('/pages/mall-hall/mall-hall')
  }
}
