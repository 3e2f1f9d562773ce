/*
 * Keeps the picks and the sort of the app list and reloads the list from its first page when
 * either changes. The page's subject classes load separately, so their failure doesn't hold up the
 * apps.
 */
import { shallowRef, watch } from 'vue'
import { requestBody } from '@/core/client/requests'
import { usePagedList } from '@/core/use/lists/usePagedList'
import { useRecord } from '@/core/use/useRecord'
import { onShow } from '@/kit/pages'
import type { NamedRow } from '../records'
import { getSubjectClassList } from '../subjectClient'
import { trimmedTags } from '../trimmedTags'
import { appFilterOf, type ScreenCondition } from './picks'

const PAGE_SIZE = 10
const HIGHEST_FIRST = -1

export const DEFAULT_SORT: NamedRow = { id: 'thread_count', name: '默认排序' }

export const SORTS = [
  DEFAULT_SORT,
  { id: 'hot_score', name: '讨论度优先' },
  { id: 'download_score', name: '下载量优先' },
  { id: 'final_star', name: '评分优先' },
]

/** The user's picks and sort, and the apps that follow from them */
export function useSelection() {
  // Shallow, so only a new array triggers the watcher below; changing the array in place would
  // leave the old apps standing.
  const picks = shallowRef<ScreenCondition[]>([])
  const sort = shallowRef(DEFAULT_SORT)

  const classes = useRecord(getSubjectClassList)
  onShow(() => {
    if (classes.state === 'failed') void classes.refresh()
  })

  const apps = usePagedList({
    forEverybody: true,
    // Reads picks and sort at call time, so later pages match the first only because every change
    // restarts the list.
    async load(anchor) {
      const order = { sort_key: sort.value.id, sort_value: HIGHEST_FIRST } as const
      const body = await requestBody('appFilter', { ...appFilterOf(picks.value), ...order, anchor, limit: PAGE_SIZE })
      return body && { items: body.list.map((app) => ({ ...app, tags: trimmedTags(app.tags) })), anchor: body.anchor }
    },
  })
  watch([picks, sort], apps.restart)

  return { classes, picks, sort, apps }
}
