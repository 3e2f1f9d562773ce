import { requestBody } from '@/core/client/requests'
import { countComments } from '@/core/content/comments/countComments'
import { openDiaryEntry } from '@/core/content/diaries/openDiaryEntry'
import { newThreadType } from '@/core/content/enums'
import { goArticleDetail, openAnswer, openQuestion, openThread } from '@/core/content/threads/openThread'
import { commitTemporaryConfig } from '@/core/session/temporaryConfig'
import type { FeedItem } from '@/features/feed'
import { push } from '@/kit/pages'
import type { UserReply } from './commands'

/** Opens what a card stands for; `index` is its place in the list. */
export function openCard(item: FeedItem, index: number) {
  const { id, type, askId, tag_dist, comments, likes } = item
  // The answer's page keeps the counts of this very card up to date.
  if (id.startsWith('s')) commitTemporaryConfig('currSelectAnswers', item)
  if (id.startsWith('q')) openQuestion(id, { index })
  else if (id.startsWith('s')) openAnswer(id, askId, { index, isOther: 1 })
  else openThread({ threadId: id, type }, { category: tag_dist?.[0] ?? 0, index, comments, likes })
}

export const isUnderAnswer = ({ original_id }: UserReply) => original_id.startsWith('q')

/** Opens a reply among the others under its comment or answer, which that page loads itself. */
export function goCommentDetail(reply: UserReply) {
  const { original_id, comment_id, replyId, to_reply_id } = reply
  const place = { source: 'notice', id: replyId, refpleyId: to_reply_id }
  const comment = { category: 0, threadId: original_id, pageType: 0, commentId: comment_id }
  if (isUnderAnswer(reply)) openAnswer(comment_id, original_id, { ...place, isOther: 1 })
  else void push('/community/comment-detail/comment-detail', { ...comment, ...place, isComment: 1 })
}

/** Opens the content that a reply belongs to. */
export async function gotoArticleDetail(reply: UserReply) {
  if (isUnderAnswer(reply)) openQuestion(reply.original_id)
  else if (reply.original_id.startsWith('d')) await openDiaryEntry(reply.original_id)
  else await openThreadOf(reply)
}

async function openThreadOf({ original_id: id, commentId }: UserReply) {
  const thread = await requestBody('viewThread', { threadId: id })
  if (!thread) return
  const place = { source: 'notice', comments: await countComments(id), commendId: commentId }
  if (thread.type === newThreadType.VIDEO) await push('/community/video/video-details', { id, ...place })
  else goArticleDetail(id, { ...place, type: 1, isComment: 1 })
}
