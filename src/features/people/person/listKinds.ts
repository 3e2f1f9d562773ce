/*
 * Describes the lists on a user's page: for each its name, sort options, count text and a `load`
 * that hides which command is asked. The loaders bring the different replies into one page shape
 * of items, anchor and total, with threads, answers and diary entries as feed cards and replies as
 * items of their own. `tabItemList` then groups the kinds into tabs. A reply without a body stays
 * undefined throughout, so that the caller can tell a failed load from an empty list.
 */
import { requestBody } from '@/core/client/requests'
import { newThreadType } from '@/core/content/enums'
import type { ThreadInfo } from '@/core/content/records'
import { getTextById } from '@/core/tables/dataMgr'
import type { TextId } from '@/core/tables/textIds'
import { type FeedItem, toFeedItem } from '@/features/feed'
import type { CountedPage } from '../content/useCountedList'
import type { UserListPage, UserListQuery, UserReply } from './commands'

/** The lists of a user's page; an address names the first one to show as `tabType`. */
export const eUserContentType = { threads: 0, answers: 1, replies: 2, questions: 3, videos: 4, diaryBooks: 5 } as const

export type UserReplyItem = UserReply & { id: string }
export type UserContentItem = FeedItem | UserReplyItem

/**
 * The two sorts of item are told apart by the presence of this field, so a feed card must not gain
 * a `replyId`.
 */
export const isReply = (item: UserContentItem): item is UserReplyItem => 'replyId' in item
export const isCard = (item: UserContentItem): item is FeedItem => !isReply(item)

export interface ListKind {
  /** One of eUserContentType */
  type: number
  name: string
  sortOptionList: { id: number; name: string }[]
  countText(count: string): Promise<string>
  /** `sort` is the id of the chosen option. */
  load(query: UserListQuery): Promise<CountedPage<UserContentItem> | undefined>
}

/**
 * Object keys arrive as strings, hence `Number`. Whole-number keys come out in rising order
 * however they are written, and gaps stay: 1, 2, 4, 5 gives four options with just those ids.
 */
const options = (names: Record<number, string>) => Object.entries(names).map(([id, name]) => ({ id: Number(id), name }))
const counted = (id: TextId) => (count: string) => getTextById(id, count)

/** `kind` is what the cards need to know of a list whose entries may not tell it. */
const packList = (body?: UserListPage<ThreadInfo>, kind?: Pick<ThreadInfo, 'type'>) =>
  body && {
    items: body.list.map((entry, place) => toFeedItem({ ...entry, ...kind }, place)),
    anchor: body.anchor,
    total: body.total_count,
  }

const threads: ListKind = {
  type: eUserContentType.threads,
  name: '帖子',
  sortOptionList: options({ 1: '最新发表', 2: '最早发表', 3: '回帖最多', 4: '赞数最多' }),
  countText: counted('homepage_threads_count'),
  // Threads and videos share one command. `type` stands after the spread, so nothing in the query
  // can replace it.
  load: async (query) => packList(await requestBody('cmdMyContentList', { ...query, type: 1 })),
}

const videos: ListKind = {
  type: eUserContentType.videos,
  name: '视频',
  sortOptionList: threads.sortOptionList,
  countText: counted('viedo_publication_count'),
  load: async (query) => packList(await requestBody('cmdMyContentList', { ...query, type: 2 })),
}

const questions: ListKind = {
  type: eUserContentType.questions,
  name: '提问',
  sortOptionList: options({ 1: '最新发表', 2: '最早发表', 3: '回答最多' }),
  countText: counted('post_ask_count'),
  load: async (query) => packList(await requestBody('cmdMyAskAnswerList', { ...query, type: 1 })),
}

/**
 * The ids are what the server is sent as `sort`, and they are not the same as in the other lists:
 * here 4 is by comments and 5 by likes, with no 3.
 */
const answers: ListKind = {
  type: eUserContentType.answers,
  name: '回答',
  sortOptionList: options({ 1: '最新发表', 2: '最早发表', 4: '评论最多', 5: '赞数最多' }),
  countText: counted('post_answer_count'),
  load: async (query) =>
    packList(await requestBody('cmdMyAskAnswerList', { ...query, type: 2 }), { type: newThreadType.answer }),
}

/**
 * Diary books are sorted by a field and a direction, not by an option id. This pair is also the
 * fallback for ids that are not in the table below, which is how option 1 gets its order.
 */
const NEWEST_BOOKS = { sort_type: 'ts', sort: 1 }
const BOOK_ORDERS: Partial<Record<number, typeof NEWEST_BOOKS>> = {
  2: { sort_type: 'ts', sort: 0 },
  3: { sort_type: 'comment', sort: 1 },
  4: { sort_type: 'like', sort: 1 },
}

const diaryBooks: ListKind = {
  type: eUserContentType.diaryBooks,
  name: '日记',
  sortOptionList: options({ 1: '最新发布', 2: '最早发布', 3: '回帖最多', 4: '赞最多' }),
  countText: async (count) => `${count}个日记本`,
  async load(query) {
    const order = BOOK_ORDERS[query.sort] ?? NEWEST_BOOKS
    // `order` must follow `query`, since both have a `sort`: the id of the option goes in and the
    // direction goes out. Option 2 is sent as `sort_type` 'ts' with `sort` 0, and option 3 as
    // 'comment' with 1.
    const body = await requestBody('getMyDiaryBook', { ...query, ...order, ts: [], recommend: -1, text: '' })
    // This reply calls its total `count`, so it is renamed to fit `packList`. The type is set on
    // every entry because the entries may lack it.
    return packList(body && { ...body, total_count: body.count }, { type: newThreadType.DIARY })
  },
}

const replies: ListKind = {
  type: eUserContentType.replies,
  name: '回复',
  sortOptionList: diaryBooks.sortOptionList,
  countText: counted('homepage_comments_count'),
  async load(query) {
    const body = await requestBody('cmdMyReplyList', query)
    if (!body) return
    // Replies have no `id` of their own; it is copied from `replyId` so that these items can be
    // identified in the same way as the cards.
    const items = body.list.map((reply) => ({ ...reply, id: reply.replyId }))
    return { items, anchor: body.anchor, total: body.total_count }
  },
}

/**
 * The order is the order of the tabs, and the first kind of a tab is its default. The tuple type
 * rules out a tab without a list.
 */
export const tabItemList: { name: string; kinds: [ListKind, ...ListKind[]] }[] = [
  { name: '主贴', kinds: [threads, videos] },
  { name: '问答', kinds: [questions, answers] },
  { name: '日记本', kinds: [diaryBooks] },
  { name: '回帖', kinds: [replies] },
]
