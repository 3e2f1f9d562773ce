import { USER_AUTH } from '@/core/session/userAuth'
import { userInfo } from '@/core/session/userInfo'
import { currentToast, hideToast } from '@/kit/overlays/notices'

/** Makes somebody the current user, with nothing left over from an earlier test. */
export function actAs(level: number = USER_AUTH.AUTH_PHONE, uid = 'me') {
  userInfo.commit('restoreLocal', { currUsr: uid, users: [{ uid, token: `token-${level}` }] })
  hideToast()
}

/** What the toast on the screen says; '' when there is none. */
export const toastText = () => currentToast.value?.title ?? ''
