import type { ValueOf } from '@/core/base/enumeration'
import type { CommentInfo } from '@/core/content/comments/records'
import type { CommentType } from '@/core/content/enums'
import { commitTemporaryConfig } from '@/core/session/temporaryConfig'
import { push } from '@/kit/pages'

/** Not used yet. Opens the page of a comment, which keeps the counts of this very record up to date. */
export function onShowCommentDetail(comment: CommentInfo, commentType: ValueOf<typeof CommentType>, threadId: string) {
  commitTemporaryConfig('viewCommentDetail', comment)
  void push('/community/comment-detail/comment-detail', { category: 0, threadId, commentType })
}
