import { threadItemType } from '../../src/core/content/enums.ts'
import type { User } from '../account/users.ts'
import { liveBooks } from '../answers/diaries/books.ts'
import { appById } from '../courses/apps.ts'
import { threadsFor } from '../reading/threads.ts'

/** The threads that link a goods */
export const reviewsOf = (goodsId: string, viewer: User) =>
  threadsFor(viewer).filter(({ settings }) =>
    settings?.items?.some(({ type, item_id }) => type === threadItemType.goods && item_id === goodsId),
  )

/** A diary book links the goods of its app, as long as it has entries. */
export const booksOf = (goodsId: string, viewer: User) =>
  liveBooks()
    .filter(({ app_id }) => appById(app_id)?.goods.includes(goodsId))
    .map((book) => ({ ...book, entries: threadsFor(viewer).filter(({ more }) => more?.diarybook_id === book.id) }))
    .filter(({ entries }) => entries.length)

export const hasReviews = (goodsId: string, viewer: User) =>
  reviewsOf(goodsId, viewer).length + booksOf(goodsId, viewer).length > 0
