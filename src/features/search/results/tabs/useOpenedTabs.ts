import { nextTick, type Ref, reactive, watch } from 'vue'
import { scrollTo, scrollTop } from '@/kit/pages'
import type { SearchTab } from '../../enums'

/** Keeps the scroll position of each tab, and answers the tabs that have been opened. */
export function useOpenedTabs(tab: Ref<SearchTab>) {
  const opened = reactive(new Set([tab.value]))
  const scrollY = new Map<SearchTab, number>()

  watch(tab, async (next, left) => {
    scrollY.set(left, scrollTop())
    opened.add(next)
    await nextTick()
    void scrollTo(scrollY.get(next) ?? 0, 0)
  })

  return opened
}
