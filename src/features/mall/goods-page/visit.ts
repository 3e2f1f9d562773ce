import type { QueryOf } from '@/kit/pages'
import { decode } from '@/kit/pages/address'
import type { ProductDetail } from '../records'

/** How the goods page was opened. What the address doesn't name is the empty text. */
export interface Visit {
  productId: string
  openFromShare: boolean
  /** From an add-on list, whose settlement lines have to follow the cart */
  isFromTogether: boolean
  /** The goods can be bought at once only, not by way of the cart. */
  isOnlyBuy: boolean
  /** A mark of the opener; any mark hides what others have written about the goods. */
  source: string
  /** The distributor whose link it is, the cash back and the coupon that the link gives away */
  share_uid: string
  share_id: string
  share_coupon_id: string
  /** The thread or diary in which the goods was shared, and its author */
  page_id: string
  creator_uid: string
}

export function readVisit(query: QueryOf<'/mall-sub-pack/mall-product-detail'>): Visit {
  const { source = '', share_uid = '', share_id = '', coupon_id = '', page_id = '', creator_uid = '' } = query
  // The scene of a scanned code stands for the share flag and the id of the goods.
  const [share, productId = ''] = query.scene ? decode(query.scene).split('&') : [query.share, query.productId]
  return {
    productId,
    openFromShare: share === '1',
    isFromTogether: query.isFromTogether === '1',
    isOnlyBuy: query.onlyBuy === '1' || Boolean(share_uid || coupon_id),
    source,
    share_uid,
    share_id,
    share_coupon_id: coupon_id,
    page_id,
    creator_uid,
  }
}

/** Whether the link gives something away. The cart knows nothing of that, so the goods has to be bought at once. */
export const isOnlyCoupon = ({ dis_coupon }: ProductDetail, { isOnlyBuy, share_id }: Visit) =>
  dis_coupon ? !dis_coupon.is_used : isOnlyBuy && share_id !== ''

export const isLimitBuy = (goods: ProductDetail, visit: Visit) => visit.isOnlyBuy || isOnlyCoupon(goods, visit)
