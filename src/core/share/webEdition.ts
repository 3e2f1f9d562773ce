import { eDeviceSystemType } from '@/core/phone/enums'
import { getCurDeviceSystemType } from '@/core/phone/nativeBridge'
import { checkUserAuth, USER_AUTH } from '@/core/session/userAuth'
import { stack } from '@/kit/pages'
import { openUrl, systemInfo, userAgent } from '@/kit/phone/device'
import { settings } from '@/settings'

export const isWebEdition = () => systemInfo().platform === 'web'

export const isInWeChat = () => userAgent().includes('MicroMessenger')

export const isIos = () => getCurDeviceSystemType() === eDeviceSystemType.IOS

/** Whether the web edition may offer to share: inside WeChat on an iPhone, and not on a shared page that a guest reads. */
export function checkShare(): boolean {
  const isShared = Boolean(stack().at(-1)?.options.url_share_user_id)
  return isIos() && isInWeChat() && (checkUserAuth(USER_AUTH.AUTH_PHONE) || !isShared)
}

export const openIosAppStore = () => openUrl(settings.appStore)

export const routeQuery = (route: string) => route && `vevozeva=${encodeURIComponent(route)}`

export const appSchemeLink = (route = '') => `${settings.appScheme}://${routeQuery(route)}`

/** Nothing happens on a phone without the app. */
export const openAppScheme = () => openUrl(appSchemeLink())
