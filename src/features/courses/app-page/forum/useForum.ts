/*
 * Loads the threads of an app's forum page by page and decides when the list starts over: on
 * another filter, or on return from publishing. A login refreshes it instead.
 */
import { watch } from 'vue'
import { eEventType, useEvent } from '@/core/base/customEvent'
import { requestBody } from '@/core/client/requests'
import type { ThreadInfo } from '@/core/content/records'
import { take } from '@/core/session/temporaryConfig'
import { usePagedList } from '@/core/use/lists/usePagedList'
import { onShow } from '@/kit/pages'
import type { ForumFilter } from '../commands'

const PAGE_SIZE = 10

/** The threads of an app's circle. `onPublished` runs when the user comes back from publishing and the list starts over. */
export function useForum(app_id: string, filter: () => ForumFilter, onPublished: () => void) {
  const list = usePagedList({
    forEverybody: true,
    pageSize: PAGE_SIZE,
    idOf: ({ threadId }: ThreadInfo) => threadId,
    async load(anchor) {
      // The filter is read anew for each page, so a load always asks with the one that is current.
      const body = await requestBody('cmdQueryForumByAppId', { anchor, limit: PAGE_SIZE, app_id, ...filter() })
      return body && { items: body.list, anchor: body.anchor }
    },
  })

  // Vue compares the getter's results by identity, so a different filter object restarts the list
  // even if its fields are equal.
  watch(filter, list.restart)
  useEvent(eEventType.LOGIN_SUCCESS, () => void list.refresh())

  onShow(() => {
    // Without this flag, coming back to the page leaves the list as it is.
    if (!take('isCreateReview')) return
    void list.restart()
    onPublished()
  })

  return list
}
