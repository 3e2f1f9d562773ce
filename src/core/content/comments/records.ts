import type { AuthorInfo, Thumbnail } from '../records'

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
}

/** A comment on a thread or a feed article */
export interface CommentInfo {
  commentId: string
  author_info: AuthorInfo
  contentHtml: string
  thumbnails: Thumbnail[]
  /** Unix seconds */
  timestamp: number
  likes: number
  replies: number
}

/** A reply under a comment or a review */
export interface ReplyInfo {
  replyId: string
  /** The reply that it answers; '' when it answers what it stands under */
  to_reply_id: string
  author_info: AuthorInfo
  /** Plain text */
  contentHtml: string
  /** Unix seconds */
  timestamp: number
  likes: number
}
