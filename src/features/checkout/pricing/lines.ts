import * as areas from '@/core/areas/areas'
import { formatPriceToPrice } from '@/core/format/money'
import { sumOf } from '@/core/format/numbers'
import {
  type ChosenSpec,
  chosenSpecs,
  type ProductDetail,
  type SettlementLine,
  type StoreItem,
  skuOf,
} from '@/features/mall'

/** One line of an order: an SKU with its goods and the count. */
export interface BuyProductDetail
  extends StoreItem,
    Pick<ProductDetail, 'id' | 'title' | 'type'>,
    Pick<SettlementLine, '_id' | 'count'> {
  modelList: ChosenSpec[]
  /** The SKU's extra_fee by the names of the provinces, in fen */
  provincePostages: { province: string; postage: number }[]
}

/** What becomes one order: the lines of a supplier, or one line without a supplier and with the id "". */
export interface OrderBlock {
  supplier_id: string
  lines: BuyProductDetail[]
}

/** Nothing when the goods no longer has the SKU. */
export async function prepareLine(
  { id, title, type, store }: Pick<ProductDetail, 'id' | 'title' | 'type' | 'store'>,
  { _id, store_id, count }: Pick<SettlementLine, '_id' | 'store_id' | 'count'>,
): Promise<BuyProductDetail | undefined> {
  const sku = skuOf(store, store_id)
  if (!sku) return
  const provincePostages = await provincePostagesOf(sku)
  return { ...sku, id, title, type, _id, count, modelList: chosenSpecs(store, store_id), provincePostages }
}

async function provincePostagesOf({ extra_fee }: StoreItem) {
  if (!Array.isArray(extra_fee) || extra_fee.length === 0) return []
  await areas.init()
  return extra_fee.flatMap(({ key, value }) => {
    const area = areas.getAreaByDataId(String(key))
    return area ? { province: area.name, postage: formatPriceToPrice(value) } : []
  })
}

export const piecesOf = (lines: BuyProductDetail[]) => sumOf(lines, ({ count }) => count)

/** In fen, without postage */
export const goodsAmountOf = (lines: BuyProductDetail[]) => sumOf(lines, ({ price, count }) => price * count)
