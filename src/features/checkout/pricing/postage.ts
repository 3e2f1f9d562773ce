import { formatPriceToPrice } from '@/core/format/money'
import { sumOf } from '@/core/format/numbers'
import { eTogetherType, meetsPostageRule } from '@/features/mall'
import { type BuyProductDetail, goodsAmountOf, type OrderBlock, piecesOf } from './lines'

const FLAT_FEE = 2

/** Every SKU of a supplier carries the supplier's rule. */
const ruleOf = ({ supplier_id, lines }: OrderBlock) => (supplier_id ? lines[0] : undefined)

function isPostageFree(block: OrderBlock): boolean {
  const rule = ruleOf(block)
  const goods = { pieces: piecesOf(block.lines), amount: goodsAmountOf(block.lines) }
  return rule !== undefined && meetsPostageRule(rule, goods)
}

/** Whether more goods of the supplier would make the postage free. */
export const canGotoTogether = (block: OrderBlock) => Boolean(ruleOf(block)?.together_type) && !isPostageFree(block)

/** What a block is charged, in fen. The province is that of the shipping address. */
export function postageOf(block: OrderBlock, province = ''): number {
  if (isPostageFree(block)) return 0
  return flatFeeOf(block) ?? sumOf(block.lines, (line) => ownPostageOf(line, province))
}

/** A supplier that never sends free of postage charges its flat fee for a lone line only. */
function flatFeeOf(block: OrderBlock): number | undefined {
  const rule = ruleOf(block)
  if (rule?.no_together_type !== FLAT_FEE || rule.together_type === undefined) return
  if (rule.together_type === eTogetherType.none && block.lines.length > 1) return
  return formatPriceToPrice(rule.no_together_value)
}

/** A line pays once, whatever its count. */
function ownPostageOf({ provincePostages, post_fee }: BuyProductDetail, province: string): number {
  const special = provincePostages.find((entry) => province.includes(entry.province))
  return special?.postage ?? formatPriceToPrice(post_fee ?? 0)
}
