import { computed, ref } from 'vue'
import type { CommentInfo } from '@/core/content/records'
import { getTextById } from '@/core/tables/dataMgr'
import { oneAtATime } from '@/core/use/oneAtATime'
import { checkUserAuthAndJump, USER_AUTH } from '@/core/user/userConfig'
import { toast } from '@/kit/overlays'
import type { Query } from '@/kit/pages'
import type { CommentReplyInfo } from './commands'
import { postPublishReply } from './commentReplyClient'

type OnPosted = (replyId: string, answered?: CommentReplyInfo) => Promise<void>

/** What the user writes to the comment or to one of its replies. Text and target stay until the server has taken it. */
export function useReplyInput({ category, threadId = '' }: Query, comment: () => CommentInfo, onPosted: OnPosted) {
  const isReplying = ref(false)
  const inputReplyContent = ref('')
  const target = ref<CommentReplyInfo>()
  const replyUserName = computed(() => (target.value ?? comment()).author_info.name)

  /** Without a reply it is for the comment itself, unless a text for somebody else is waiting. */
  function onReply(reply?: CommentReplyInfo) {
    if (!checkUserAuthAndJump(USER_AUTH.AUTH_PHONE)) return
    if (reply || !inputReplyContent.value) target.value = reply
    isReplying.value = true
  }

  const onPublish = oneAtATime(async () => {
    const contentHtml = inputReplyContent.value
    if (!contentHtml.trim()) return toast({ title: '回复不可为空' })
    const answered = target.value
    const place = { category: Number(category) || 0, threadId, commentId: comment().commentId }
    const posted = await postPublishReply({ ...place, contentHtml, ref_id: answered?.replyId ?? '' })
    if (!posted) return
    isReplying.value = false
    inputReplyContent.value = ''
    target.value = undefined
    await onPosted(posted.replyId, answered)
    toast({ title: await getTextById('forum_response_post_successful') })
  })

  return { isReplying, inputReplyContent, replyUserName, onReply, onPublish }
}
