import { eProductType } from '../enums'
import type { ChosenSpec, Model, Store, StoreItem } from '../records'

const MOST_PIECES = 10_000

const isSellable = (sku: StoreItem) => Boolean(sku.supplier_id)

/** Ids come as texts or as numbers. */
const fits = (value: string | number, wanted?: string | number) => wanted === undefined || `${value}` === `${wanted}`

export const skuOf = (store: Store, storeId: string) => store.store_list.find((sku) => fits(sku.store_id, storeId))

/** The last sellable SKU that is marked as the default, else the first sellable one. */
export function defaultSku(store: Store): StoreItem | undefined {
  const sellable = store.store_list.filter(isSellable)
  return sellable.filter((sku) => sku.is_default).at(-1) ?? sellable[0]
}

/** The spec picker's tree: the values that lead to a sellable SKU, by choice of one supplier and postage rule only. */
export function getModelListFormat(store: Store, supplierId?: string | number, togetherType?: number): Model[] {
  const { attr1, attr2, store_list } = store
  const offered = new Set(
    store_list
      .filter((sku) => isSellable(sku) && fits(sku.supplier_id, supplierId) && fits(sku.together_type, togetherType))
      .map((sku) => String(sku.store_id)),
  )
  const valuesUnder = (first: string | number) =>
    attr2?.list
      .map(({ id, text }) => ({ name: attr2.name, id: `${first}_${id}`, text }))
      .filter(({ id }) => offered.has(id)) ?? []

  return attr1.list
    .map(({ id, text }) => ({ name: attr1.name, id: String(id), text, list: valuesUnder(id) }))
    .filter(({ id, list }) => list.length > 0 || offered.has(id))
}

/** The values that an SKU stands for, less those that the goods no longer has. */
export function chosenSpecs({ attr1, attr2 }: Store, storeId: string): ChosenSpec[] {
  const parts = String(storeId).split('_')
  return [attr1, attr2].flatMap((attribute, level) => {
    const value = attribute?.list.find(({ id }) => String(id) === parts[level])
    return attribute && value ? { name: attribute.name, text: value.text } : []
  })
}

export const specsText = (specs: ChosenSpec[]) => specs.map(({ text }) => `${text};`).join('')

/** An order holds one piece of whatever opens a course; -1 stands for the general limit. */
export const limitBuyCountOf = (type: number) => (type === eProductType.Substantive ? -1 : 1)

/** The highest count that a limitBuyCount allows. */
export const mostPieces = (limitBuyCount = -1) => (limitBuyCount < 0 ? MOST_PIECES : limitBuyCount)
