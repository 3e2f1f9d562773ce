/*
 * Holds the state of one supplier's goods list: paging, order, category and search. Each change of
 * search, order or category sets what the first page asks for and restarts the list; later pages
 * rely on the anchor. A page that arrives also brings the supplier's name and the distributor
 * flag, and sets off the loading of the categories.
 */
import { ref, shallowRef } from 'vue'
import { requestBody } from '@/core/client/requests'
import { usePagedList } from '@/core/use/lists/usePagedList'
import { onGoodsGone } from '@/features/mall'
import type { CategoryFilter, SupplierCategory, SupplierListGoods } from './records'
import { type SortTab, useSupplierSort } from './useSupplierSort'

const PAGE_SIZE = 10
const ALL = { id: -1, name: '全部' }
const EVERYTHING = { big_cat: ALL.id, sub_cat: ALL.id, item_name: '' }

/** The goods of one supplier. A search looks in all categories; another order or category drops the search. */
export function useSupplierGoods(supplier_id: string) {
  const supplier_name = ref('')
  const isDistributor = ref(false)
  /** Empty where the supplier has no menu of categories */
  const categories = shallowRef<SupplierCategory[]>([])
  // A search doesn't touch this, so the next change of order can go back to the category.
  const category = shallowRef({ name: ALL.name, filter: { big_cat: ALL.id, sub_cat: ALL.id } })
  const sorting = useSupplierSort()
  // Read by `load` when there is no anchor yet, so it must be set before the list restarts.
  let firstPage = EVERYTHING

  const list = usePagedList<SupplierListGoods>({
    forEverybody: true,
    async load(anchor, _, before) {
      // With an anchor the filter goes back to the neutral values, since the anchor already
      // carries category and text. The order is sent with every page.
      const search = { ...sorting.order.value, ...(anchor ? EVERYTHING : firstPage) }
      const page = await requestBody('getShopItemTogetherList', {
        supplier_id,
        ...search,
        anchor,
        page_size: PAGE_SIZE,
      })
      if (!page) return
      supplier_name.value = page.supplier_name
      isDistributor.value = page.is_distributor === 1
      // Not awaited, so the goods show without waiting for the menu.
      void loadCategories()
      // Goods already listed keep their place and are dropped from the new page. The end is judged
      // by the unfiltered page: one that holds only repeats adds nothing, yet the list goes on.
      const shown = new Set(before.map(({ id }) => id))
      const items = page.list.filter(({ id }) => !shown.has(id))
      return { items, anchor: page.anchor, ended: !page.list.length || !page.anchor }
    },
  })

  onGoodsGone((gone) => (list.items = list.items.filter(({ id }) => id !== gone)))

  let hasAskedForCategories = false

  async function loadCategories() {
    if (hasAskedForCategories) return
    // Set before the request, so that a page arriving meanwhile doesn't ask a second time.
    hasAskedForCategories = true
    const body = await requestBody('shopSupplierCategory', { supplier_id })
    // The next page of goods brings another try.
    hasAskedForCategories = body !== undefined
    const found = body?.list ?? []
    // The first category decides for the whole menu: without children there, none is shown. The
    // entry for all has itself as its only child, so it too offers something on the second level.
    if (found[0]?.children?.length) categories.value = [{ ...ALL, children: [ALL] }, ...found]
  }

  // Whatever `search` leaves out falls back to all categories and no text, so nothing of the
  // previous first page lingers.
  function beginWith(search: Partial<typeof EVERYTHING>) {
    firstPage = { ...EVERYTHING, ...search }
    return list.restart()
  }

  return {
    list,
    supplier_name,
    isDistributor,
    categories,
    category,
    order: sorting.order,
    /** Holds from the next request on. */
    resetOrder: sorting.reset,
    search: (text: string) => beginWith({ item_name: text.trim() }),
    sortBy(tab: SortTab) {
      sorting.choose(tab)
      return beginWith(category.value.filter)
    },
    narrowTo(filter: CategoryFilter, name: string) {
      category.value = { name, filter }
      return beginWith(filter)
    },
  }
}
