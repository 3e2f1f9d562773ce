/*
 * Runs the gift package: a user exchanges a code, has a limited time to buy, and gets coupons once
 * the payment is settled. One redemption per user carries the whole state, and its `ts` starts the
 * countdown. Buying only checks and hands out an order id. The payment service looks that id up
 * through `giftBillOf` and calls `settle`, which marks the package as bought and adds the coupons.
 */
import { sumOf } from '../../src/core/format/numbers.ts'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { eOrderProgress } from '../../src/features/orders/records.ts'
import { number, text } from '../../src/kit/check.ts'
import { coupon, couponsOf } from '../cart/coupons.ts'
import { parameters } from '../core/tables/parameters.ts'
import { DAY, HOUR, now } from '../frame/clock.ts'
import { fail, on } from '../frame/commands.ts'
import { kept } from '../frame/store.ts'
import { goodsOnSale } from '../mall/detail.ts'

/**
 * In hundredths of a yuan, so 399 yuan.
 */
export const GIFT_PRICE = 39_900

const GIFT_ID = 'school-start'
const GOODS = ['1001', '1003', '1002', '2005']

interface Redemption {
  code: string
  ts: number
  isBought: boolean
}

/** By uid: a user has one package at most. */
const redemptions = kept(
  'gift redemptions',
  () => new Map<string, Redemption>([['10007', { code: 'GIFT0000', ts: now() - 9 * DAY, isBought: false }]]),
)

export const allRedemptions = () => [...redemptions().values()]

/**
 * Zero or less once the time to buy is over.
 */
const secondsLeft = ({ ts }: Redemption) => ts + parameters.GIFT_PACKAGE_HOURS * HOUR - now()

const gift = () => ({ name: '开学成长礼包', pic: goodsOnSale('1003').ppt[1] ?? '', price: GIFT_PRICE })

/** Each coupon pays for one goods. The price of the package is spread over them. */
function contents() {
  const goods = GOODS.map(goodsOnSale).map(({ id, title, ppt, skus }) => ({
    id,
    title,
    pic: ppt[0] ?? '',
    worth: skus[0]!.price,
  }))
  const whole = sumOf(goods, ({ worth }) => worth)
  // With goods worth 10,000 of a whole of 79,800, the share is 5,000. Shares are rounded one by
  // one, so their sum may differ from the price by up to 2.
  return goods.map((one) => ({ ...one, share: Math.round((one.worth * GIFT_PRICE) / whole) }))
}

function checkCode(code: string) {
  // Has to come before the pattern, which doesn't match this code and would call it unknown.
  if (code === 'GIFTOLD1') fail(errorCode.ERR_CONVERSION_PAST_OUT)
  // Lets through GIFT0000 to GIFT0009 and GIFTOVER. The last passes here and is refused only on
  // exchange.
  if (!/^GIFT(000\d|OVER)$/.test(code)) fail(errorCode.ERR_CONVERSION_CODE_UNKNOWN)
  if (allRedemptions().some((one) => one.code === code)) fail(errorCode.ERR_CONVERSION_CODE_USED)
}

const redemptionOf = (uid: string) => redemptions().get(uid) ?? fail(errorCode.ERR_CONVERSION_NO)

/**
 * Being bought is checked before the time, so a buyer hears that the package is gone even after
 * the countdown has ended.
 */
function stillToBuy(uid: string) {
  const redemption = redemptionOf(uid)
  if (redemption.isBought) fail(errorCode.ERR_CONVERSION_BUY_OUT)
  if (secondsLeft(redemption) <= 0) fail(errorCode.ERR_CONVERSION_PAST_OUT_CONVERSION)
  return redemption
}

/**
 * Derived from the uid alone. Asking twice gives the same order, and `giftBillOf` can find its
 * owner without a stored order.
 */
const orderIdOf = (uid: string) => `gift-${uid}`

/** The order of a package, for the payment service. It stands in no list of orders. */
export function giftBillOf(orderId: string) {
  const [uid, redemption] = [...redemptions()].find(([uid]) => orderIdOf(uid) === orderId) ?? []
  // Any other order id gives undefined, as does a user without a redemption.
  if (!uid || !redemption) return
  const openProgress = secondsLeft(redemption) > 0 ? eOrderProgress.unpaid : eOrderProgress.autoClosed

  function settle(buyer: string) {
    redemptionOf(buyer).isBought = true
    for (const { id, title, worth } of contents()) {
      // Prices are in hundredths, the coupon's amount in yuan. Each coupon is worth the full price
      // of its goods, not the share.
      couponsOf(buyer).push(coupon(`gift-${id}`, `${title}礼包券`, worth / 100, 0, { item_limit: 1, item_scope: id }))
    }
  }
  return {
    uid,
    pay_money: GIFT_PRICE,
    progress: redemption.isBought ? eOrderProgress.toShip : openProgress,
    settle: () => settle(uid),
  }
}

on('cmdGiftCodeVerify', { takes: { code: text } }, ({ data }) => checkCode(data.code))

// The user's own code has to be recognised first, since `checkCode` would report it as used. A
// different code is refused for a user who already has a package.
on('cmdGiftCodeExchange', { auth: 2, takes: { code: text } }, ({ data: { code }, user }) => {
  // The app asks again when only the reply was lost.
  if (redemptions().get(user.uid)?.code === code) return
  checkCode(code)
  if (code === 'GIFTOVER') fail(errorCode.ERR_CONVERSION_OVER)
  if (redemptions().has(user.uid)) fail(errorCode.ERR_CONVERSION_BUY_OUT)
  redemptions().set(user.uid, { code, ts: now(), isBought: false })
})

on('cmdGiftDetail', {}, ({ user }) => ({
  ...gift(),
  id: GIFT_ID,
  count_down: secondsLeft(stillToBuy(user.uid)),
  coupon_list: contents().map(({ title, pic, worth, share }) => ({
    item_pic: pic,
    item_name: `${title}礼包券`,
    item_desc: `购买${title}时抵${worth / 100}元`,
    price: share,
    ori_price: worth,
  })),
}))

// Reads the redemption without `stillToBuy`, so the record can still be seen after the purchase or
// the deadline.
on('cmdFiftBuyRecord', {}, ({ user }) => {
  const { code, ts, isBought } = redemptionOf(user.uid)
  return { ...gift(), code, ts, status: Number(isBought) }
})

on('cmdFiftBuy', { auth: 2, takes: { gift_id: text, pay_money: number } }, ({ data, user }) => {
  stillToBuy(user.uid)
  if (data.gift_id !== GIFT_ID) fail(errorCode.ERR_TARGET_NOT_EXISTS)
  if (data.pay_money !== GIFT_PRICE) fail(errorCode.ERR_MONEY_NOT_EQUAL)
  return { order_id: orderIdOf(user.uid) }
})
