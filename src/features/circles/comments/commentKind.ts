/*
 * Maps the query of the comment page to the names and numbers under which likes, menus and
 * statistics know the comment. Feeds or thread is decided first, and a diary then changes the
 * likes alone.
 */
import { articleClass, CommentType, ePageArticleType } from '@/core/content/enums'
import type { QueryOf } from '@/kit/pages'

export type CommentQuery = QueryOf<'/community/comment-detail/comment-detail'>

const THREAD = {
  route: 'ThreadComment',
  likes: { comment: articleClass.threadComment, reply: articleClass.commentReply },
  menus: { comment: ePageArticleType.ThreadComment, reply: ePageArticleType.ThreadCommentReply },
}

const FEEDS = {
  route: 'FeedsComment',
  likes: { comment: articleClass.infoComment, reply: articleClass.infoCommentReply },
  menus: { comment: ePageArticleType.FeedsComment, reply: ePageArticleType.FeedsCommentReply },
}

const DIARY_LIKES = { comment: articleClass.diaryComment, reply: articleClass.diaryCommentReply }

/** What likes, reports and statistics call the comment and its replies. Without a `commentType` the article tells. */
export function commentKind({ commentType, from, threadId = '' }: CommentQuery) {
  // `commentType` is text, so '0' is truthy and decides too: with '0' and the thread 'f1' the
  // comment counts as a thread comment.
  const isFeeds = commentType ? Number(commentType) === CommentType.Feeds : threadId.startsWith('f')
  const isDiary = from === 'diary' || (!commentType && threadId.startsWith('d'))
  const kind = isFeeds ? FEEDS : THREAD
  // Route and menus stay those of the kind found above, so a diary comment with type '1' is still
  // reported as 'FeedsComment'.
  return isDiary ? { ...kind, likes: DIARY_LIKES } : kind
}
