import { ref } from 'vue'
import { onUserShow } from '@/core/session/currentUser'
import { getUserInfo } from '@/core/user/accountClient'

/** Whether the user earns commission; one who has only applied doesn't. It is read again at each show. */
export function useIsDistributor() {
  const isDistributor = ref(false)
  onUserShow(async () => {
    const profile = await getUserInfo()
    if (profile) isDistributor.value = profile.distributor === 1
  })
  return isDistributor
}
