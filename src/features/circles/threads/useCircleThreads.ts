import type { ThreadInfo } from '@/core/content/records'
import { viewViewList } from '@/core/content/threads/clientThread'
import { usePagedList } from '@/core/use/lists/usePagedList'

/** The threads of a circle in one order, a value of eThreadSortType. Nothing loads before the first refresh(). */
export function useCircleThreads(circleId: string, sortType: number) {
  return usePagedList<ThreadInfo>({
    forEverybody: true,
    auto: false,
    idOf: ({ threadId }) => threadId,
    async load(_, number) {
      const page = await viewViewList(circleId, number === 1 ? '' : String(number - 1), sortType)
      return page && { items: page.info_list, ended: page.is_finish === 1 || !page.info_list.length }
    },
  })
}
