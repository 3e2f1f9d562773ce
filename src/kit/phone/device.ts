import { settings } from '@/settings'
import { version } from '../../../package.json'
import { played } from '../emulator/played'
import { standIn } from '../emulator/standIn'
import { readStorage, writeStorage } from '../io/storage'

export type Platform = 'android' | 'ios' | 'web'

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

const SYSTEMS: Record<Platform, string> = { android: 'Android 14', ios: 'iOS 18.1', web: 'Web' }
const FRAME_WIDTH = 480
const VERSION = 53

function platform(): Platform {
  const device = played('device')
  return device === 'ios' || device === 'web' ? device : 'android'
}

export function systemInfo(): SystemInfo {
  const width = Math.min(innerWidth, FRAME_WIDTH)
  return {
    platform: platform(),
    system: SYSTEMS[platform()],
    language: navigator.language,
    pixelRatio: devicePixelRatio,
    screenWidth: width,
    screenHeight: innerHeight,
    windowWidth: width,
    windowHeight: innerHeight,
    statusBarHeight: Number.parseFloat(getComputedStyle(document.documentElement).getPropertyValue('--safe-top')) || 0,
  }
}

export const appInfo = () => ({ version, versionCode: VERSION, resourceVersion: VERSION, kitVersion: '1.0.0' })

export const isDevRuntime = () => false

export const userAgent = () => navigator.userAgent

/** Opens a web address, a store page or, from the web edition, the app; other schemes stay closed. */
export function openUrl(url: string) {
  if (/^https?:/i.test(url)) window.open(url, '_blank', 'noopener')
  else if (url.startsWith(`${settings.appScheme}:`)) location.href = url
  else if (/^(itms-apps|market):/i.test(url))
    void standIn({ title: '应用商店', lines: ['手机会在这里打开应用商店：', url] })
  else console.warn('Not opened:', url)
}

export function setBadge(count: number) {
  navigator.setAppBadge?.(count).catch(() => {}) // only installed web apps have one
}

// Kept as they are now: the app may send its console to the system log.
const systemConsole = {
  debug: console.debug.bind(console),
  warn: console.warn.bind(console),
  error: console.error.bind(console),
}

export function systemLog(level: 'debug' | 'warn' | 'error', tag: string, text: string) {
  systemConsole[level](`${tag}: ${text}`)
}

export function trackEvent(name: string, attributes: Record<string, string> = {}) {
  systemLog('debug', 'event', `${name} ${JSON.stringify(attributes)}`)
}

/** Whether the phone has an app, by its Android package or its iOS scheme. The played phones have all. */
export const isInstalled = (_app: { android: string; ios: string }) => platform() !== 'web'

export async function setClipboard(text: string): Promise<void> {
  const written = navigator.clipboard?.writeText(text).then(
    () => true,
    () => false,
  )
  if (!(await written) && !copySelected(text)) throw new Error('The browser refused to copy')
}

/** The old way, which also works without https */
function copySelected(text: string): boolean {
  const field = document.body.appendChild(document.createElement('textarea'))
  field.value = text
  field.select()
  const copied = document.execCommand('copy')
  field.remove()
  return copied
}

const NOTIFICATIONS_OFF = 'emulator.notificationsOff'

export const areNotificationsOn = () => !readStorage(NOTIFICATIONS_OFF)

export async function openNotificationSettings() {
  const choice = await standIn({
    title: '系统设置 · 通知',
    lines: ['允许 Velmora 发送通知？'],
    choices: { on: '允许', off: '不允许' },
  })
  if (choice) writeStorage(NOTIFICATIONS_OFF, choice === 'off')
}

export async function openAppSettings() {
  await standIn({ title: '系统设置 · Velmora', lines: ['在浏览器里，权限在地址栏旁的网站设置中修改。'] })
}

/** Installs a downloaded package of the app's screens and logic. Rejects when the phone refuses it. */
export async function installPackage(_path: string): Promise<void> {
  const choice = await standIn({
    title: '安装资源包',
    lines: ['手机会在这里安装下载好的资源包'],
    choices: { done: '安装成功' },
  })
  if (!choice) throw new Error('The package was not installed')
}

/** What the push service calls this phone. */
export function pushClientId(): string {
  const known = readStorage<string>('emulator.pushClientId')
  if (known) return known
  const id = `browser-${Math.random().toString(36).slice(2)}`
  writeStorage('emulator.pushClientId', id)
  return id
}
