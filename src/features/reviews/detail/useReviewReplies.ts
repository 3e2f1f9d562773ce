import { reactive, ref } from 'vue'
import { useReplyBox } from '@/components/replies/useReplyBox'
import { requestBody, submitOrFail } from '@/core/client/requests'
import type { ReplyInfo } from '@/core/content/comments/records'
import { withLike } from '@/core/content/people/likes'
import { type ListPage, usePagedList } from '@/core/use/lists/usePagedList'

/** The replies under a review, and the one that the user writes. */
export function useReviewReplies(reviewId: string, likeList: () => Promise<string[]>, onSent: () => void) {
  const list = usePagedList({ load, forEverybody: true, auto: false })
  const replyCount = ref<number>()
  /** The replies that others answer, by id */
  const answered = reactive(new Map<string, ReplyInfo>())

  async function load(anchor: string, _: number, held: ReplyInfo[]): Promise<ListPage<ReplyInfo> | undefined> {
    const page = await requestBody('cmdViewCommentReply', { commentId: reviewId, anchor })
    if (!page) return
    const liked = await likeList()
    replyCount.value = page.reply_count
    for (const reply of page.to_reply_list) answered.set(reply.replyId, reply)
    // A reply that somebody sent meanwhile pushes one of the page before into this one.
    const items = page.reply_list.filter((reply) => !held.some(({ replyId }) => replyId === reply.replyId))
    const ended = !items.length || ['', '0'].includes(page.anchor) || held.length + items.length >= page.reply_count
    return { items: items.map((reply) => withLike(reply, liked)), anchor: page.anchor, ended }
  }

  const box = useReplyBox(
    (contentHtml, reply?: ReplyInfo) =>
      submitOrFail('cmdReplyReviews', { app_reviews_id: reviewId, contentHtml, ref_id: reply?.replyId ?? '' }),
    async () => {
      await list.refresh()
      onSent()
    },
    list.refresh,
  )

  /** Without a reply it is for the review itself, even with a text that was begun for somebody else. */
  function onReply(reply?: ReplyInfo) {
    box.onReply(reply)
    box.target.value = reply
  }

  return { ...box, onReply, list, replyCount, answered }
}
