import { formatPriceToPrice, wholeYuan } from '@/core/format/money'
import { sumOf } from '@/core/format/numbers'
import { type CouponDetail, eCouponItemLimit, getMaxCouponList } from '@/features/cart'
import { offeredCoupons, stillApplying } from './couponFigures'
import { type GoldRules, goldCapOf, WHOLE_MARGIN } from './gold'
import { goodsAmountOf, type OrderBlock } from './lines'
import { postageOf } from './postage'
import type { Purse } from './purse'

// Amounts are whole fen. In these sums a coin counts as one fen, and gold is spent in whole yuan.

/** What is taken off an order. Gold counts only while there is no coupon. */
export interface Deductions {
  coupons: CouponDetail[]
  useGold: boolean
}

export interface Purchase {
  blocks: OrderBlock[]
  /** That of the shipping address */
  province?: string
  purse: Purse
  goldRules: GoldRules
  /** The buyer's own choice; without one the larger saving is chosen. */
  choice?: Deductions
  /** The cash back of a share, beside which no coupon can be used */
  cashback?: number
  /** The coupon that came with a share: no other is chosen for the buyer. */
  shareCouponId?: string
}

export type OrderPrice = ReturnType<typeof priceOrder>

/** Every figure of an order of several goods. */
export function priceOrder({ blocks, province, purse, goldRules, choice, cashback = 0, shareCouponId }: Purchase) {
  const lines = blocks.flatMap((block) => block.lines)
  const goods = goodsAmountOf(lines)
  const postage = sumOf(blocks, (block) => postageOf(block, province))

  const goldCap = goldRules.goldMinNum * sumOf(blocks, (block) => blockGoldCap(block, goldRules))
  const goldOffer = purse.coins >= goldRules.goldMinNum ? 100 * wholeYuan(Math.min(goldCap, purse.coins)) : 0

  const couponList = cashback ? [] : offeredCoupons(purse.coupons, lines)
  const isShareCoupon = ({ id }: CouponDetail) => String(id) === shareCouponId
  const shareCoupons = couponList.filter(isShareCoupon)
  const largest = largerSaving(shareCouponId ? shareCoupons : couponList, goldOffer, goldCap, purse.coins)
  const deductions = choice ? chosen(choice) : largest

  /** The coupon of a share isn't picked: it is there unless the buyer takes gold. */
  function chosen({ coupons, useGold }: Deductions): Deductions {
    if (shareCoupons.length === 0) return { useGold, coupons: stillApplying(couponList, coupons) }
    return { useGold, coupons: useGold ? [] : getMaxCouponList(shareCoupons).maxCouponList }
  }

  const { coupons, useGold } = deductions
  const couponCost = Math.min(
    goods,
    sumOf(coupons, ({ cost = 0 }) => formatPriceToPrice(cost)),
  )
  const gold = useGold && coupons.length === 0 ? goldOffer : 0
  const due = postage + Math.max(0, goods - gold - couponCost)
  const balance = Math.min(due, Math.max(0, purse.balance))

  return {
    goods,
    postage,
    /** What the coupon picker offers */
    couponList,
    /** What is in force. A change by the buyer starts from this. */
    deductions,
    couponCost,
    /** Whether the buyer may pick coupons; the one of a share is not exchanged for another. */
    canPickCoupons: shareCoupons.length === 0,
    /** What the gold switch would take off; 0 where it isn't offered */
    goldOffer: couponCost > 0 && !(shareCoupons.length > 0 && largest.useGold) ? 0 : goldOffer,
    gold,
    balance,
    toPay: due - balance,
    /** The commission by the SKUs, until the server has told its own figure */
    earning: sumOf(lines, ({ earning, count }) => Math.max(0, earning ?? 0) * count),
    /** The fields of the order request that concern money */
    amounts: {
      total_money: goods + postage,
      pay_money: due - balance,
      common_coupon: coupons.filter((coupon) => !isGoodsCoupon(coupon)).at(-1)?.id ?? '',
      item_coupons: coupons.filter(isGoodsCoupon).map(({ id }) => id),
      gold,
      dis_coupon: coupons.find(isShareCoupon)?.id ?? '',
      balance,
    },
  }
}

/** Goods and postage of one block. Coupons and gold belong to the whole order. */
export const subtotalOf = (block: OrderBlock, province?: string) =>
  goodsAmountOf(block.lines) + postageOf(block, province)

const isGoodsCoupon = ({ item_limit }: CouponDetail) => item_limit === eCouponItemLimit.goods

/** The share of the margin holds for a group; a lone line gives its whole margin. */
const blockGoldCap = ({ lines }: OrderBlock, { marginShare }: GoldRules) =>
  goldCapOf(lines, lines.length > 1 ? marginShare : WHOLE_MARGIN)

function largerSaving(coupons: CouponDetail[], goldOffer: number, goldCap: number, coins: number): Deductions {
  const { maxValue, maxCouponList } = getMaxCouponList(coupons)
  const useGold = goldOffer > 0 && maxValue < coins && maxValue <= goldCap
  return { coupons: useGold ? [] : maxCouponList, useGold }
}
