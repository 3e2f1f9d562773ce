import { eEventType, sendEvent } from '@/core/base/customEvent'
import { checkUserAuthAndJump, USER_AUTH } from '@/core/session/userAuth'
import { userInfo } from '@/core/session/userInfo'
import { writeStorage } from '@/kit/io/storage'
import { push } from '@/kit/pages'

// What the settings screen can do besides its rows

/** Not used yet. Puts the dark skin on, or takes it off. */
export function openDark(isOn: boolean) {
  userInfo.commit('setSkinInfo', isOn ? 'dark' : 'bright')
  sendEvent(eEventType.CHANGE_SKIN)
}

/** Not used yet. */
export function goInfoPush() {
  if (checkUserAuthAndJump(USER_AUTH.AUTH_PHONE)) void push('/mine/push/push')
}

/** Not used yet. Lets another user sign in, for no purchase. */
export function changeLogin() {
  writeStorage('isOnlySell', false)
  void push('/pages/login/login')
}
