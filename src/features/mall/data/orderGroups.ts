/*
 * Turns settlement lines into the goods to show on an order, grouped by supplier. It fetches the
 * goods of all lines at once, pairs each line with its goods and SKU, and collects the results in
 * a map whose empty key holds the lines without a supplier.
 */
import { MISSING } from '@/core/use/useRecord'
import type { BuyTogetherGroup, OrderedGoods, SettlementLine } from '../records'
import { querySimpleProductDetail } from './goods'
import { skuOf } from './specs'

type Line = Pick<SettlementLine, '_id' | 'id' | 'store_id' | 'count'>

/**
 * Compares as texts: for '9' and '10' it gives 0 - 1 = -1, which puts '9' first.
 */
const descending = (one: string, other: string) => Number(one < other) - Number(one > other)

/**
 * The goods of settlement lines in one group a supplier, and singly those whose SKU has none. MISSING when the goods of
 * a line is gone; nothing after a failure.
 */
export async function sendGetTypeOrderList(
  lines: Line[],
): Promise<{ groups: BuyTogetherGroup[]; singles: OrderedGoods[] } | typeof MISSING | undefined> {
  const fetched = await querySimpleProductDetail(lines.map(({ id }) => id))
  if (!fetched) return

  const bySupplier = new Map<string, OrderedGoods[]>()
  for (const { _id, id, store_id, count } of lines) {
    const goods = fetched.find((entry) => entry.id === id)
    if (!goods) return MISSING
    const sku = skuOf(goods.store, store_id)
    // An unknown SKU and one without a supplier both end under the empty key.
    const supplier = String(sku?.supplier_id || '')
    // Two lines may share one goods, so each gets its own deep copy. The line's fields come last
    // to win over those of the goods.
    const ordered = { ...structuredClone(goods), _id, store_id, count, supplier_name: sku?.supplier_name }
    bySupplier.set(supplier, [...(bySupplier.get(supplier) ?? []), ordered])
  }

  const remarks = fetched[0]?.remarks ?? []
  return {
    groups: [...bySupplier]
      .filter(([supplier_id]) => supplier_id)
      .map(([supplier_id, details]) => ({ supplier_id, details, remarks: structuredClone(remarks) }))
      .sort((one, other) => descending(one.supplier_id, other.supplier_id)),
    singles: (bySupplier.get('') ?? []).sort((one, other) => descending(one._id, other._id)),
  }
}
