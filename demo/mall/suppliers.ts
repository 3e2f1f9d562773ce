/*
 * Holds the name and postage rule of each supplier and merges them into SKUs on request. SKUs
 * store just a supplier id, so a rule changed here reaches every SKU of that supplier the next
 * time it is merged.
 */
import { eTogetherType } from '../../src/features/mall/enums.ts'
import type { PostageRule, StoreItem } from '../../src/features/mall/records.ts'
import type { Sku } from './records.ts'

export interface Supplier {
  name: string
  rule: PostageRule
}

const FLAT_FEE = 2

export const NO_RULE: PostageRule = {
  together_type: eTogetherType.none,
  together_value: 0,
  no_together_type: 1,
  no_together_value: 0,
}

/**
 * For example, `freeFromYuan(99, 8)` stores 99 as the amount to reach and 8 as the flat fee.
 */
const freeFromYuan = (yuan: number, flatFee: number): PostageRule => ({
  together_type: eTogetherType.byAmount,
  together_value: yuan,
  no_together_type: FLAT_FEE,
  no_together_value: flatFee,
})

const freeFromPieces = (pieces: number): PostageRule => ({
  ...NO_RULE,
  together_type: eTogetherType.byCount,
  together_value: pieces,
})

/**
 * The bare number keys are strings at run time, so looking up '5' finds its entry.
 */
const suppliers: Partial<Record<string, Supplier>> = {
  s1: { name: '向光生活', rule: freeFromYuan(99, 8) },
  s2: { name: '启明文具', rule: freeFromYuan(99, 8) },
  s3: { name: '小橡树书坊', rule: freeFromYuan(99, 8) },
  s4: { name: '原野食品', rule: freeFromYuan(99, 8) },
  5: { name: '好奇心科学社', rule: NO_RULE },
  6: { name: '青禾课堂', rule: NO_RULE },
  7: { name: '跃跃运动', rule: NO_RULE },
  9: { name: '萤火虫童书', rule: freeFromPieces(3) },
  12: { name: '小书桌文具', rule: freeFromYuan(99, 10) },
}

export const supplierById = (id: string) => suppliers[id]

/** An SKU with what its supplier decides. */
export function withSupplier(sku: Sku): StoreItem {
  // An unknown supplier id yields an empty name and `NO_RULE` instead of failing.
  const { name = '', rule = NO_RULE } = supplierById(sku.supplier_id) ?? {}
  return { ...sku, ...rule, supplier_name: name }
}
