/*
 * Searches circles by a word, page by page, and keeps the recommended ones beside the list. When
 * the user changes, the circles of the new user are asked for and marked, without a new search.
 */
import { ref } from 'vue'
import { requestBody } from '@/core/client/requests'
import { takeMarks } from '@/core/content/people/marks'
import { onAnotherUser } from '@/core/session/currentUser'
import { usePagedList } from '@/core/use/lists/usePagedList'
import type { FoundCircle } from '../commands'
import { endsByText, PAGE_SIZE } from './requestFound'

export function useFoundCircles(search_key: string) {
  const recommendList = ref<FoundCircle[]>([])
  const list = usePagedList({
    forEverybody: true,
    auto: false,
    async load(anchor) {
      const body = await requestBody('cmdSearchCircle', { search_key, anchor, limit: PAGE_SIZE })
      if (!body) return
      // A later page has an anchor and brings no recommendations; without this check it would
      // empty them.
      if (!anchor) recommendList.value = body.recommend_list ?? []
      const items = body.circle_list
      // A page that isn't full ends the list whatever its anchor: 9 circles with the anchor '2'
      // are the last.
      return { items, anchor: body.anchor, ended: endsByText(items, body.anchor, PAGE_SIZE) }
    },
  })

  onAnotherUser(async () => {
    const mine = await requestBody('cmdQueryMyCircle', {})
    // Without an answer the marks stay as they are.
    if (mine)
      takeMarks(
        'circle',
        mine.circle_list.map(({ circle_id }) => circle_id),
      )
  })

  return { list, recommendList }
}
