/*
 * Defines the coupons that activities give as rewards and answers the app's request for their
 * details. They are made anew on every call.
 */
import { eCouponItemLimit } from '../../src/features/cart/coupons/records.ts'
import { listOf, textOrNumber } from '../../src/kit/check.ts'
import { coupon } from '../cart/coupons.ts'
import { on } from '../frame/commands.ts'

/** Their time runs from the day on which they are won. */
export const rewardCoupons = () => [
  coupon('first-thread', '发贴奖励券', 5, 0),
  coupon('five-friends', '邀请好友专享全场通用礼券', 30, 0),
  coupon('essay-lamp', '护眼台灯专享券', 100, 0, { item_limit: eCouponItemLimit.goods, item_scope: '1001' }),
  coupon('essay', '征文奖励券', 20, 0),
]

on('getCouponDetail', { takes: { ids: listOf(textOrNumber) } }, ({ data }) => ({
  list: rewardCoupons()
    .filter(({ id }) => data.ids.includes(id))
    .map((one) => {
      // A coupon for one goods carries that goods' id in `item_scope`, which the app gets as
      // `commodity_id`. The others get an empty id and a flag of 0.
      const isForOneGoods = one.item_limit === eCouponItemLimit.goods
      const commodity_id = isForOneGoods ? String(one.item_scope) : ''
      return { ...one, is_commodity_type_limit: Number(isForOneGoods), commodity_id }
    }),
}))
