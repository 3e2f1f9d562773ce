import type { CommentInfo } from '@/core/content/comments/records'

declare module '@/core/session/temporaryConfig' {
  interface TemporaryValues {
    /** For the comment page, which keeps the counts of this very record up to date */
    viewCommentDetail: CommentInfo
    /** The comment is gone; `index` is its place in the list that opened it. With `isShowTip` it was gone before. */
    deletComment: { isRefresh: boolean; index: number; isShowTip?: boolean }
  }
}
