/*
 * Lists the threads that review one goods, puts a review that was just published on top, and opens
 * a review from the list. The first load starts with the composable, and showPostReviewAtFirst
 * waits for it, so that the arriving page can't replace the rearranged items.
 */
import { requestBody } from '@/core/client/requests'
import { eFollowArticleType } from '@/core/content/enums'
import { goArticleDetail } from '@/core/content/threads/openThread'
import { commitTemporaryConfig, take } from '@/core/session/temporaryConfig'
import { type ListPage, usePagedList } from '@/core/use/lists/usePagedList'
import { type FeedItem, toFeedItem } from '@/features/feed'
import { ePageFromType } from '../enums'

const PAGE_SIZE = 10
const REVIEW_PARTITION = 40

/** The threads that review a goods */
export function useGoodsReviews(goodsId: string) {
  const list = usePagedList<FeedItem>({ load, idOf: ({ id }) => id, forEverybody: true, auto: false })
  const firstLoad = list.refresh()

  async function load(anchor: string): Promise<ListPage<FeedItem> | undefined> {
    const query = { item_id: goodsId, anchor: anchor || '0', page_size: PAGE_SIZE }
    const page = await requestBody('getShopReviewList', query)
    if (!page) return
    // Ten threads leave the list open and nine end it, whatever anchor came with them.
    return { items: page.list.map(toFeedItem), anchor: page.anchor, ended: page.list.length < PAGE_SIZE }
  }

  /** Puts the review that the user has just published on top, if it is of this goods, and answers whether it did. */
  async function showPostReviewAtFirst() {
    // Taking the entry empties it, so a review is considered once, and one of another goods is
    // dropped as well.
    const posted = take('cachePostReview')
    if (!posted || (posted.item_id && posted.item_id !== goodsId)) return false
    await firstLoad
    const listed = list.items.find(({ id }) => id === posted.threadId)
    const review = listed ?? toFeedItem({ ...posted, source_type: eFollowArticleType.defaultType }, 0)
    // The old place is filtered out, so the id stands once: t1, t2 with t2 posted become t2, t1.
    list.items = [review, ...list.items.filter(({ id }) => id !== review.id)]
    return true
  }

  return { list, showPostReviewAtFirst }
}

export function openReview({ id, comments, likes }: FeedItem, index: number, goodId: string) {
  commitTemporaryConfig('isNoNeedRefreshShopDetail', true)
  const origin = { from: 'shop', goodId, formType: ePageFromType.goodsDetail }
  goArticleDetail(id, { category: REVIEW_PARTITION, index, comments, likes, ...origin })
}
