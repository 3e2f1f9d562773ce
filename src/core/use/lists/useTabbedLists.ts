import { reactive, ref } from 'vue'
import { onLoadTime } from '../loadTimes'
import { useListFromMiddle } from './useListFromMiddle'
import type { ListPage } from './usePagedList'

interface Tab {
  filter: number
  name: string
}

interface Options<Item> {
  /** As that of useListFromMiddle, for the list of one tab */
  load(filter: number, anchor: string, page: number): Promise<ListPage<Item> | undefined>
  pageSize: number
  /** As for any list: the level that the user needs. Another user finds the first tab open. */
  needs: number
}

/** A list for each tab. It loads when its tab is first opened, and again only while it has no rows. */
export function useTabbedLists<Item>(kinds: Tab[], { load, pageSize, needs }: Options<Item>) {
  const shown = ref(kinds[0]?.filter ?? 0)
  const opened = reactive(new Set<number>())

  const tabs = kinds.map((tab) => ({
    ...tab,
    ...useListFromMiddle<Item>({
      load: (anchor, page) => load(tab.filter, anchor, page),
      pageSize,
      auto: false,
      forEverybody: true, // start() begins them anew
    }),
  }))

  function open(filter: number) {
    const list = tabs.find((tab) => tab.filter === filter)?.list
    const hasNothing = !list?.items.length && list?.state !== 'loading'
    if (!opened.has(filter) || hasNothing) void list?.restart()
    opened.add(filter)
    shown.value = filter
  }

  function start() {
    opened.clear()
    open(kinds[0]!.filter)
  }
  const isShownFailed = () => tabs.some(({ filter, list }) => filter === shown.value && list.state === 'failed')
  onLoadTime(start, () => open(shown.value), { needs }, isShownFailed)

  return { tabs, shown, opened, open }
}

export type TabbedList<Item> = ReturnType<typeof useTabbedLists<Item>>['tabs'][number]
