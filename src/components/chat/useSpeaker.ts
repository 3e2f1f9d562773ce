import { computed } from 'vue'
import { getUpImageFullUrl } from '@/core/server/pictures'
import { USER_AUTH } from '@/core/session/userAuth'
import { useRecord } from '@/core/use/useRecord'
import { getUserInfo } from '@/core/user/accountClient'

/**
 * The name and portrait of a user, by default the signed-in one. The chat goes on without them, so place this after what
 * loads the messages.
 */
export function useSpeaker(uid = '') {
  const profile = useRecord(() => getUserInfo(uid), { needs: USER_AUTH.VISTOR })
  return {
    name: computed(() => profile.value?.name ?? ''),
    portrait: computed(() => (profile.state === 'loading' ? '' : getUpImageFullUrl(profile.value?.portrait))),
  }
}
