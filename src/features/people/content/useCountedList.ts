import { ref } from 'vue'
import { type ListPage, type PagedList, type PagedListOptions, usePagedList } from '@/core/use/lists/usePagedList'

export interface CountedPage<Item> extends ListPage<Item> {
  /** How many entries there are over all pages */
  total: number
}

export interface CountedList<Item> {
  list: PagedList<Item>
  /** Nothing until a page has come */
  readonly total: number | undefined
}

/**
 * A paged list whose server tells the total, which falls with the rows that leave. The screen asks for the first page, with
 * `list.refresh()`.
 */
export function useCountedList<Item extends { id: string }>(
  load: (anchor: string) => Promise<CountedPage<Item> | undefined>,
  isOver?: PagedListOptions<Item>['isOver'],
): CountedList<Item> {
  const total = ref<number>()
  const list: PagedList<Item> = usePagedList({
    auto: false,
    idOf: ({ id }) => id,
    isOver,
    async load(anchor) {
      const page = await load(anchor)
      // The empty page behind the last one may come without a total.
      if (page) total.value = !anchor || page.items.length ? page.total : shownTotal()
      return page
    },
  })

  const shownTotal = () => total.value && total.value - list.left.length

  return {
    list,
    get total() {
      return shownTotal()
    },
  }
}
