import { eEventType, sendEvent } from '@/core/app/customEvent'
import { showPageNotice } from '@/core/app/noticeMgr'
import { refreshRedDots } from '@/core/app/redDots'
import { onUserShow } from '@/core/user/currentUser'
import { onHide, onReady } from '@/kit/pages'

/** What the mall tab and the categories both do when the user comes and goes. They place a `ks-notice`. */
export function useMallVisit() {
  onUserShow(refreshRedDots)
  onReady(checkPageNotice)
  onHide(() => sendEvent(eEventType.HIDE_GRANT_AUTHORIZATION_TIP))
}

export const checkPageNotice = () => showPageNotice('mall-hall')
