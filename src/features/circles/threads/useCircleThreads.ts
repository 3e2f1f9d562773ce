import type { ThreadInfo } from '@/core/content/records'
import { viewViewList } from '@/core/content/threads/clientThread'
import { usePagedList } from '@/core/use/usePagedList'

export interface ThreadRow {
  /** A thread may come again on a later page, so its id doesn't tell the rows apart. */
  key: string
  entry: ThreadInfo
}

/** The threads of a circle in one order, a value of eThreadSortType. Nothing loads before the first refresh(). */
export function useCircleThreads(circleId: string, sortType: number) {
  return usePagedList<ThreadRow>({
    auto: false,
    async load(_, number) {
      const page = await viewViewList(circleId, number === 1 ? '' : String(number - 1), sortType)
      if (!page) return
      const items = page.info_list.map((entry, place) => ({ key: `${number}-${place}`, entry }))
      return { items, ended: page.is_finish === 1 || !items.length }
    },
  })
}
