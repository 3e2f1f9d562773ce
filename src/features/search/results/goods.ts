import { reactive, readonly, ref, watch } from 'vue'
import { type PagedList, usePagedList } from '@/core/use/usePagedList'
import {
  eSearchType,
  type GoodsSearch,
  onGoodsGone,
  type ProductListItem,
  type SortTab,
  type SubCategory,
} from '@/features/mall'
import { endsByNumber, PAGE_SIZE, requestFound } from './requestFound'

const ALL = { id: -1, name: '全部' }

/** Another order or category begins the list anew. */
export function useFoundGoods(word: string, offersOtherGoods = false) {
  const query = reactive<Pick<GoodsSearch, 'category' | 'sort' | 'is_desc'>>({ category: ALL.id, sort: '', is_desc: 1 })
  /** Those in which the word finds goods. They stay while one of them is chosen. */
  const categories = ref<SubCategory[]>([])
  /** The word has found no goods, and the list holds all goods instead. */
  const nothingList = ref(false)

  const requestPage = (anchor: string) =>
    requestFound('shopItemSearch', {
      ...query,
      key_words: nothingList.value ? '' : word,
      search_type: eSearchType.keyWords,
      sub_cate: ALL.id,
      anchor,
      page_size: PAGE_SIZE,
    })

  const list: PagedList<ProductListItem> = usePagedList({
    auto: false,
    async load(anchor) {
      const isStart = !anchor && query.category === ALL.id
      let page = await requestPage(anchor)
      if (isStart && page?.item_list.length === 0 && offersOtherGoods && !nothingList.value) {
        nothingList.value = true
        page = await requestPage('')
      }
      if (!page) return
      if (isStart) categories.value = [ALL, ...(page.cat_list ?? []).filter(({ id }) => id !== ALL.id)]
      const items = withoutRepeats(page.item_list, anchor ? list.items : [])
      return { items, anchor: page.anchor, ended: endsByNumber(page.item_list, page.anchor) }
    },
  })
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

function withoutRepeats(page: ProductListItem[], shown: ProductListItem[]) {
  const seen = new Set(shown.map(({ id }) => id))
  return page.filter(({ id }) => !seen.has(id) && seen.add(id))
}
