import { randomUUID } from 'node:crypto'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { eCouponItemLimit, eCouponStatus } from '../../src/features/cart/coupons/records.ts'
import type { GoodsVisit } from '../../src/features/mall/commands.ts'
import type { ProductDetail } from '../../src/features/mall/records.ts'
import { number, text } from '../../src/kit/check.ts'
import type { User } from '../account/users.ts'
import { coupon, couponsOf } from '../cart/coupons.ts'
import { HOUR, now } from '../frame/clock.ts'
import { fail, on } from '../frame/commands.ts'
import { kept } from '../frame/store.ts'
import { goodsById } from '../mall/goods.ts'
import { requireMember } from './members.ts'

/** The part of the commission on one goods that a distributor's link hands to the buyer. */
export interface GiveAway {
  kind: 'cash' | 'coupon'
  distributor: string
  goodsId: string
  yuan: number
  /** Unix seconds */
  endsAt: number
  /** Coupons that can still be taken. A taken one stands among its owner's coupons, under the id of the give-away. */
  left: number
}

const LIFETIME = 48 * HOUR
const COUPONS_OF_A_LINK = 100
const secondsLeft = ({ endsAt }: GiveAway) => Math.max(0, endsAt - now())

function newGiveAway(kind: GiveAway['kind'], distributor: string, goodsId: string, yuan: number): GiveAway {
  return { kind, distributor, goodsId, yuan, endsAt: now() + LIFETIME, left: COUPONS_OF_A_LINK }
}

// Their links are /#/mall-sub-pack/mall-product-detail?productId=1001&share=1&share_uid=10003 with &coupon_id=ID or
// &share_id=ID. The user 13800000008 has taken "received" and spent "used".
const giveAways = kept('giveAways', () => {
  const onLamp = (kind: GiveAway['kind'], yuan: number) => newGiveAway(kind, '10003', '1001', yuan)
  return new Map([
    ['free', onLamp('coupon', 10)],
    ['received', onLamp('coupon', 10)],
    ['used', onLamp('coupon', 10)],
    ['gone', { ...onLamp('coupon', 10), left: 0 }],
    ['expired', { ...onLamp('coupon', 10), endsAt: now() - HOUR }],
    ['cash', onLamp('cash', 3)],
  ])
})

/** The cash back that a link names, if it still runs and is that distributor's for that goods. */
export function cashBackOf(shareId: string, distributor: string, goodsId: string): GiveAway | undefined {
  const cash = giveAways().get(shareId)
  const fits = cash?.kind === 'cash' && cash.distributor === distributor && cash.goodsId === goodsId
  return fits && secondsLeft(cash) ? cash : undefined
}

function shareCouponById(id: string) {
  const found = giveAways().get(id)
  return found?.kind === 'coupon' ? found : undefined
}

const takenBy = (user: User, id: string) => couponsOf(user.uid).find((own) => own.id === id)

/** What a link adds to the record of a goods. The checkout asks for a coupon without naming its distributor. */
export function offerOfLink(
  goodsId: string,
  { share_uid, share_id, share_coupon_id: id }: Omit<GoodsVisit, 'is_view'>,
  user: User,
): Partial<ProductDetail> {
  const shared = shareCouponById(id)
  // A distributor has the whole commission on a purchase of her own, so her own links give her nothing.
  if ([share_uid, shared?.distributor].includes(user.uid)) return {}
  if (shared?.goodsId === goodsId && ['', shared.distributor].includes(share_uid)) {
    const own = takenBy(user, id)
    const is_used = own?.status === eCouponStatus.used ? 1 : 0
    return { dis_coupon: { id, value: shared.yuan, countdown: secondsLeft(shared), is_get: own ? 1 : 0, is_used } }
  }
  const cash = cashBackOf(share_id, share_uid, goodsId)
  // An order with a cash back takes no coupon, so the goods promises no price after one.
  return cash ? { cashback: cash.yuan, countdown: secondsLeft(cash), price_coupon: 0 } : {}
}

function giveAway(kind: GiveAway['kind'], user: User, goodsId: string, yuan: number) {
  requireMember(user)
  const { skus } = goodsById(goodsId) ?? fail(errorCode.ERR_ITEM_NOT_EXIST)
  if (yuan <= 0) fail(errorCode.ERR_MSG_PARAM)
  if (Math.round(yuan * 100) > Math.max(...skus.map((sku) => sku.earning))) fail(errorCode.ERR_DISTRIBUTOR_EARNING_OVER)
  const id = randomUUID()
  giveAways().set(id, newGiveAway(kind, user.uid, goodsId, yuan))
  return id
}

on('marketShareCash', { auth: 2, takes: { item_id: text, cash_back: number } }, ({ data, user }) => ({
  share_id: giveAway('cash', user, data.item_id, data.cash_back),
}))

on('marketShareCoupon', { auth: 2, takes: { item_id: text, coupon_value: number } }, ({ data, user }) => ({
  coupon_id: giveAway('coupon', user, data.item_id, data.coupon_value),
}))

on('marketCouponGet', { auth: 2, takes: { coupon_id: text, share_uid: text } }, ({ data, user }) => {
  const { coupon_id, share_uid } = data
  const shared = shareCouponById(coupon_id)
  if (shared?.distributor !== share_uid || share_uid === user.uid) fail(errorCode.ERR_SHOP_COUPON_IS_INVALID)
  if (!secondsLeft(shared)) fail(errorCode.ERR_DISTRIBUTOR_COUPON_OVERTIME)
  if (takenBy(user, coupon_id)) fail(errorCode.ERR_DISTRIBUTOR_COUPON_GET_OVER)
  if (!shared.left) fail(errorCode.ERR_DISTRIBUTOR_COUPON_NUM_OVER)
  shared.left -= 1
  const terms = { item_limit: eCouponItemLimit.goods, item_scope: shared.goodsId, end_time: shared.endsAt }
  couponsOf(user.uid).push(coupon(coupon_id, '好友分享券', shared.yuan, 0, { ...terms, coupon_id, share_uid }))
})
