import { request_school_news, schoolInfoType } from '@/core/content/schoolNews'
import { usePagedList } from '@/core/use/usePagedList'
import { MISSING, useRecord } from '@/core/use/useRecord'
import { toFeedItem } from '../cards/feedItem'
import { getSchoolTagById, isLoaded, refreshFollowedSchoolTag } from '../feedMgr'

export const FULL_PAGE = 10

/** The tag, which knows whether the user follows it. */
export async function loadSchoolTag(id: number) {
  await refreshFollowedSchoolTag()
  if (isLoaded()) return (await getSchoolTagById(id)) ?? MISSING
}

/** The first page of a school's news. One that is half full gets the next one added. */
export async function requestNews(schoolId: string) {
  const first = await request_school_news(schoolId, '', schoolInfoType.news)
  if (!first) return
  const { anchor, threads_list: entries } = first
  const isHalfFull = entries.length >= FULL_PAGE / 2 && entries.length < FULL_PAGE
  const second = isHalfFull ? await request_school_news(schoolId, anchor, schoolInfoType.news) : undefined
  return [...entries, ...(second?.threads_list ?? [])].map(toFeedItem)
}

/** What is written about a school. News that failed to load are asked for again with the next page of discussions. */
export function useSchoolThreads(schoolId: string) {
  const news = useRecord(() => requestNews(schoolId))
  const discussions = usePagedList({
    async load(anchor) {
      if (news.state === 'failed') void news.refresh()
      const page = await request_school_news(schoolId, anchor, schoolInfoType.discussion)
      return page && { items: page.threads_list.map(toFeedItem), anchor: page.anchor }
    },
  })
  return { news, discussions }
}
