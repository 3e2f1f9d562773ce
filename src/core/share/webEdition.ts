import { eDeviceSystemType } from '@/core/phone/enums'
import { getCurDeviceSystemType } from '@/core/phone/nativeBridge'
import { checkUserAuth, USER_AUTH } from '@/core/user/userConfig'
import { stack } from '@/kit/pages'
import { openUrl, systemInfo, userAgent } from '@/kit/phone/device'
import { settings } from '@/settings'

export const isWebEdition = () => systemInfo().platform === 'web'

export const isInWeChat = () => userAgent().includes('MicroMessenger')

/** Whether the web edition may offer to share: inside WeChat on an iPhone, and not on a shared page that a guest reads. */
export function checkShare(): boolean {
  const isShared = Boolean(stack().at(-1)?.options.url_share_user_id)
  const isIos = getCurDeviceSystemType() === eDeviceSystemType.IOS
  return isIos && isInWeChat() && (checkUserAuth(USER_AUTH.AUTH_PHONE) || !isShared)
}

export const openIosAppStore = () => openUrl(settings.appStore)

const STORE_DELAY = 2000

/** Goes from a browser to the app, at the route where one is given. */
export function openIosApp(route = '') {
  const query = route && `vevozeva=${encodeURIComponent(route)}`
  if (userAgent().includes('Safari')) {
    openUrl(`${settings.universalLink}${query && '?'}${query}`)
    return
  }
  openUrl(`${settings.appScheme}://${query}`)
  setTimeout(openIosAppStore, STORE_DELAY)
}
