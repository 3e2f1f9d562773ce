import { setMyFollowedUser } from '@/core/content/people/follows'
import { getMyRelations } from '@/core/content/people/social'
import { useRecord } from '@/core/use/useRecord'

/** Whom the user follows. A tap shows at once, on all cards of the author. */
export function useFollowedAuthors() {
  const uids = useRecord(async () => (await getMyRelations()).focus_list)

  const isFollowed = (uid: string) => uids.value?.includes(uid) ?? false

  function toggleFollow(uid: string) {
    const follows = !isFollowed(uid)
    const others = uids.value?.filter((other) => other !== uid) ?? []
    uids.value = follows ? [...others, uid] : others
    void setMyFollowedUser(uid, follows ? 1 : 0)
  }

  return { isFollowed, toggleFollow }
}
