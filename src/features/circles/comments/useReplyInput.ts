/*
 * Binds the shared reply box to one comment. A sent text becomes a reply under that comment, and
 * the id that comes back goes to `onPosted` with the reply it answers.
 */
import { computed } from 'vue'
import { useReplyBox } from '@/components/replies/useReplyBox'
import type { CommentInfo } from '@/core/content/comments/records'
import type { CommentReplyInfo } from './commands'
import type { CommentQuery } from './commentKind'
import { postPublishReply } from './commentReplyClient'

type OnPosted = (replyId: string, answered?: CommentReplyInfo) => Promise<void>

/** What the user writes to the comment or to one of its replies */
export function useReplyInput(
  { category, threadId = '' }: CommentQuery,
  comment: () => CommentInfo,
  onPosted: OnPosted,
  reload: () => unknown,
) {
  function post(contentHtml: string, answered?: CommentReplyInfo) {
    // A category that is missing or no number goes out as 0, since NaN falls through to it.
    const place = { category: Number(category) || 0, threadId, commentId: comment().commentId }
    return postPublishReply({ ...place, contentHtml, ref_id: answered?.replyId ?? '' })
  }

  const { target, ...box } = useReplyBox(post, ({ replyId }, answered) => onPosted(replyId, answered), reload)
  // Without a target, the name is that of the comment's author.
  return { ...box, replyUserName: computed(() => (target.value ?? comment()).author_info.name) }
}
