import { host } from '#host'
import { settings } from '@/settings'
import type { OtherApp, Platform } from '../host'
import { keepFocus } from '../pages/focus'

export { systemLog } from './systemLog'
export type { Platform }

export interface SystemInfo {
  platform: Platform
  /** Name and version */
  system: string
  language: string
  pixelRatio: number
  screenWidth: number
  screenHeight: number
  windowWidth: number
  windowHeight: number
  statusBarHeight: number
}

const FRAME_WIDTH = 480

export function systemInfo(): SystemInfo {
  const { platform, system } = host.phone()
  const width = Math.min(innerWidth, FRAME_WIDTH)
  return {
    platform,
    system,
    language: navigator.language,
    pixelRatio: devicePixelRatio,
    screenWidth: width,
    screenHeight: innerHeight,
    windowWidth: width,
    windowHeight: innerHeight,
    statusBarHeight: Number.parseFloat(getComputedStyle(document.documentElement).getPropertyValue('--safe-top')) || 0,
  }
}

export function appInfo() {
  const { version, versionCode } = settings
  return { version, versionCode, resourceVersion: versionCode, kitVersion: '1.0.0' }
}

export const isDevRuntime = () => false

export const userAgent = () => host.userAgent()

/** Opens a web address, a store page or, from the web edition, the app; other schemes stay closed. */
export const openUrl = (url: string) => void openUrlAndWait(url)

/** For a caller that goes on to cover or end the app: it ends once the host has shown the address. */
export async function openUrlAndWait(url: string) {
  const isAllowed = /^(https?|itms-apps|market):/i.test(url) || url.startsWith(`${settings.appScheme}:`)
  if (isAllowed) await host.openOutside(url)
  else console.warn('Not opened:', url)
}

export function setBadge(count: number) {
  navigator.setAppBadge?.(count).catch(() => {}) // only installed web apps have one
}

export const trackEvent = (name: string, attributes: Record<string, string> = {}) => host.trackEvent(name, attributes)

export const isInstalled = (app: OtherApp) => host.isInstalled(app)

export async function setClipboard(text: string): Promise<void> {
  const written = navigator.clipboard?.writeText(text).then(
    () => true,
    () => false,
  )
  if (!(await written) && !copySelected(text)) throw new Error('The browser refused to copy')
}

/** `navigator.clipboard` needs https; copying a selection doesn't. */
function copySelected(text: string): boolean {
  const returnFocus = keepFocus()
  const field = document.body.appendChild(document.createElement('textarea'))
  field.value = text
  field.select()
  const copied = document.execCommand('copy')
  field.remove()
  returnFocus()
  return copied
}

export const areNotificationsOn = () => host.push.isAllowed()

export const openNotificationSettings = () => host.push.openSettings()

/** What the push service calls this phone. */
export const pushClientId = () => host.push.clientId()

export const openAppSettings = () => host.openAppSettings()

/** Installs a downloaded package of the app's screens and logic. Rejects when the phone refuses it. */
export const installPackage = (path: string) => host.installPackage(path)
