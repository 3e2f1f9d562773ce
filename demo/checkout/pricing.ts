import { sum } from '../../src/core/format/numbers.ts'
import { type CouponDetail, eCouponItemLimit } from '../../src/features/cart/coupons/records.ts'
import { eTogetherType } from '../../src/features/mall/enums.ts'
import type { StoreItem } from '../../src/features/mall/records.ts'
import { provinces } from '../core/regions.ts'

// What the shop charges, in whole fen. It shares no code with the app's pricing, so that each checks the other.

export interface Line {
  item_id: string
  num: number
  /** With the postage rule of its supplier */
  sku: StoreItem
}

export interface Cart<CartLine extends Line = Line> {
  /** The lines of each supplier */
  orders: CartLine[][]
  /** That of the address, by its name; "" without an address */
  province: string
  /** Those to spend. One whose threshold is missed takes nothing off. */
  coupons: CouponDetail[]
  /** The most that the buyer will spend of each */
  coins: number
  balance: number
}

const FLAT_FEE = 2

export const fen = (yuan: number) => Math.round(yuan * 100)
const wholeYuanOf = (amount: number) => amount - (amount % 100)

export const amountOf = ({ sku, num }: Line) => sku.price * num
const goodsAmount = (lines: Line[]) => sum(lines.map(amountOf))

/** Shares out by weight, the rest to the last. No share passes its weight unless the amount passes them all. */
export function split(amount: number, weights: number[]): number[] {
  let [amountLeft, weightLeft] = [amount, sum(weights)]
  return weights.map((weight) => {
    const share = weight && Math.floor((amountLeft * weight) / weightLeft)
    amountLeft -= share
    weightLeft -= weight
    return share
  })
}

function ownPostage({ post_fee = 0, extra_fee }: StoreItem, province: string) {
  const isHere = (areaId: string) => provinces.some(({ value, label }) => value === areaId && province.includes(label))
  return fen(extra_fee.find(({ key }) => isHere(key))?.value ?? post_fee)
}

/** The postage of each line of one supplier. A flat fee stands on the first. */
function postagesOf(lines: Line[], province: string): number[] {
  const [first] = lines
  if (!first) return []
  const { together_type, together_value, no_together_type, no_together_value } = first.sku
  const isFree =
    (together_type === eTogetherType.byCount && sum(lines.map(({ num }) => num)) >= together_value) ||
    (together_type === eTogetherType.byAmount && goodsAmount(lines) >= fen(together_value))
  if (isFree) return lines.map(() => 0)
  const isFlat = no_together_type === FLAT_FEE && (together_type !== eTogetherType.none || lines.length === 1)
  if (isFlat) return lines.map((line) => (line === first ? fen(no_together_value) : 0))
  return lines.map(({ sku }) => ownPostage(sku, province))
}

const goldCapOf = ({ sku, num }: Line) =>
  wholeYuanOf(Math.max(0, Math.min(sku.glod_deduction_max, sku.price - sku.put_price))) * num

function covers({ item_limit, item_scope }: CouponDetail, { item_id, sku }: Line) {
  if (item_limit === eCouponItemLimit.common) return true
  return String(item_scope) === (item_limit === eCouponItemLimit.goods ? item_id : sku.supplier_id)
}

/** What the lines cost that a coupon is good for. Both its threshold and its value are held against this. */
export const coveredAmount = (coupon: CouponDetail, lines: Line[]) =>
  goodsAmount(lines.filter((line) => covers(coupon, line)))

/** What a coupon takes off each order */
function sharesOf(coupon: CouponDetail, orders: Line[][]) {
  const covered = orders.map((lines) => coveredAmount(coupon, lines))
  return split(sum(covered) < fen(coupon.use_limit) ? 0 : Math.min(fen(coupon.value), sum(covered)), covered)
}

/** The figures of a purchase and of each of its orders, which add up to them. A coin is worth a fen. */
export function priceCart<CartLine extends Line>({ orders, province, coupons, coins, balance }: Cart<CartLine>) {
  const gold = coupons.length ? 0 : wholeYuanOf(Math.min(coins, sum(orders.flat().map(goldCapOf))))
  const goldShares = split(gold, orders.map(goodsAmount))
  const couponShares = coupons.map((coupon) => ({ id: coupon.id, shares: sharesOf(coupon, orders) }))

  const beforeBalance = orders.map((lines, place) => {
    const postages = postagesOf(lines, province)
    const [goods, postage, gold] = [goodsAmount(lines), sum(postages), goldShares[place] ?? 0]
    const coupon_list = couponShares
      .map(({ id, shares }) => ({ id, use_value: shares[place] ?? 0 }))
      .filter(({ use_value }) => use_value > 0)
    const coupon = Math.min(goods, sum(coupon_list.map(({ use_value }) => use_value)))
    return { lines, postages, goods, postage, gold, coupon_list, coupon, due: postage + goods - gold - coupon }
  })

  const dues = beforeBalance.map(({ due }) => due)
  const balanceShares = split(Math.min(balance, sum(dues)), dues)
  const priced = beforeBalance.map(({ due, ...order }, place) => {
    const balance = balanceShares[place] ?? 0
    return { ...order, balance, total_money: order.goods + order.postage, pay_money: due - balance }
  })

  const all = (figure: 'goods' | 'postage' | 'coupon' | 'balance' | 'total_money' | 'pay_money') =>
    sum(priced.map((order) => order[figure]))
  return {
    orders: priced,
    goods: all('goods'),
    postage: all('postage'),
    gold,
    coupon: all('coupon'),
    balance: all('balance'),
    total_money: all('total_money'),
    pay_money: all('pay_money'),
  }
}

export type PricedOrder<CartLine extends Line> = ReturnType<typeof priceCart<CartLine>>['orders'][number]
