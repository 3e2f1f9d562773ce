import { reactive } from 'vue'
import { articleClass, newThreadType } from '@/core/content/enums'
import { likeOperate } from '@/core/content/social'
import { checkUserAuthAndJump, USER_AUTH } from '@/core/user/userConfig'

/** What a card needs of its entry to be liked. */
export interface Likeable {
  id?: string
  threadId?: string
  likes?: number
  is_self_like?: number
}

const classes: Record<number, number> = {
  [newThreadType.FEED]: articleClass.info,
  [newThreadType.DIARY]: articleClass.diary,
}

/** The user's like of an entry. It shows at once and stays, whatever the server answers; the entry keeps its own. */
export function likeOf({ id, threadId = '', likes = 0, is_self_like }: Likeable, type: number) {
  const like = reactive({
    isOn: Boolean(is_self_like),
    count: likes,
    toggle() {
      if (!checkUserAuthAndJump(USER_AUTH.REGISTED)) return
      like.isOn = !like.isOn
      like.count += like.isOn ? 1 : -1
      void likeOperate(id ?? threadId, classes[type] ?? articleClass.thread, like.isOn ? 1 : 0)
    },
  })
  return like
}
