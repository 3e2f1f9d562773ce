import { computed, shallowRef } from 'vue'
import { requestBody } from '@/core/client/requests'
import { userInfo } from '@/core/session/userInfo'
import { useRecord } from '@/core/use/useRecord'

/** What was last found, so that the next page shows it from its start */
const known = shallowRef<{ uid?: string; earns: boolean }>()
const isKnown = () => known.value !== undefined && known.value.uid === userInfo.getUid

/** Whether the user earns commission; one who has only applied doesn't. It is read again at each show. */
export function useIsDistributor() {
  useRecord(readProfile, { everyShow: true })
  return computed(() => isKnown() && known.value?.earns === true)
}

async function readProfile() {
  const uid = userInfo.getUid
  const profile = await requestBody('myInfo', { author_id: '' }, { canWait: isKnown() })
  if (profile && uid === userInfo.getUid) known.value = { uid, earns: profile.distributor === 1 }
  return profile
}
