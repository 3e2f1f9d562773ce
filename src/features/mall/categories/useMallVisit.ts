import { eEventType, sendEvent } from '@/core/base/customEvent'
import { showPageNotice } from '@/core/base/noticeMgr'
import { onUserShow } from '@/core/session/currentUser'
import { refreshRedDots } from '@/core/user/redDots'
import { onHide, onReady } from '@/kit/pages'

/** What the mall tab and the categories both do when the user comes and goes. They place a `ks-notice`. */
export function useMallVisit() {
  onUserShow(refreshRedDots)
  onReady(checkPageNotice)
  onHide(() => sendEvent(eEventType.HIDE_GRANT_AUTHORIZATION_TIP))
}

export const checkPageNotice = () => showPageNotice('mall-hall')
