/*
 * Handles the purchase commands: buying, pricing a cart beforehand, and telling a distributor what
 * its items would earn. A purchase is read, turned into lines and checked for address, phone,
 * coupons and purse; only when the buyer's own figures agree with those of priceCart are orders
 * placed. The calculation takes the same lines and pricing without coupons, coins or balance. Each
 * refusal goes through fail, which ends the command.
 */
import { sum } from '../../src/core/format/numbers.ts'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { type CouponDetail, eCouponItemLimit, eCouponStatus } from '../../src/features/cart/coupons/records.ts'
import { text } from '../../src/kit/check.ts'
import { addressesOf } from '../addresses/addresses.ts'
import { couponsOf } from '../cart/coupons.ts'
import { isDistributor } from '../distributor/members.ts'
import { now } from '../frame/clock.ts'
import { fail, on } from '../frame/commands.ts'
import { newOrder } from '../orders/newOrder.ts'
import { markPaid, ordersOf, placeOrder } from '../orders/orders.ts'
import { purseOf } from '../wallet/purse.ts'
import { linesOf, needsAddress, needsPhone, type OrderLine } from './lines.ts'
import { coveredAmount, fen, priceCart } from './pricing.ts'
import { type OrderRequest, orderList, readRequest } from './request.ts'

/**
 * Gives undefined only if no id was sent and no goods need an address. An id that was sent must be
 * one of the buyer's own, even when the goods need none.
 */
function addressFor({ address_id }: OrderRequest, lines: OrderLine[], uid: string) {
  if (!address_id && !lines.some(({ goods }) => needsAddress(goods))) return
  return addressesOf(uid).find((own) => own.address_id === address_id) ?? fail(errorCode.ERR_TARGET_NOT_EXISTS)
}

function checkPhone({ goods, asked }: OrderLine) {
  // Eleven digits: a 1, then 3 to 9, then nine more.
  if (needsPhone(goods) && !/^1[3-9]\d{9}$/.test(asked.speical.course_mobile)) fail(errorCode.ERR_COURSE_PHONE)
}

function checkCoupon(coupon: CouponDetail, lines: OrderLine[]) {
  const { status, is_valid, time_limit, begin_time, use_limit } = coupon
  const covered = coveredAmount(coupon, lines)
  if (status !== eCouponStatus.unused || is_valid !== 1 || !covered) fail(errorCode.ERR_SHOP_COUPON_IS_INVALID)
  // The begin time counts only for coupons whose time_limit is 0.
  if (time_limit === 0 && now() < begin_time) fail(errorCode.ERR_SHOP_COUPON_TIME_LIMIT)
  // The limit is in yuan and the covered sum in fen: a limit of 50 is met from 5000 on.
  if (covered < fen(use_limit)) fail(errorCode.ERR_SHOP_COUPON_MONEY_LIMIT)
}

/** A purchase takes one coupon of any kind, or one for each of its goods. With a cash back it takes none. */
function couponsFor({ coupon_list, dis_coupon }: OrderRequest, lines: OrderLine[], uid: string) {
  const own = (id: string | number) =>
    couponsOf(uid).find((coupon) => coupon.id === id) ?? fail(errorCode.ERR_SHOP_COUPON_IS_INVALID)
  // This one must be the buyer's own, but it doesn't join the coupons that are priced.
  if (dis_coupon) own(dis_coupon)
  const coupons = coupon_list.map(own)
  for (const coupon of coupons) checkCoupon(coupon, lines)

  const ofGoods = coupons.filter(({ item_limit }) => item_limit === eCouponItemLimit.goods)
  const goodsCovered = new Set(ofGoods.map(({ item_scope }) => item_scope)).size
  // Two coupons for goods A and B give 2 and pass; two for A alone give 1 and are refused, as is
  // one for A beside a common one.
  const most = lines.some(({ cashBack }) => cashBack) ? 0 : Math.max(1, goodsCovered)
  if (coupons.length > most) fail(errorCode.ERR_SHOP_COUPON_IS_INVALID)
  return coupons
}

on('shopBuyItems', { auth: 1 }, ({ data, user: { uid } }) => {
  const request = readRequest(data)
  const orders = linesOf(request, uid)
  const lines = orders.flat()
  const address = addressFor(request, lines, uid)
  lines.forEach(checkPhone)
  const coupons = couponsFor(request, lines, uid)
  if (request.gold > purseOf(uid).gold) fail(errorCode.ERR_GOLD_NOT_ENOUGH)
  if (request.balance > purseOf(uid).balance) fail(errorCode.ERR_BALANCE_NOT_ENOUGH)

  const province = address?.province ?? ''
  // Coins and balance go in as upper limits, so asking for too much shows as a difference below:
  // 150 coins come back as at most 100, and the purchase is refused.
  const price = priceCart({ orders, province, coupons, coins: request.gold, balance: request.balance })
  const figures = ['total_money', 'pay_money', 'gold', 'balance'] as const
  if (figures.some((figure) => request[figure] !== price[figure])) fail(errorCode.ERR_TATOL_MONEY_INCONFORMITY)

  // Read before placing, so that this purchase's own orders can't count.
  const is_first = Number(ordersOf(uid).length === 0)
  const placed = price.orders.map((priced) => placeOrder(newOrder(uid, priced, address)))
  // With nothing left to pay, no payment will be reported, so the orders are marked paid here.
  if (price.pay_money === 0) placed.forEach(markPaid)
  return { order_id_list: placed.map(({ order_id }) => order_id), is_pay: Number(price.pay_money > 0), is_first }
})

on('shopOrderCalc', { auth: 1, takes: { order_list: orderList, address_id: text } }, ({ data, user: { uid } }) => {
  // Unlike a purchase, an unknown address is no failure: the postage is worked out without a
  // province.
  const province = addressesOf(uid).find(({ address_id }) => address_id === data.address_id)?.province ?? ''
  const cart = { orders: linesOf(data, uid), province, coupons: [], coins: 0, balance: 0 }
  const { goods, postage, total_money } = priceCart(cart)
  return { goods, postage, total_money }
})

on('cmdShopbuyItemEarning', { auth: 1 }, ({ data, user }) => {
  const lines = linesOf(readRequest(data), user.uid).flat()
  return { total_earning: isDistributor(user.uid) ? sum(lines.map(({ sku, num }) => sku.earning * num)) : 0 }
})
