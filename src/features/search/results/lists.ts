/*
 * Loads the found apps, content, videos and users as paged lists. Each `load` asks for the page at
 * an anchor and judges by its rows and the new anchor whether the list has ended; without a body
 * it returns undefined, which counts as a failure. Videos and other content become cards of the
 * feed, while apps and users stay as the server sends them.
 */
import { ref } from 'vue'
import { requestBody } from '@/core/client/requests'
import { newThreadType } from '@/core/content/enums'
import { getMyRelations } from '@/core/content/people/social'
import { onAnotherUser } from '@/core/session/currentUser'
import { sensitiveWords } from '@/core/tables/texts'
import { usePagedList } from '@/core/use/lists/usePagedList'
import { type AppListItem, NO_RESTRICTION, subjectClient } from '@/features/courses'
import { type FeedItem, toFeedItem } from '@/features/feed'
import type { ProductListItem } from '@/features/mall'
import type { Followable } from '@/features/people'
import { toast } from '@/kit/overlays'
import type { FoundContent, FoundVideo } from '../commands'
import { eContentType } from '../enums'
import { endsByNumber, endsByText, PAGE_SIZE, requestFound } from './requestFound'

export function useFoundApps(keyword: string, search_type: number) {
  /** The courses that the found apps sell */
  const appShopList = ref<ProductListItem[]>([])
  const list = usePagedList<AppListItem>({
    forEverybody: true,
    auto: false,
    async load(anchor) {
      const body = await subjectClient.filterApp({ ...NO_RESTRICTION, keyword, search_type, anchor })
      if (!body) return void toast({ title: await sensitiveWords(), icon: 'none' })
      // A first page replaces the courses of the search before, and a later page adds its own.
      appShopList.value = [...(anchor ? appShopList.value : []), ...body.item_list]
      return { items: body.list, anchor: body.anchor, ended: endsByNumber(body.list, body.anchor) }
    },
  })
  return { list, appShopList }
}

/**
 * `type` must come from newThreadType: the 5 that marks a video in `content_type` opens a question
 * when it stands in `type`.
 */
const videoCard = (video: FoundVideo, position: number) =>
  toFeedItem({ ...video, threadId: video.id, type: newThreadType.VIDEO, thumbnails: [] }, position)

const contentCard = (entry: FoundContent, position: number) =>
  entry.content_type === eContentType.video ? videoCard(entry, position) : toFeedItem(entry, position)

export const useFoundContent = (search_key: string, circle?: string) =>
  usePagedList({
    forEverybody: true,
    auto: false,
    // A card goes by its thread's id, so a thread deleted on its own page can be taken out here.
    idOf: ({ id }: FeedItem) => id,
    async load(anchor) {
      // Without a circle, or with an empty id, the field is left out of the request.
      const body = await requestBody('cmdSearchContentList', { search_key, anchor, ...(circle && { circle }) })
      const items = body?.content_list?.map(contentCard) ?? []
      // A reply without `content_list` counts as an empty page and ends the list, as do fewer than
      // 10 rows.
      return body && { items, anchor: body.anchor, ended: endsByText(items, body.anchor, PAGE_SIZE) }
    },
  })

export const useFoundVideos = (search_key: string) =>
  usePagedList({
    forEverybody: true,
    auto: false,
    idOf: ({ id }: FeedItem) => id,
    async load(anchor) {
      const body = await requestFound('cmdSearchVideoThreadList', { search_key, anchor })
      const items = body?.thread_list.map(videoCard) ?? []
      // A short page doesn't end this list: 3 videos with the anchor '5' lead to another request,
      // and no videos end it.
      return body && { items, anchor: body.anchor, ended: endsByText(items, body.anchor) }
    },
  })

export function useFoundUsers(search_key: string) {
  const list = usePagedList<Followable>({
    forEverybody: true,
    auto: false,
    async load(anchor) {
      // Only on the first page is a refusal put down to the word; later pages come after the word
      // has been accepted.
      const body = await (anchor ? requestBody : requestFound)('searchUser', { search_key, anchor })
      if (!body) return
      // The relations are awaited before the rows are handed over, so that users appear with the
      // right follow marks. An empty page needs none.
      if (body.user_list.length) await getMyRelations()
      return { items: body.user_list, anchor: body.anchor, ended: endsByText(body.user_list, body.anchor) }
    },
  })
  // Another user gets the same found users but follows different ones, so just the relations are
  // loaded again.
  onAnotherUser(getMyRelations)
  return list
}
