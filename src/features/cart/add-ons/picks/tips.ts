/*
 * Turns totals and a postage rule or coupon into the short texts of the add-on pages. Thresholds
 * come in yuan and are converted to fen before they are compared or formatted.
 */
import { formatPrice, formatPriceToPrice } from '@/core/format/money'
import { eTogetherType, meetsPostageRule, type PostageRule } from '@/features/mall'
import type { CouponDetail } from '../../coupons/records'

/** What the buyer holds of a supplier, picks included. The amount is in fen. */
export interface Totals {
  amount: number
  pieces: number
}

/**
 * The value counts pieces or yuan, depending on the type.
 */
type Rule = Pick<PostageRule, 'together_type' | 'together_value'>

export function postageTip(totals: Totals, rule?: Rule): string {
  if (!rule?.together_type) return ''
  if (meetsPostageRule(rule, totals)) return '已免运费'
  if (rule.together_type === eTogetherType.byCount) return `满${rule.together_value}件免运费`
  return `满${formatPrice(formatPriceToPrice(rule.together_value))}元免运费`
}

export function couponTip({ amount }: Totals, coupon?: Pick<CouponDetail, 'use_limit' | 'value'>): string {
  if (!coupon) return ''
  // With a limit of 99 yuan and 4550 fen held, 9900 - 4550 leaves 5350, shown as 53.50. A
  // shortfall of exactly 0 already earns the coupon.
  const shortfall = formatPriceToPrice(coupon.use_limit) - amount
  if (shortfall > 0) return `再买${formatPrice(shortfall)}元，可享优惠`
  return `优惠${formatPrice(formatPriceToPrice(coupon.value))}元`
}

/** The total in the unit that the rule counts. */
export const totalTip = ({ amount, pieces }: Totals, rule?: Rule) =>
  rule?.together_type === eTogetherType.byCount ? `（当前总计${pieces}件）` : `（当前总计${formatPrice(amount)}元）`
