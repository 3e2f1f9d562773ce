/*
 * Turns stored goods into the list item, detail and store records sent to a user. `detailOf`
 * builds on `listItemOf`, and both take their prices from `rangeOf`, which looks at sellable SKUs
 * only. Coupons and commissions depend on the user, so the same goods can give different records.
 */
import { eCouponItemLimit, eCouponStatus } from '../../src/features/cart/coupons/records.ts'
import type { ProductDetail, ProductListItem, Store } from '../../src/features/mall/records.ts'
import type { User } from '../account/users.ts'
import { couponsOf } from '../cart/coupons.ts'
import { fen } from '../checkout/pricing.ts'
import { apps } from '../courses/apps.ts'
import { isDistributor } from '../distributor/members.ts'
import { type Goods, type Sku, sellableSkus } from './goods.ts'
import { hasReviews } from './reviews.ts'
import { withSupplier } from './suppliers.ts'

// A goods as one user gets to see it. Only distributors are told of commissions.

const earns = (user: User) => isDistributor(user.uid)

/**
 * Expects at least one sellable SKU: an empty list would give Infinity and -Infinity.
 */
export function rangeOf(goods: Goods, amountOf: (sku: Sku) => number): [number, number] {
  const amounts = sellableSkus(goods).map(amountOf)
  return [Math.min(...amounts), Math.max(...amounts)]
}

/** Only a coupon for this very goods shows in its price: the others are taken off an order as a whole. */
function afterCoupon(goods: Goods, price: number, user: User): number {
  // A coupon's limit is tested against the price of each SKU, so it may lower the dearer one
  // alone. With 4000 off from 9000, prices 6800 and 9900 become 6800 and 5900, and the range must
  // be worked out afresh as 5900 to 6800.
  const values = couponsOf(user.uid)
    .filter(({ item_limit, item_scope }) => item_limit === eCouponItemLimit.goods && item_scope === goods.id)
    .filter(({ status, use_limit }) => status === eCouponStatus.unused && price >= fen(use_limit))
    .map(({ value }) => fen(value))
  // Only the best coupon counts; they don't add up. The inner zero covers a user without a fitting
  // coupon, the outer one stops the price from going negative.
  return Math.max(0, price - Math.max(0, ...values))
}

export function storeOf({ attr1, attr2, skus }: Goods, user: User): Store {
  // Includes SKUs that cannot be sold, unlike the ranges.
  const store_list = skus.map((sku) => ({ ...withSupplier(sku), earning: earns(user) ? sku.earning : 0 }))
  return { attr1, attr2, store_list }
}

export function listItemOf(goods: Goods, user: User): ProductListItem {
  const { id, title, desc, type, ppt, booking_off_ts } = goods
  // Takes the low end of the range, as do the two lines below.
  const [price] = rangeOf(goods, (sku) => sku.price)
  const [ori_price] = rangeOf(goods, (sku) => sku.ori_price)
  const [earn] = rangeOf(goods, (sku) => (earns(user) ? sku.earning : 0))
  return { id, title, desc, type, pic: ppt[0] ?? '', price, ori_price, earn, booking_off_ts }
}

export function detailOf(goods: Goods, user: User): ProductDetail {
  // `pic` and `earn` are taken out so that they don't slip into the detail through `listed`.
  // `earn` is zero for anyone but a distributor and decides below whether commissions show.
  const { pic, earn, ...listed } = listItemOf(goods, user)
  const { price, ori_price } = listed
  const { tag, ppt, content, detail, use_way, use_desc, remarks, lessons } = goods
  const price_coupon_range = rangeOf(goods, (sku) => afterCoupon(goods, sku.price, user))
  return {
    ...listed,
    ...{ tag, ppt, content, detail, use_way, use_desc, remarks },
    price_range: rangeOf(goods, (sku) => sku.price),
    ori_price_range: rangeOf(goods, (sku) => sku.ori_price),
    price_coupon: price_coupon_range[0] < price ? price_coupon_range[0] : 0,
    price_coupon_range,
    post_fee: rangeOf(goods, (sku) => fen(sku.post_fee ?? 0))[0],
    course: { price, ori_price, list: lessons },
    has_comment: hasReviews(goods.id, user) ? 1 : 0,
    // Only a distributor's link gives something away; `offerOfLink` writes it over these two.
    cashback: 0,
    countdown: 0,
    is_dis: earn ? 1 : 0,
    dis_income: earn ? rangeOf(goods, (sku) => sku.earning) : undefined,
    app_type: 0,
    is_online_edu: Number(apps.some((app) => app.goods.includes(goods.id))),
    store: storeOf(goods, user),
  }
}
