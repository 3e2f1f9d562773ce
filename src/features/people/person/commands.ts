import type { ThreadInfo } from '@/core/content/records'

/** A reply that a user wrote under a comment or under an answer */
export interface UserReply {
  replyId: string
  /** The reply that it answers, or '' */
  to_reply_id: string
  /** The comment or the answer that it stands under. The server names it twice. */
  comment_id: string
  commentId: string
  /** The thread, diary entry or question of that comment or answer */
  original_id: string
  original_title: string
  /** 1 when the content, or the comment or answer on it, is gone */
  original_delete: number
  /** Plain text, or content blocks as JSON */
  content: string
  /** Unix seconds */
  ts: number
  likes: number
  /** How often it was answered */
  replies: number
}

export interface UserListQuery {
  uid: string
  anchor: string
  page_size: number
  sort: number
}

/** Here `sort` is the direction: 1 falling, 0 rising. */
export interface BookListQuery extends UserListQuery {
  sort_type: string
  /** Filters that the app leaves open: a span of time, the recommended ones, words of the title */
  ts: number[]
  recommend: number
  text: string
}

export interface UserListPage<Entry> {
  list: Entry[]
  anchor: string
  total_count: number
}

declare module '@/core/server/contract' {
  interface Commands {
    /** `type` 1 lists threads, 2 videos. */
    cmdMyContentList: Reading<UserListQuery & { type: number }, UserListPage<ThreadInfo>>
    /** `type` 1 lists questions, 2 answers. */
    cmdMyAskAnswerList: Reading<UserListQuery & { type: number }, UserListPage<ThreadInfo>>
    getMyDiaryBook: Reading<BookListQuery, { list: ThreadInfo[]; anchor: string; count: number }>
    cmdMyReplyList: Reading<UserListQuery, UserListPage<UserReply>>
  }
}
