import { ref } from 'vue'
import { eEventType, useEvent } from '@/core/base/customEvent'
import { type ListPage, type PagedList, usePagedList } from '@/core/use/lists/usePagedList'

export interface CountedPage<Item> extends ListPage<Item> {
  /** How many entries there are over all pages */
  total: number
}

export interface CountedList<Item> {
  list: PagedList<Item>
  /** Nothing until a page has come */
  readonly total: number | undefined
  /** Takes an entry out of the rows and of the total. Answers whether it was there; if not, nothing changes. */
  remove(id: string): boolean
}

/** A paged list whose server tells the total. The screen asks for the first page, with `list.refresh()`. */
export function useCountedList<Item extends { id: string }>(
  load: (anchor: string) => Promise<CountedPage<Item> | undefined>,
): CountedList<Item> {
  const total = ref<number>()
  const list = usePagedList<Item>({
    auto: false,
    async load(anchor) {
      const page = await load(anchor)
      // The empty page behind the last one may come without a total.
      if (page && (!anchor || page.items.length)) total.value = page.total
      return page
    },
  })

  function remove(id: string) {
    const rest = list.items.filter((item) => item.id !== id)
    if (rest.length === list.items.length) return false
    list.items = rest
    total.value &&= total.value - 1
    return true
  }

  /** Reads one row anew, so that the others stay and the reader keeps the place. */
  async function reread(id: string) {
    let anchor = ''
    for (let passed = 0; passed <= list.items.findIndex((item) => item.id === id); ) {
      const page = await load(anchor)
      if (!page?.items.length) return
      const fresh = page.items.find((item) => item.id === id)
      if (fresh) {
        list.items = list.items.map((item) => (item.id === id ? fresh : item))
        return
      }
      passed += page.items.length
      anchor = String(page.anchor ?? '')
    }
  }
  useEvent(eEventType.CONTENT_EDITED, reread)

  return {
    list,
    get total() {
      return total.value
    },
    remove,
  }
}
