import { formatPriceToPrice } from '@/core/format/money'
import { eTogetherType } from '../enums'
import type { PostageRule } from '../records'

/** Whether so many pieces of a supplier, for that amount in fen, travel free of postage. */
export function meetsPostageRule(
  { together_type, together_value }: Pick<PostageRule, 'together_type' | 'together_value'>,
  { pieces, amount }: { pieces: number; amount: number },
): boolean {
  if (together_type === eTogetherType.byCount) return pieces >= together_value
  return together_type === eTogetherType.byAmount && amount >= formatPriceToPrice(together_value)
}
