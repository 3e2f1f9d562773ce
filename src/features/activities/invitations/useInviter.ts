import { ref } from 'vue'
import { getUserInfos } from '@/core/content/people/social'
import { useRecord } from '@/core/use/useRecord'
import { userInfo } from '@/core/user/userInfo'

/** The user as an invitation names her, and whether the sheet that shares it is up. */
export function useInviter() {
  const inviter = useRecord(async () => (await getUserInfos([userInfo.getUid ?? '']))[0])
  const isInviting = ref(false)

  async function goInvitation() {
    if (!inviter.value) await inviter.refresh()
    isInviting.value = Boolean(inviter.value)
  }

  return { inviter, isInviting, goInvitation }
}
