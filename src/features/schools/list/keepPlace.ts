import { nextTick, reactive, watch } from 'vue'
import { keepTyped } from '@/core/use/keepTyped'
import type { PagedList } from '@/core/use/lists/usePagedList'
import { onPageScroll, usePage } from '@/kit/pages'

/** After a reload of the tab the list is as long as it was, and the reader is where she was. */
export function keepPlace(list: PagedList<unknown>) {
  const page = usePage()
  const place = reactive({ top: 0, rows: 0 })
  const hasPlace = keepTyped('place', place)
  onPageScroll((top) => Object.assign(place, { top, rows: list.items.length }))
  if (hasPlace()) watch(() => list.items.length, returnThere, { once: true })

  async function returnThere() {
    const { top, rows } = place
    while (list.items.length < rows && list.state === 'more') await list.more()
    await nextTick()
    await page.scroller?.scrollTo(top, 0)
  }
}
