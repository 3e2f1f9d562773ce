/*
 * Loads the fan notices page by page and counts the new ones among the rows loaded so far.
 */
import { computed } from 'vue'
import { requestBody } from '@/core/client/requests'
import { getMyRelations } from '@/core/content/people/social'
import { useNoticeBox } from '../useNoticeBox'

export function useFans() {
  const { list, isNew } = useNoticeBox(
    (anchor) => {
      // Relations are requested only when there is no anchor, and the list does not wait for them.
      if (!anchor) void getMyRelations()
      return requestBody('getNotifyFocus', { anchor })
    },
    ({ focus_list }) => focus_list,
  )
  const newFans = computed(() => list.items.filter(({ timestamp }) => isNew(timestamp)).length)

  return { list, isNew, newFans }
}
