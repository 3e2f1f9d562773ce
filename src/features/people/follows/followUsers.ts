import { ref } from 'vue'
import type { FollowUser } from '@/core/content/people/records'
import { getFansList, getFocusList } from '@/core/content/people/social'
import type { AuthorInfo } from '@/core/content/records'
import { usePagedList } from '@/core/use/lists/usePagedList'

/** A user in a row with a follow button */
export type Followable = AuthorInfo & Partial<Pick<FollowUser, 'is_focused'>>

/**
 * Those whom a user follows. One who is no longer followed keeps the row, to be followed again. The screen asks for the
 * first page.
 */
export function useFollowedUsers(uid: () => string) {
  return usePagedList<FollowUser>({
    auto: false,
    async load(anchor) {
      const body = await getFocusList(uid(), anchor)
      return body && { items: body.user_list, anchor: body.anchor }
    },
  })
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
  return { list, newFans }
}
