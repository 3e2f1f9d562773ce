import { eEventType, sendEvent } from '@/core/app/customEvent'
import { getNoticeInfo } from '@/core/app/noticeMgr'
import { refreshRedDots } from '@/core/app/redDots'
import { onUserShow } from '@/core/user/currentUser'
import { onHide, onReady } from '@/kit/pages'

/** What the mall tab and the categories both do when the user comes and goes. They place a `ks-notice`. */
export function useMallVisit() {
  onUserShow(refreshRedDots)
  onReady(checkPageNotice)
  onHide(() => sendEvent(eEventType.HIDE_GRANT_AUTHORIZATION_TIP))
}

export async function checkPageNotice() {
  const notice = await getNoticeInfo('mall-hall')
  if (notice) sendEvent(eEventType.SHOW_NOTICE_TIP, notice.info)
}
