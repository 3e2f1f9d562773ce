import { computed } from 'vue'
import { useRecord } from '@/core/use/useRecord'
import { getUserInfo } from '@/core/user/accountClient'

/** Whether the user earns commission; one who has only applied doesn't. It is read again at each show. */
export function useIsDistributor() {
  const profile = useRecord(() => getUserInfo(), { everyShow: true })
  return computed(() => profile.value?.distributor === 1)
}
