import { ask, showModal, toast } from '@/kit/overlays'
import {
  areNotificationsOn,
  isDevRuntime,
  isInstalled,
  openNotificationSettings,
  setClipboard,
  systemInfo,
  trackEvent,
  userAgent,
} from '@/kit/phone/device'
import { sendNativeMessage } from '@/kit/phone/native'
import { eDeviceSystemType } from './enums'

export {
  areNotificationsOn as judgmentAuthorityPush,
  isDevRuntime as IsDevRuntime,
  openNotificationSettings as openPushAuthority,
  trackEvent as onUmengEvent,
} from '@/kit/phone/device'

/** Sends a message to the app's native module, which may answer once, many times or never. */
export function CallAppApi(name: string, argument?: string | null, reply?: (text: string) => void) {
  const { platform } = systemInfo()
  if (platform === 'web') throw new Error('CallAppApi 未实现')
  if (platform === 'android' && isDevRuntime()) throw new Error('手动抛出异常')
  sendNativeMessage(name, argument ?? null, reply ?? null)
}

export const IsInstallWeiXin = () => isInstalled({ android: 'com.tencent.mm', ios: 'weixin://' })

export const isQQInstalled = () => isInstalled({ android: 'com.tencent.mobileqq', ios: 'mqq://' })

/** The web edition runs on both systems. */
export function getCurDeviceSystemType() {
  const { platform } = systemInfo()
  const isIos = platform === 'web' ? /iPhone|iPad/.test(userAgent()) : platform === 'ios'
  return isIos ? eDeviceSystemType.IOS : eDeviceSystemType.Android
}

/** Not used yet. In px */
export const getStatusBarHeight = () => systemInfo().statusBarHeight

/** The web edition has no album that could list or upload videos. */
export const IsDisablePostVideo = () => systemInfo().platform === 'web'

/** Not used yet. Asks an iPhone user to allow notifications when they are off. */
export function isOpenPush() {
  if (systemInfo().platform !== 'ios' || areNotificationsOn()) return
  showModal({
    title: '“Velmora”想给您发送通知',
    content: '“通知”可能包括提醒、声音和图标标记。这些可在“设置”中配置？',
    cancelText: '不允许',
    confirmText: '允许',
    success: ({ confirm }) => confirm && openNotificationSettings(),
  })
}

/**
 * Answers whether the text was copied. A browser refuses when the tap was too long ago, so the user can tap once more, or
 * copy the text from the dialog.
 */
export async function copyText(text: string): Promise<boolean> {
  try {
    await setClipboard(text)
    return true
  } catch {
    const triesAgain = await ask(`没有复制成功，请再试一次，或长按下面的内容复制：\n\n${text}`, '再次复制')
    return Boolean(triesAgain) && copyText(text)
  }
}

/** Copies a text, says so, and answers whether it was copied. */
export async function setClipboardData({ data, toastText = '复制成功' }: { data: string; toastText?: string }) {
  const isCopied = await copyText(data)
  if (isCopied) toast({ title: toastText })
  return isCopied
}

export const onUmengBottomNaviClickEvent = (text: string) =>
  trackEvent('Ks_Event_BottomNaviClick', { Ks_Key_Text: text })

export const NO_NETWORK = '网络请求失败,请切换网络重试!'

export const TipNetworkError = () => toast({ title: NO_NETWORK })
