import { reactive, ref } from 'vue'
import type { ReplyInfo } from '@/core/content/comments/records'
import { requestBody, submit } from '@/core/server/client'
import { oneAtATime } from '@/core/use/oneAtATime'
import { type ListPage, usePagedList } from '@/core/use/usePagedList'
import { checkUserAuthAndJump, USER_AUTH } from '@/core/user/userConfig'
import { toast } from '@/kit/overlays'

/** The replies under a review, and the one that the user writes. Its text stays until the server has taken it. */
export function useReviewReplies(reviewId: string, onSent: () => void) {
  const list = usePagedList({ load, auto: false })
  const replyCount = ref(0)
  /** The replies that others answer, by id */
  const answered = reactive(new Map<string, ReplyInfo>())

  async function load(anchor: string, number: number): Promise<ListPage<ReplyInfo> | undefined> {
    const page = await requestBody('cmdViewCommentReply', { commentId: reviewId, anchor })
    if (!page) return
    replyCount.value = page.reply_count
    for (const reply of page.to_reply_list) answered.set(reply.replyId, reply)
    // A reply that somebody sent meanwhile pushes one of the page before into this one.
    const held = number > 1 ? list.items : []
    const items = page.reply_list.filter((reply) => !held.some(({ replyId }) => replyId === reply.replyId))
    const ended = !items.length || ['', '0'].includes(page.anchor) || held.length + items.length >= page.reply_count
    return { items, anchor: page.anchor, ended }
  }

  const input = reactive<{ isReplying: boolean; text: string; target?: ReplyInfo }>({ isReplying: false, text: '' })

  /** Without a reply it is for the review itself. */
  function replyTocomment(reply?: ReplyInfo) {
    if (!checkUserAuthAndJump(USER_AUTH.AUTH_PHONE)) return
    input.target = reply
    input.isReplying = true
  }

  const send = oneAtATime(async () => {
    if (!input.text.trim()) return toast({ title: '回复不可为空' })
    const reply = { app_reviews_id: reviewId, contentHtml: input.text, ref_id: input.target?.replyId ?? '' }
    if (!(await submit('cmdReplyReviews', reply))) return
    Object.assign(input, { isReplying: false, text: '', target: undefined })
    await list.refresh()
    onSent()
  })

  return { list, replyCount, answered, input, replyTocomment, send }
}
