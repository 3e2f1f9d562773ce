import { formatPrice, formatPriceToPrice } from '@/core/format/money'
import type { PriceRange, ProductDetail } from '../records'

/** The lowest amount as a yuan text, and the highest where it differs. */
export function rangeTexts([lowest = 0, highest]: PriceRange = []): string[] {
  return (highest && highest !== lowest ? [lowest, highest] : [lowest]).map(formatPrice)
}

/** In fen: the lowest price after the buyer's own coupon; nothing where no coupon lowers it. */
export function couponedPrice(goods: Pick<ProductDetail, 'price' | 'price_coupon' | 'price_coupon_range'>) {
  const hasCouponed = goods.price_coupon && goods.price_coupon !== goods.price
  return hasCouponed ? (goods.price_coupon_range[0] ?? 0) : undefined
}

/** In fen: the lowest price after the coupon of a distributor's link; nothing without one, or once it is used. */
export function shareCouponPrice({ dis_coupon, price_range }: Pick<ProductDetail, 'dis_coupon' | 'price_range'>) {
  if (!dis_coupon || dis_coupon.is_used) return
  return Math.max(0, (price_range[0] ?? 0) - formatPriceToPrice(dis_coupon.value))
}

/** How long what a distributor's link gives away is still to be had. */
export const giveAwaySeconds = (goods: Pick<ProductDetail, 'dis_coupon' | 'countdown'>) =>
  (goods.dis_coupon ?? goods).countdown
