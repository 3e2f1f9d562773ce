/*
 * Searches the mall's goods for a word, within a category and in an order. The list's `load` gets
 * its pages from `requestPage`, may turn to all goods when the word finds none, and drops goods
 * that are already shown. `narrowTo` and `sortBy` only change `query`; the watcher on it then
 * restarts the list.
 */
import { reactive, readonly, ref, watch } from 'vue'
import { type ListPage, usePagedList } from '@/core/use/lists/usePagedList'
import {
  eSearchType,
  type GoodsSearch,
  isHiddenCategory,
  isListed,
  newSearchGoodsList,
  onGoodsGone,
  type ProductListItem,
  type SortTab,
  type SubCategory,
} from '@/features/mall'
import { endsByNumber, requestFound } from './requestFound'

const ALL = { id: -1, name: '全部' }

/** Another order or category begins the list anew. */
export function useFoundGoods(word: string, offersOtherGoods = false) {
  const query = reactive<Pick<GoodsSearch, 'category' | 'sort' | 'is_desc'>>({ category: ALL.id, sort: '', is_desc: 1 })
  /** Those in which the word finds goods. They stay while one of them is chosen. */
  const categories = ref<SubCategory[]>([])
  /** The word has found no goods, and the list holds all goods instead. */
  const nothingList = ref(false)

  /** Review mode hides some goods, so a page with nothing to show is passed over. */
  async function requestPage(anchor: string): Promise<ListPage<ProductListItem> | undefined> {
    const key_words = nothingList.value ? '' : word
    const search = { ...query, key_words, search_type: eSearchType.keyWords, anchor }
    const page = await newSearchGoodsList(search, requestFound)
    if (!page) return
    if (!anchor && search.category === ALL.id) categories.value = chipsOf(page.cat_list)
    const items = page.item_list.filter(isListed)
    // The end is judged by the unfiltered page, since `items` can be empty just because its goods
    // are hidden.
    const ended = endsByNumber(page.item_list, page.anchor)
    return items.length || ended ? { items, anchor: page.anchor, ended } : requestPage(page.anchor)
  }

  const list = usePagedList<ProductListItem>({
    forEverybody: true,
    auto: false,
    async load(anchor, _, before) {
      // An empty category or a later page doesn't prove that the word finds nothing, so neither
      // leads to the fallback.
      const isStart = !anchor && query.category === ALL.id
      let page = await requestPage(anchor)
      if (isStart && page?.items.length === 0 && offersOtherGoods && !nothingList.value) {
        // This must be set before the second request, which reads it to choose the word. It stays
        // set, so later pages and other categories also search with ''.
        nothingList.value = true
        page = await requestPage('')
      }
      return page && { ...page, items: withoutRepeats(page.items, before) }
    },
  })
  // Vue gathers the changes of one tick, so `sortBy`, which sets two fields, restarts the list
  // once.
  watch(query, list.restart)
  onGoodsGone((gone) => (list.items = list.items.filter(({ id }) => id !== gone)))

  return {
    list,
    query: readonly(query),
    categories,
    nothingList,
    narrowTo(category: number) {
      query.category = category
    },
    sortBy({ sort, oneWay }: SortTab, isDesc: number) {
      Object.assign(query, { sort, is_desc: oneWay ? 1 : isDesc })
    },
  }
}

function chipsOf(found: SubCategory[] = []) {
  // A category with the id of ALL is left out, or there would be two chips for everything.
  return [ALL, ...found.filter(({ id, name }) => id !== ALL.id && !isHiddenCategory(name))]
}

function withoutRepeats(page: ProductListItem[], shown: ProductListItem[]) {
  const seen = new Set(shown.map(({ id }) => id))
  // `add` returns the set, which is truthy, so a new id is kept and noted in one go. With 1 shown,
  // a page of 1, 2, 2 leaves a single 2.
  return page.filter(({ id }) => !seen.has(id) && seen.add(id))
}
