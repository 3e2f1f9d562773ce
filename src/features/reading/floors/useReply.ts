import { computed, reactive, ref, watch } from 'vue'
import type { FloorReply } from '@/core/content/comments/records'
import { EditorType } from '@/core/content/writing/editorType'
import { commitTemporaryConfig } from '@/core/session/temporaryConfig'
import { checkUserAuthAndJump, USER_AUTH } from '@/core/session/userAuth'
import { keepTyped } from '@/core/use/keepTyped'
import { oneAtATime } from '@/core/use/oneAtATime'
import { editorMgr } from '@/features/publishing'
import { push } from '@/kit/pages'
import { chooseImages } from '@/kit/phone/media'

/** What the user writes under a thread: a text at once, with a picture or a video in the editor. */
export function useReply(threadId: string) {
  const editor = editorMgr.getEditor(EditorType.Reply)
  const isCommenting = ref(false)
  const commentContent = ref('')
  const answered = ref<FloorReply>()
  keepTyped('reply', reactive({ isCommenting, commentContent, answered }))

  /** Opens the input for an answer to a floor, or to the thread itself. */
  function focusComment(floor?: FloorReply) {
    if (!checkUserAuthAndJump(USER_AUTH.AUTH_PHONE)) return
    answered.value = floor
    isCommenting.value = true
  }

  function startDraft() {
    const ref_id = answered.value?.commentId ?? ''
    editor.start({ thread_id: threadId, ref_id, text: commentContent.value.trim() })
  }

  function finish() {
    commentContent.value = ''
    isCommenting.value = false
  }

  const postComment = oneAtATime(async () => {
    if (!commentContent.value.trim()) return
    startDraft()
    const outcome = await editor.publish()
    if (outcome.isPublished) finish()
  })

  async function addImage(source: 'album' | 'camera') {
    const [picture] = await chooseImages({ count: 1, source })
    if (!picture) return
    startDraft()
    editor.selectImage = picture
    finish()
    await push('/community/post/post', { editorType: EditorType.Reply })
  }

  // The text goes on to the editor only with a chosen video; back from the picker, it is still in the input.
  watch(
    () => editor.selectVideo,
    (isChosen) => isChosen && editor.thread_id === threadId && finish(),
  )

  async function addVideo() {
    startDraft()
    await push('/community/video/select-video', { reply: 1 })
  }

  return {
    isCommenting,
    commentContent,
    inputPlacheHolder: computed(() =>
      answered.value ? `回复${answered.value.floor}楼 ${answered.value.author_info.name}` : '回复',
    ),
    focusComment,
    postComment,
    addImage,
    addVideo,
  }
}

/** Opens the editor with a floor of the user, who comes back to this page. */
export function editFloor({ commentId, contentHtml }: FloorReply) {
  editorMgr.getEditor(EditorType.Reply).floor = { commentId, contentHtml }
  commitTemporaryConfig('editBackUrl', '')
  void push('/community/post/post', { isEdit: 1, articleId: commentId })
}
