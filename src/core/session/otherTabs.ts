import { eEventType, sendEvent } from '@/core/base/customEvent'
import { onStoredElsewhere } from '@/kit/io/storage'
import { keepPagesForLostUser } from './lostUser'
import { readStoredUsers } from './storedUser'
import { isLogin } from './userAuth'
import { userInfo } from './userInfo'

/** The tabs of a browser have one user: a login or logout in one of them counts in all. */
export function followOtherTabs() {
  onStoredElsewhere('userInfo', () => {
    const stored = readStoredUsers()
    const before = userInfo.getUid
    if (stored.currUsr !== before) keepPagesForLostUser()
    userInfo.commit('followStored', stored)
    if (userInfo.getUid !== before && isLogin()) sendEvent(eEventType.LOGIN_SUCCESS)
  })
}
