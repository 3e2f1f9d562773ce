import { getMyRelations, toggleFollow } from '@/core/content/people/social'
import { oneAtATime } from '@/core/use/oneAtATime'
import { useRecord } from '@/core/use/useRecord'

/** Whom the user follows. A tap shows at once, on all cards of the author. */
export function useFollowedAuthors() {
  const uids = useRecord(async () => (await getMyRelations()).focus_list ?? [])

  return {
    isFollowed: (uid: string) => uids.value?.includes(uid) ?? false,
    toggleFollow: oneAtATime(async (uid: string) => uids.value && toggleFollow(uids.value, uid), { isQuiet: true }),
  }
}
