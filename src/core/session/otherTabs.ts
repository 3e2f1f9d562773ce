import { shallowRef } from 'vue'
import { eEventType, sendEvent } from '@/core/base/customEvent'
import { onStoredElsewhere } from '@/kit/io/storage'
import { type StackEntry, stack } from '@/kit/pages'
import { keepPagesForLostUser } from './lostUser'
import { readStoredUsers } from './storedUser'
import { checkUserAuth, isLogin, USER_AUTH } from './userAuth'
import { userInfo } from './userInfo'

/** The pages that were open when another tab signed a user in where this one had a visitor */
export const openAtLogin = shallowRef<StackEntry[]>([])

/** The tabs of a browser have one user: a login or logout in one of them counts in all. */
export function followOtherTabs() {
  onStoredElsewhere('userInfo', () => {
    const stored = readStoredUsers()
    const before = userInfo.getUid
    const wasSignedIn = checkUserAuth(USER_AUTH.REGISTED)
    if (stored.currUsr !== before) keepPagesForLostUser()
    userInfo.commit('followStored', stored)
    if (userInfo.getUid !== before && isLogin()) sendEvent(eEventType.LOGIN_SUCCESS)
    if (!wasSignedIn && checkUserAuth(USER_AUTH.REGISTED)) openAtLogin.value = stack()
  })
}
