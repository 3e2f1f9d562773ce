import { reactive, ref, shallowRef } from 'vue'
import { checkUserAuthAndJump, USER_AUTH } from '@/core/session/userAuth'
import { getTextById } from '@/core/tables/dataMgr'
import { keepTyped } from '@/core/use/keepTyped'
import { oneAtATime } from '@/core/use/oneAtATime'
import { useOutcomeWarning } from '@/core/use/useOutcomeWarning'
import { toast } from '@/kit/overlays'

/**
 * What the user writes in a ReplyBar, to the content itself or to one of its replies. Text and target stay until the
 * server has taken it; `post` answers nothing when it hasn't, and fails when that is unknown: `reload` then shows.
 */
export function useReplyBox<Reply, Posted>(
  post: (text: string, answered: Reply | undefined) => Promise<Posted | undefined>,
  onPosted: (posted: Posted, answered: Reply | undefined) => Promise<void>,
  reload: () => unknown,
) {
  const isReplying = ref(false)
  const inputReplyContent = ref('')
  const target = shallowRef<Reply>()
  keepTyped('reply', reactive({ isReplying, inputReplyContent, target }))

  /** Without a reply it is for the content itself, unless a text for somebody else is waiting. */
  function onReply(reply?: Reply) {
    if (!checkUserAuthAndJump(USER_AUTH.AUTH_PHONE)) return
    if (reply || !inputReplyContent.value) target.value = reply
    isReplying.value = true
  }

  const outcomeOf = useOutcomeWarning({ title: '回复可能已发布', open: reload })

  const onPublish = oneAtATime(async () => {
    if (!inputReplyContent.value.trim()) return toast({ title: '回复不可为空' })
    const answered = target.value
    const posted = await outcomeOf(post(inputReplyContent.value, answered))
    if (!posted) return
    isReplying.value = false
    inputReplyContent.value = ''
    target.value = undefined
    await onPosted(posted, answered)
    toast({ title: await getTextById('forum_response_post_successful') })
  })

  return { isReplying, inputReplyContent, target, onReply, onPublish }
}
