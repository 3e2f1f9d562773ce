import { isInWeChat, openAppScheme } from '@/core/share/webEdition'
import { oneAtATime } from '@/core/use/oneAtATime'
import { loadAddress } from '@/kit/browser/hostPage'
import { onHide, onUnload } from '@/kit/pages'
import { settings } from '@/settings'
import { getApp } from '../download/download'
import { type Invitation, reportInvitation, routeInApp } from './invitation'

/** So many ms the app has to open before it counts as not installed. */
const APP_PATIENCE = 3000

/** The step from the invitation page to the app, with the number that the visitor has left, if any. */
export function useAppDownload(invitation: Invitation) {
  let hasLeft = false
  onHide(() => (hasLeft = true))
  onUnload(() => (hasLeft = true))

  const downApk = oneAtATime(
    async () => {
      hasLeft = false
      openAppScheme(routeInApp(invitation))
      await new Promise((resolve) => setTimeout(resolve, APP_PATIENCE))
      if (!hasLeft) loadAddress(settings.apkUrl)
    },
    { title: '加载中' },
  )

  return function appDownload(phone: string) {
    getApp(downApk)
    // Inside WeChat only a launch by its tag is reported.
    if (!isInWeChat()) reportInvitation(invitation, phone)
  }
}
