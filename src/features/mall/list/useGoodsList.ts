/*
 * Turns the query strings of a page into a reactive search and keeps a paged list of goods in step
 * with it. The caller gets the search read-only and changes it through narrowTo and sortBy; the
 * watcher then restarts the list, and load sends the search as it stands at that moment.
 */
import { computed, reactive, readonly, ref, watch } from 'vue'
import { usePagedList } from '@/core/use/lists/usePagedList'
import type { Query } from '@/kit/pages'
import { isHiddenCategory } from '../data/categories'
import { listedPage, queryCategoryGoodsList } from '../data/goods'
import { eSearchType } from '../enums'
import type { SubCategory } from '../records'
import { onGoodsGone } from './onGoodsGone'
import { defaultSort, type SortTab } from './sorts'

const ALL = -1

/**
 * Tests for NaN and not for a falsy number, so "0" stays 0, while a missing, empty or wordy text
 * gives the fallback.
 */
function wholeNumber(text: string | undefined, otherwise: number) {
  const number = Number.parseInt(text ?? '', 10)
  return Number.isNaN(number) ? otherwise : number
}

/** The goods that the query of the page names. Another order or sub-category begins the list anew. */
export function useGoodsList({ category, secondaryId, searchType }: Query) {
  const search_type = wholeNumber(searchType, eSearchType.category)
  const search = reactive({
    search_type,
    category: wholeNumber(category, ALL),
    sub_cate: wholeNumber(secondaryId, ALL),
    ...defaultSort(search_type),
  })
  const catList = ref<SubCategory[]>([])

  const list = usePagedList({
    forEverybody: true,
    async load(anchor) {
      const page = await listedPage((anchor) => queryCategoryGoodsList({ ...search, anchor }), anchor)
      if (!page) return
      catList.value = (page.cat_list ?? []).filter(({ name }) => !isHiddenCategory(name))
      return { items: page.item_list, anchor: page.anchor }
    },
  })
  // Both fields that sortBy assigns change in one tick, so the watcher runs once for the two.
  watch(search, list.restart)
  onGoodsGone((gone) => (list.items = list.items.filter(({ id }) => id !== gone)))

  return {
    list,
    search: readonly(search),
    /** What the list can be narrowed to; an ordinary category offers nothing. */
    subCategories: computed(() => (search_type && catList.value.length > 2 ? catList.value : [])),
    narrowTo(id: number) {
      search.sub_cate = id
    },
    sortBy({ sort, oneWay }: SortTab, isDesc: number) {
      // A one-way tab sorts with is_desc 1, whatever the caller passes.
      Object.assign(search, { sort, is_desc: oneWay ? 1 : isDesc })
    },
  }
}
