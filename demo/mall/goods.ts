/*
 * Keeps the shop's goods in a map by id, built from four seed lists, and answers whether they are
 * on sale, how many may be bought and which SKUs can be sold. Lookups ignore the shelf state, so
 * callers check `isOnSale` themselves.
 */
import { eProductType } from '../../src/features/mall/enums.ts'
import { now } from '../frame/clock.ts'
import { kept } from '../frame/store.ts'
import { books } from './data/books.ts'
import { courses } from './data/courses.ts'
import { learning } from './data/learning.ts'
import { living } from './data/living.ts'
import { goodsFrom } from './data/seed.ts'
import type { Goods } from './records.ts'

export type { Goods, Sku } from './records.ts'

const store = kept('goods', () => {
  // A map keeps insertion order, so sorting here makes `allGoods` run by id.
  const seeds = [...books, ...learning, ...living, ...courses].sort((one, other) => one.id.localeCompare(other.id))
  return new Map(seeds.map((seed) => [seed.id, goodsFrom(seed)]))
})

/** Also those that are off the shelf */
export const allGoods = () => [...store().values()]
export const goodsById = (id: string) => store().get(id)

/**
 * A goods whose time equals the present moment is already off.
 */
export const isOnSale = ({ booking_off_ts }: Goods) => !booking_off_ts || booking_off_ts > now()

/** The most pieces of one SKU in a cart or an order */
export const limitOf = ({ type }: Goods) => (type === eProductType.Substantive ? 10_000 : 1)

export const sellableSkus = ({ skus }: Goods) => skus.filter((sku) => sku.supplier_id)
export const skuOf = ({ skus }: Goods, storeId: string) => skus.find((sku) => sku.store_id === storeId)
