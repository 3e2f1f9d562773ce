import { ref } from 'vue'
import { getUserInfos } from '@/core/content/people/social'
import { checkUserAuthAndJump, USER_AUTH } from '@/core/session/userAuth'
import { userInfo } from '@/core/session/userInfo'
import { useRecord } from '@/core/use/useRecord'

/** The user as an invitation names her, and whether the sheet that shares it is up. */
export function useInviter() {
  const inviter = useRecord(async () => (await getUserInfos([userInfo.getUid ?? '']))[0])
  const isInviting = ref(false)

  /** A visitor signs in first: what her friends bring would go to an account that she leaves behind. */
  async function goInvitation() {
    if (!checkUserAuthAndJump(USER_AUTH.REGISTED)) return
    isInviting.value = Boolean(await inviter.whenLoaded())
  }

  return { inviter, isInviting, goInvitation }
}
