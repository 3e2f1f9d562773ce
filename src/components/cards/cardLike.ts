import { reactive } from 'vue'
import { articleClass, newThreadType } from '@/core/content/enums'
import { likeOperate } from '@/core/content/people/social'
import { checkUserAuthAndJump, USER_AUTH } from '@/core/user/userAuth'

/** What a card needs of its entry to be liked. */
export interface Likeable {
  id?: string
  threadId?: string
  /** An entry of a diary names its book; the book itself doesn't. */
  diarybook_id?: string
  likes?: number
  is_self_like?: number
}

const classes: Record<number, number> = {
  [newThreadType.FEED]: articleClass.info,
  [newThreadType.DIARY]: articleClass.diary,
  [newThreadType.answer]: articleClass.answer,
}

function classOf(type: number, diarybook_id?: string) {
  if (type === newThreadType.DIARY && !diarybook_id) return articleClass.diaryBook
  return classes[type] ?? articleClass.thread
}

/** The user's like of an entry. It shows at once and stays, whatever the server answers; the entry keeps its own. */
export function likeOf({ id, threadId = '', diarybook_id, likes = 0, is_self_like }: Likeable, type: number) {
  const like = reactive({
    isOn: Boolean(is_self_like),
    count: likes,
    toggle() {
      if (!checkUserAuthAndJump(USER_AUTH.REGISTED)) return
      like.isOn = !like.isOn
      like.count += like.isOn ? 1 : -1
      void likeOperate(id ?? threadId, classOf(type, diarybook_id), like.isOn ? 1 : 0)
    },
  })
  return like
}
