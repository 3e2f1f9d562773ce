import type { AuthorInfo, Thumbnail } from '@/core/content/records'

/** A thread, a feed article or an entry of a diary book */
export interface ArticleDetail {
  title: string
  /** Content blocks as JSON */
  contentHtml: string
  /** Unix seconds. Some replies call it `source_time`. */
  timestamp: number
  source_time?: number
  source?: string
  /** The partition */
  category: number | string
  /** One of newThreadType */
  type: number
  author_info: AuthorInfo
  like_count: number
  collect_count: number
  comment_count: number
  /** 1 when the user has done so */
  is_like: number
  is_collect: number
  is_focus: number
  /** Marked as recommended, and so not to be edited any more */
  recommend: number
  thumbnails?: Thumbnail[]
  thread_list?: LinkedThread[]
  /** The goods and education apps that the thread is about; `type` is one of threadItemType */
  items?: { type: number; item_id: string; item_title: string }[]
  /** The author's rating of the app, from 0 to 10 */
  star?: number | string
  /** What the author paid for the app, in fen */
  cost?: number
  /** Only of a diary entry */
  book?: DiaryBook
  /** Only of a diary entry: the name of its circle */
  circle?: string
}

/** What to read next */
export interface LinkedThread {
  threadId: string
  title: string
  type?: number
}

export interface DiaryBook {
  id: string
  title: string
  author_info: AuthorInfo
  app_id: string
  app_info: { name: string; grade_final: number }
  cost: number
  star: number
}

interface QuotedFloor {
  floor: number
  author_info: Pick<AuthorInfo, 'uid' | 'name'>
  /** Content blocks as JSON, '' when nothing is quoted */
  content: string
  is_block: number
  is_deleted: number
}

/** A reply under an article */
export interface FloorReply {
  commentId: string
  /** From 1, in the order in which they were written */
  floor: number
  author_info: AuthorInfo
  /** Content blocks as JSON */
  contentHtml: string
  timestamp: number
  likes: number
  is_like: number
  /** 1 when the user has blocked the author */
  is_block: number
  is_deleted: number
  rel: QuotedFloor
  /** The page of the list that brought it */
  page: number
}
