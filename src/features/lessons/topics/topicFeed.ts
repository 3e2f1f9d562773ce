import { ref } from 'vue'
import { requestBody } from '@/core/client/requests'
import { openQuestion, openThread } from '@/core/content/threads/openThread'
import { commitTemporaryConfig } from '@/core/session/temporaryConfig'
import { type ListPage, usePagedList } from '@/core/use/lists/usePagedList'
import { type FeedItem, toFeedItem } from '@/features/feed'
import { isListed, type ProductListItem } from '@/features/mall'
import type { FamFeedTab, FeedSubject } from './commands'

export type TopicEntry = { card: FeedItem } | { goods: ProductListItem }

export async function loadFeedTabs(subject: FeedSubject): Promise<FamFeedTab[] | undefined> {
  const body = await requestBody('getFamEduFeedsIdList', subject)
  return body && (body.content ?? [])
}

/** The list of one tab. */
export function useTopicFeed(subject: FeedSubject, tab: FamFeedTab, tagContent: number) {
  const isDistributor = ref(false)

  /** Review mode hides some goods, so a page with nothing to show is passed over. */
  async function load(anchor: string): Promise<ListPage<TopicEntry> | undefined> {
    const query = { ...subject, tag_content: tagContent, tag_id: tab.id, anchor }
    const body = await requestBody('getFamEduMessages', query)
    if (!body?.content_list) return
    isDistributor.value = Boolean(body.is_distributor)
    const items = body.content_list
      .filter((entry) => 'threadId' in entry || isListed(entry))
      .map((entry, place) =>
        'threadId' in entry ? { card: { ...toFeedItem(entry, place), source_type: -1 } } : { goods: entry },
      )
    const ended = !body.content_list.length
    return items.length || ended ? { items, anchor: body.anchor, ended } : load(body.anchor)
  }

  const list = usePagedList({
    forEverybody: true,
    load,
    idOf: (entry) => ('card' in entry ? entry.card : entry.goods).id,
  })

  return { list, isDistributor }
}

/** An answer opens on its question; `index` is the card's place in its tab. */
export function goArticleDetail(card: FeedItem, index: number) {
  const { id, type, askId, diarybook_id, tag_dist, comments, likes } = card
  // Who closed the publish chooser unused and reads on must come back to the same place.
  commitTemporaryConfig('isRefreshMess', false)
  if (id.startsWith('s') && askId) {
    commitTemporaryConfig('currSelectAnswers', card)
    return openQuestion(askId)
  }
  openThread({ threadId: id, type, diarybook_id }, { category: tag_dist?.[0], index, comments, likes })
}
