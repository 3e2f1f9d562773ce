import { formatPriceToPrice } from '@/core/format/money'
import type { CouponDetail } from '@/features/cart'
import { offeredCoupons, stillApplying } from './couponFigures'
import { type GoldRules, goldCapOf } from './gold'
import { type BuyProductDetail, goodsAmountOf } from './lines'
import { postageOf } from './postage'

export interface SinglePurchase {
  line: BuyProductDetail
  /** That of the shipping address */
  province?: string
  coupons: CouponDetail[]
  coins: number
  goldRules: GoldRules
  /** What the buyer has chosen: a coupon, or else whole yuan to be paid in gold */
  coupon?: CouponDetail
  goldYuan?: number
}

export type SinglePrice = ReturnType<typeof priceSingleOrder>

/** Every figure of an order of one goods, in fen unless it says yuan. Nothing is chosen for the buyer here. */
export function priceSingleOrder({ line, province, coupons, coins, goldRules, ...chosen }: SinglePurchase) {
  const goods = goodsAmountOf([line])
  const postage = postageOf({ supplier_id: line.supplier_id, lines: [line] }, province)

  const couponList = offeredCoupons(coupons, [line]).map((coupon) => ({ ...coupon, goods_name: line.title }))
  const [coupon] = stillApplying(couponList, chosen.coupon ? [chosen.coupon] : [])
  const couponValue = formatPriceToPrice(coupon?.value ?? 0)

  const goldCapYuan = goldCapOf([line], goldRules.marginShare)
  const coinsYuan = Math.floor(coins / goldRules.goldMinNum)
  const goldYuan = coupon ? 0 : Math.min(chosen.goldYuan ?? 0, goldCapYuan, coinsYuan)
  const toPay = postage + Math.max(0, goods - 100 * goldYuan - couponValue)

  return {
    postage,
    couponList,
    coupon,
    couponValue,
    goldCapYuan,
    /** What all the buyer's coins are worth */
    coinsYuan,
    goldYuan,
    toPay,
    /** The fields of the order entry that concern money */
    amounts: {
      total_money: goods + postage,
      pay_money: toPay,
      gold: goldYuan * goldRules.goldMinNum,
      coupon_list: coupon ? [coupon.id] : [],
    },
  }
}
