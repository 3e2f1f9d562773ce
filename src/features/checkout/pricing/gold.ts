import { wholeYuan } from '@/core/format/money'
import { sumOf } from '@/core/format/numbers'
import { getParamValue } from '@/core/tables/dataMgr'
import { ParamEnum } from '@/core/tables/parameters'
import type { BuyProductDetail } from './lines'

export interface GoldRules {
  /** The coins that are worth one yuan */
  goldMinNum: number
  /** The part of a piece's margin that gold may take off, as a fraction */
  marginShare: [numerator: number, denominator: number]
}

export const WHOLE_MARGIN: GoldRules['marginShare'] = [1, 1]

export async function loadGoldRules(): Promise<GoldRules> {
  const [goldMinNum, numerator, denominator] = await Promise.all([
    getParamValue(ParamEnum.COINS_PER_YUAN),
    getParamValue(ParamEnum.COIN_SHARE_NUMERATOR),
    getParamValue(ParamEnum.COIN_SHARE_DENOMINATOR),
  ])
  return { goldMinNum, marginShare: [numerator, denominator] }
}

/** The most that gold may take off the lines, in whole yuan. */
export function goldCapOf(lines: BuyProductDetail[], [numerator, denominator]: GoldRules['marginShare']): number {
  if (!denominator) return 0
  return sumOf(lines, ({ price, put_price, glod_deduction_max, count }) => {
    const margin = Math.max(0, ((price - put_price) * numerator) / denominator)
    return wholeYuan(Math.min(margin, glod_deduction_max ?? 0)) * count
  })
}
