import { formatPrice, formatPriceToPrice } from '@/core/format/money'
import { type CouponDetail, eCouponItemLimit, isUsableCoupon } from '@/features/cart'
import { type BuyProductDetail, goodsAmountOf } from './lines'

function covers({ item_limit, item_scope }: CouponDetail, line: BuyProductDetail): boolean {
  if (item_limit === eCouponItemLimit.goods) return String(item_scope) === String(line.id)
  if (item_limit === eCouponItemLimit.supplier) return String(item_scope) === String(line.supplier_id)
  return item_limit === eCouponItemLimit.common
}

/**
 * Copies of the coupons that can be used now and cover a line, with their figures for this order. Both the threshold and
 * the saving look at the goods that a coupon covers, never at postage.
 */
export function offeredCoupons(coupons: CouponDetail[], lines: BuyProductDetail[]): CouponDetail[] {
  return coupons.filter(isUsableCoupon).flatMap((coupon) => {
    const covered = lines.filter((line) => covers(coupon, line))
    if (!covered[0]) return []
    const amount = goodsAmountOf(covered)
    return {
      ...coupon,
      is_arrival_price: amount >= formatPriceToPrice(coupon.use_limit),
      cost: formatPrice(Math.min(amount, formatPriceToPrice(coupon.value))),
      goods_name: coupon.item_limit === eCouponItemLimit.goods ? covered[0].title : '',
    }
  })
}

/** Those of the chosen coupons that are still on offer and whose threshold the order still reaches. */
export const stillApplying = (offered: CouponDetail[], chosen: CouponDetail[]) =>
  chosen.flatMap(({ id }) => offered.find((coupon) => coupon.id === id && coupon.is_arrival_price) ?? [])
