/*
 * Answers the shop's search command. Goods on sale are first filtered by the kind of search, then
 * by category, then ranked and cut into a page. The result of the first filter is kept apart
 * because the category choices sent back are drawn from it.
 */
import { sumOf } from '../../src/core/format/numbers.ts'
import type { GoodsSearch, GoodsSort } from '../../src/features/mall/commands.ts'
import { eProductType, eSearchType, shopMainType } from '../../src/features/mall/enums.ts'
import type { SubCategory } from '../../src/features/mall/records.ts'
import { number, text } from '../../src/kit/check.ts'
import { DAY, now } from '../frame/clock.ts'
import { on } from '../frame/commands.ts'
import { pageOf } from '../frame/paging.ts'
import { moderate } from '../publishing/writing.ts'
import { childrenOf, subjects } from './categories.ts'
import { commentsOf } from './comments.ts'
import { allGoods, type Goods, isOnSale, sellableSkus } from './goods.ts'
import { listItemOf } from './views.ts'

const [RECOMMENDED, COURSES] = shopMainType
const ALL = { id: -1, name: '全部' }
const NEW_FOR_SECONDS = 30 * DAY

/**
 * Without a sellable SKU this is Infinity, which puts the goods last in ascending order.
 */
const lowest = (goods: Goods, field: 'price' | 'earning') => Math.min(...sellableSkus(goods).map((sku) => sku[field]))
const sold = ({ skus }: Goods) => sumOf(skus, (sku) => sku.sell_count)

export const RANKS = {
  '': () => 0,
  // One sort key has two meanings: the end of sale for goods soon to leave, the listing time for
  // the others.
  ts: (goods, { search_type }) => (search_type === eSearchType.soonOffShelf ? goods.booking_off_ts : goods.listedAt),
  sell: sold,
  comment: ({ id }) => commentsOf(id).length,
  price: (goods) => lowest(goods, 'price'),
  earn: (goods) => lowest(goods, 'earning'),
} satisfies Record<GoodsSort, (goods: Goods, search: GoodsSearch) => number>

export function isFoundBy(goods: Goods, keyWords: string): boolean {
  const words = [goods.title, goods.desc, ...goods.tag].join(' ').toLowerCase()
  // Each word must occur somewhere, in any order and also inside a longer word. Empty key words
  // split into one empty word, which every text contains.
  return keyWords.split(/\s+/).every((word) => words.includes(word.toLowerCase()))
}

function isOfKind(goods: Goods, { search_type, category, key_words }: GoodsSearch): boolean {
  switch (search_type) {
    case eSearchType.keyWords:
      return isFoundBy(goods, key_words)
    case eSearchType.newest:
      return goods.listedAt > now() - NEW_FOR_SECONDS
    case eSearchType.soonOffShelf:
      return goods.booking_off_ts > 0
    case eSearchType.recommended:
      // The recommended flag counts only in the recommended category; elsewhere this search lets
      // all goods through.
      return category !== RECOMMENDED.id || goods.isRecommended
    default:
      return true
  }
}

function isInCategory(goods: Goods, { category, sub_cate }: GoodsSearch): boolean {
  // Courses match `sub_cate` against their subject, not their category list, and a negative one
  // admits all courses.
  if (category === COURSES.id) return goods.type === eProductType.Course && (sub_cate < 0 || goods.subject === sub_cate)
  // A negative id matches everything, so category 3 with sub-category -1 asks only for 3.
  return [category, sub_cate].every((id) => id < 0 || goods.categories.includes(id))
}

/** What a list can be narrowed to. One over all categories offers those in which it has found something. */
function subCategories(category: number, found: Goods[]): SubCategory[] {
  if (category === COURSES.id) return subjects
  if (category > 0) return childrenOf(category)
  return [ALL, ...childrenOf().filter(({ id }) => found.some((goods) => goods.categories.includes(id)))]
}

/**
 * `hasOwn` keeps out inherited names such as `toString`, which would otherwise be called as a
 * rank.
 */
const sort = (value: unknown): value is GoodsSort => text(value) && Object.hasOwn(RANKS, value)
const takes = {
  anchor: text,
  page_size: number,
  key_words: text,
  search_type: number,
  category: number,
  sub_cate: number,
  sort,
  is_desc: number,
}

on('shopItemSearch', { takes }, ({ data, user }) => {
  moderate(data.key_words)
  // Negating the rank reverses the order. Equal ranks keep the order of `allGoods`, since the sort
  // is stable.
  const rank = (goods: Goods) => RANKS[data.sort](goods, data) * (data.is_desc ? -1 : 1)
  const found = allGoods().filter((goods) => isOnSale(goods) && isOfKind(goods, data))
  const sorted = found.filter((goods) => isInCategory(goods, data)).sort((one, other) => rank(one) - rank(other))
  const { entries, anchor } = pageOf(sorted, data.anchor, data.page_size)
  return {
    item_list: entries.map((goods) => listItemOf(goods, user)),
    anchor,
    cat_list: subCategories(data.category, found).map(({ id, name }) => ({ id, name })),
  }
})
