import { ref } from 'vue'
import { setMyFollowedUser } from '@/core/content/people/follows'
import type { FollowUser } from '@/core/content/people/records'
import { getFansList, getFocusList } from '@/core/content/people/social'
import { onAnotherUser } from '@/core/session/currentUser'
import { usePagedList } from '@/core/use/lists/usePagedList'
import { oneAtATime } from '@/core/use/oneAtATime'
import { onRelations } from './onRelations'

/** A user in a row with a follow button */
export type Followable = Omit<FollowUser, 'timestamp'>

/** Those whom a user follows. The screen asks for the first page. */
export function useFollowedUsers(uid: () => string) {
  const list = usePagedList<FollowUser>({
    auto: false,
    async load(anchor) {
      const body = await getFocusList(uid(), anchor)
      return body && { items: body.user_list, anchor: body.anchor }
    },
  })
  keepFollowStates(list)
  return list
}

/** A user's fans, and the uids of those that are new to her */
export function useFans(uid: () => string) {
  const newFans = ref<string[]>([])
  const list = usePagedList<FollowUser>({
    async load(anchor) {
      const body = await getFansList(uid(), anchor)
      if (!body) return
      newFans.value = body.prompt_fans_list ?? []
      return { items: body.user_list, anchor: body.anchor }
    },
  })
  keepFollowStates(list)
  onAnotherUser(list.restart)
  return { list, newFans }
}

export function keepFollowStates(list: { items: Followable[] }) {
  onRelations(list, ({ focus_list }) => {
    if (focus_list) for (const user of list.items) user.is_focused = Number(focus_list.includes(user.uid))
  })
}

/** A user who is no longer followed keeps the row, to be followed again. */
export const toggleStatus = oneAtATime(async (user: Followable) => {
  user.is_focused = (await setMyFollowedUser(user.uid, user.is_focused ? 0 : 1)) ?? user.is_focused
})
