import { onPhoneUserShow } from '@/core/user/currentUser'
import { userInfo } from '@/core/user/userInfo'

/** Asks for a bound phone at every show, and loads once for each user who has one. */
export function onFirstShowToUser(load: () => void) {
  let loadedFor: string | undefined
  onPhoneUserShow(() => {
    if (loadedFor === userInfo.getUid) return
    loadedFor = userInfo.getUid
    load()
  })
}
