import type { CommentInfo, ReplyInfo } from '@/core/content/comments/records'

/** A reply under a comment */
export interface CommentReplyInfo extends ReplyInfo {
  commentId: string
}

interface ReplyPage {
  reply_count: number
  reply_list: CommentReplyInfo[]
  /** The replies that those of the page answer */
  to_reply_list: CommentReplyInfo[]
  anchor: string
}

interface NewReply {
  category: number
  threadId: string
  commentId: string
  contentHtml: string
  /** The reply that it answers, or '' */
  ref_id: string
}

declare module '@/core/server/contract' {
  interface Commands {
    queryCommentById: Reading<{ id: string }, CommentInfo>
    commentReplyList: Reading<{ commentId: string; anchor: string }, ReplyPage>
    /** Those of the comments that still exist */
    viewSpecialComments: Reading<{ special_comments_list: string[] }, { comments_list: CommentInfo[] }>
    /** Those of the replies that still exist */
    viewSpecialCommentsReply: Reading<{ special_reply_list: string[] }, { reply_list: CommentReplyInfo[] }>
    queryReplyById: Reading<{ id: string }, CommentReplyInfo>
    commentThreadReply: Command<NewReply, { replyId: string }>
    DeleteMyReply: Command<{ id: string }, { reply_id: string }>
  }
}
