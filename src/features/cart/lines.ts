/*
 * Turns cart lines into totals, into the postage text of a supplier's card, which builds on those
 * totals, and into the records that settlement takes over.
 */
import { formatPrice, formatPriceToPrice } from '@/core/format/money'
import { sumOf } from '@/core/format/numbers'
import {
  type CartItem,
  type CartSupplier,
  cartKey,
  eTogetherType,
  meetsPostageRule,
  type SettlementLine,
} from '@/features/mall'

/** The amount and the commission are in fen. */
export function totalsOf(lines: CartItem[]) {
  // A figure that is missing or NaN counts as 0, so one such line can't spoil the sum. Two pieces
  // at 1990 add 3980.
  const sum = (perPiece: (line: CartItem) => number) => sumOf(lines, (line) => (perPiece(line) || 0) * line.num)
  return { pieces: sum(() => 1), amount: sum((line) => line.price), commission: sum((line) => line.dis_income) }
}

export type Totals = ReturnType<typeof totalsOf>

/** What a supplier's card says of free postage. All its lines count, ticked or not. */
export function postageOffer(supplier: CartSupplier): { text: string; canAddOn: boolean } {
  const { together_type, together_value, post_already_free, items } = supplier
  if (post_already_free || meetsPostageRule(supplier, totalsOf(items))) return { text: '已享包邮', canAddOn: false }
  if (together_type === eTogetherType.byCount) return { text: `满${together_value}件享包邮`, canAddOn: true }
  if (together_type !== eTogetherType.byAmount) return { text: '', canAddOn: false }
  // The rule's value is in yuan; the way through fen gives it two decimals, so 99 reads 99.00.
  return { text: `满${formatPrice(formatPriceToPrice(together_value))}元享包邮`, canAddOn: true }
}

export const settlementLineOf = (line: CartItem): SettlementLine => ({
  _id: cartKey(line),
  id: line.item_id,
  store_id: line.store_id,
  count: line.num,
  type: line.item_type,
  supplier_id: line.supplier_id,
})
