import { useOpenApp } from '@/core/share/useOpenApp'
import { appSchemeLink, isInWeChat } from '@/core/share/webEdition'
import { getApp } from '../download/download'
import { type Invitation, reportInvitation, routeInApp } from './invitation'

/** The step from the invitation page to the app, with the number that the visitor has left, if any. */
export function useAppDownload(invitation: Invitation) {
  const openApp = useOpenApp({ title: '加载中', mask: true })

  return function appDownload(phone: string) {
    getApp(() => openApp(appSchemeLink(routeInApp(invitation))))
    // Inside WeChat only a launch by its tag is reported.
    if (!isInWeChat()) reportInvitation(invitation, phone)
  }
}
