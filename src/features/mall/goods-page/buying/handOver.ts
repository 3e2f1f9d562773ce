import { commitTemporaryConfig, getTemporaryConfig } from '@/core/session/temporaryConfig'
import { sharedPageType } from '@/core/share/shareLinks'
import { toast } from '@/kit/overlays'
import { push } from '@/kit/pages'
import { sendAddCartItem } from '../../data/cart'
import type { ProductDetail, SettlementLine } from '../../records'
import { isOnlyCoupon, type Visit } from '../visit'

/** What the buyer has confirmed in the picker */
export type PickedGoodsLine = Omit<SettlementLine, '_id'>

/** Opens the order confirmation for this line alone, with the keys that tell who earns and what is given away. */
export function buyProduct(line: PickedGoodsLine, goods: ProductDetail, visit: Visit) {
  const { share_uid, creator_uid, page_id, share_id, share_coupon_id } = visit
  const keys = {
    share_uid,
    creator_uid,
    page_id,
    page_type: page_id && sharedPageType(page_id),
    cashback: goods.cashback,
    share_id,
    share_coupon_id: goods.dis_coupon && !goods.dis_coupon.is_used ? share_coupon_id : '',
    goodId: share_coupon_id && goods.id,
    onlyBuy: Number(visit.isOnlyBuy),
    onlyCoupon: Number(isOnlyCoupon(goods, visit)),
  }
  const query = Object.fromEntries(Object.entries(keys).filter(([, value]) => value))
  commitTemporaryConfig('cartSettlementList', [{ _id: '', ...line }])
  void push('/mall-sub-pack/mall-product-multiple-order', query)
}

/** Answers whether the cart has taken the line. */
export async function addCartItem(line: PickedGoodsLine, { isFromTogether }: Visit) {
  const cartKey = await sendAddCartItem(line.id, line.store_id, line.count)
  if (!cartKey) return false
  toast({ title: '加入购物车成功' })
  if (isFromTogether) addToSettlement(cartKey, line)
  return true
}

/** An add-on list fills up an order that is being confirmed, so what goes into the cart joins that order too. */
function addToSettlement(_id: string, { id, store_id, count, type, supplier_id }: PickedGoodsLine) {
  const lines = getTemporaryConfig('orderToFillUp') ?? []
  const [first] = lines
  if (!first) return
  const merged = lines.some((line) => line._id === _id)
    ? lines.map((line) => (line._id === _id ? { ...line, count: line.count + count } : line))
    : [...lines, { ...first, _id, id, store_id, count, type, supplier_id }]
  commitTemporaryConfig('orderToFillUp', merged)
}
