/*
 * Describes each kind of collected entry by its label, how a page of it is loaded and how one
 * entry is opened. The loaders bring differently named reply fields into one shape of items,
 * anchor and total, so the tabs can page and count them alike. The order of the array at the end
 * is the order of the tabs.
 */
import { requestBody } from '@/core/client/requests'
import { countComments } from '@/core/content/comments/countComments'
import { newThreadType } from '@/core/content/enums'
import { goArticleDetail, openAnswer } from '@/core/content/threads/openThread'
import { type FeedItem, toFeedItem } from '@/features/feed'
import { push } from '@/kit/pages'
import type { CountedPage } from '../content/useCountedList'
import type { CollectedEntry, CollectionPage } from './commands'

export type CollectionItem = FeedItem & Pick<CollectedEntry, 'tag_content'>

export interface CollectionKind {
  label: string
  load(anchor: string): Promise<CountedPage<CollectionItem> | undefined>
  /** `index` is the item's place in its tab. */
  open(item: CollectionItem, index: number): Promise<unknown>
}

/**
 * Here place starts at 0 on each page, unlike the index given to open. tag_content is added by
 * hand because the diary books need it for their address.
 */
const packList = (entries: CollectedEntry[], { anchor, total_count }: CollectionPage) => ({
  items: entries.map((entry, place) => ({ ...toFeedItem(entry, place), tag_content: entry.tag_content })),
  anchor,
  total: total_count,
})

async function getMyFavInfo(anchor: string, type_list: number[]) {
  const body = await requestBody('myFavInfo', { anchor, author_id: '', type_list })
  // A failed request gives undefined, not an empty page, so it can't be mistaken for a kind
  // without entries.
  return body && packList(body.info_list, body)
}

const threads: CollectionKind = {
  label: '主题贴',
  load: (anchor) => getMyFavInfo(anchor, [newThreadType.DEFAULT, newThreadType.FEED]),
  open: async ({ id }) => goArticleDetail(id, { category: 0, comments: await countComments(id) }),
}

const videos: CollectionKind = {
  label: '视频贴',
  load: (anchor) => getMyFavInfo(anchor, [newThreadType.VIDEO]),
  open: ({ id }) => push('/community/video/video-details', { id }),
}

const answers: CollectionKind = {
  label: '回答',
  async load(anchor) {
    const body = await requestBody('myFavAnswer', { anchor })
    return body && packList(body.list, body)
  },
  open: async ({ id, askId }) => openAnswer(id, askId, { isBack: 0, isOther: 1 }),
}

const diaryBooks: CollectionKind = {
  label: '日记本',
  async load(anchor) {
    const body = await requestBody('myFavDiaryBook', { anchor, author_id: '' })
    return body && packList(body.diary_book_list, body)
  },
  // The default [] matters: without it a book that has no tags would send the text "undefined"
  // where "[]" is expected. Title and tags are encoded because they may hold characters such as &
  // that would split the address.
  open: ({ id, title, tag_dist, tag_content = [] }, index) =>
    push('/community/diary-detail/diary-detail', {
      book_id: id,
      book_title: encodeURIComponent(title),
      index,
      categoryId: tag_dist?.[0],
      tagContent: encodeURIComponent(JSON.stringify(tag_content)),
    }),
}

/** In the order of their tabs */
export const collectionKinds = [threads, videos, answers, diaryBooks]
