import { request_school_news, requestNews, schoolInfoType } from '@/core/content/threads/schoolNews'
import { usePagedList } from '@/core/use/lists/usePagedList'
import { MISSING, useRecord } from '@/core/use/useRecord'
import { toFeedItem } from '../cards/feedItem'
import { getSchoolTagById, isLoaded, refreshFollowedSchoolTag } from '../feedMgr'
import type { FeedItem } from '../records'

/** The tag, which knows whether the user follows it. */
export async function loadSchoolTag(id: number) {
  const tag = await getSchoolTagById(id)
  if (!isLoaded()) return
  void refreshFollowedSchoolTag()
  return tag ?? MISSING
}

/** What is written about a school. News that failed to load are asked for again with the next page of discussions. */
export function useSchoolThreads(schoolId: string) {
  const news = useRecord(async () => (await requestNews(schoolId))?.map(toFeedItem))
  const discussions = usePagedList({
    forEverybody: true,
    idOf: ({ id }: FeedItem) => id,
    async load(anchor) {
      if (news.state === 'failed') void news.refresh()
      const page = await request_school_news(schoolId, anchor, schoolInfoType.discussion)
      return page && { items: page.threads_list.map(toFeedItem), anchor: page.anchor }
    },
  })
  return { news, discussions }
}
