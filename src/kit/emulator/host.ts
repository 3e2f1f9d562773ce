/*
 * Answers the app's calls to the phone from three sources. Session and storage values tell which
 * device is played and how its notifications are set, `standIn` asks the person for the outcome
 * where a phone would leave the app, and `web` does what a browser can do by itself.
 */
import { settings } from '@/settings'
import { boolean, text } from '../check'
import type { Host, Platform, Push } from '../host'
import { readStorage, writeStorage } from '../io/storage'
import { systemLog } from '../phone/systemLog'
import { web } from '../shipped/web'
import { openAppLink } from './appLink'
import { carrier } from './carrier'
import { played, playedUserAgent, playWebEditionForLinks } from './played'
import { authorizeQQ } from './qq'
import { standIn } from './standIn'
import { weChat } from './weChat'

const SYSTEMS: Record<Platform, string> = { android: 'Android 14', ios: 'iOS 18.1', web: 'Web' }

// Must run before `host` is built: it may set the device to "web", and `addVideos` below reads the
// platform only once, while this module loads.
playWebEditionForLinks()

/**
 * No device or an unknown one plays Android: "?device=tablet" gives "android".
 */
function platform(): Platform {
  const device = played('device')
  return device === 'ios' || device === 'web' ? device : 'android'
}

const push: Push = {
  clientId() {
    // Made up on the first call and stored, so later calls answer the same id.
    const id = readStorage('emulator.pushClientId', text) ?? `browser-${Math.random().toString(36).slice(2)}`
    writeStorage('emulator.pushClientId', id)
    return id
  },
  // What is stored is the refusal, so a phone that was never asked allows notifications.
  isAllowed: () => !readStorage('emulator.notificationsOff', boolean),
  async openSettings() {
    const choice = await standIn({
      title: '系统设置 · 通知',
      lines: ['允许 Velmora 发送通知？'],
      choices: { on: '允许', off: '不允许' },
    })
    // Cancelling gives '' and leaves the setting as it was.
    if (choice) writeStorage('emulator.notificationsOff', choice === 'off')
  },
}

/** The phone that a browser plays for development and tests. Its larger parts load when they are first used. */
export const host: Host = {
  phone: () => ({ platform: platform(), system: SYSTEMS[platform()], appSource: played('appSource') ?? '0' }),
  userAgent: () => playedUserAgent() ?? web.userAgent(),
  isInstalled: () => platform() !== 'web',
  sendMessage: async (name, argument, reply) => (await import('./nativeModule')).receive(name, argument, reply),
  // The web edition has no module that could list or upload what was added.
  addVideos: platform() === 'web' ? undefined : async () => (await import('./videos')).addVideos(),
  async openOutside(url) {
    if (url.startsWith(`${settings.appScheme}:`)) return openAppLink(url)
    if (!/^(itms-apps|market):/i.test(url)) return web.openOutside(url)
    await standIn({ title: '应用商店', lines: ['手机会在这里打开应用商店：', url] })
  },
  async openAppSettings() {
    await standIn({ title: '系统设置 · Velmora', lines: ['在浏览器里，权限在地址栏旁的网站设置中修改。'] })
  },
  async installPackage() {
    const lines = ['手机会在这里安装下载好的资源包']
    const choice = await standIn({ title: '安装资源包', lines, choices: { done: '安装成功' } })
    // Cancelling must reject, because callers learn of a refused package only that way.
    if (!choice) throw new Error('The package was not installed')
  },
  quit: web.quit,
  addressAt: async (latitude, longitude) => (await import('./places')).addressNear(latitude, longitude),
  pay: async (payment) => (await import('./payment')).pay(payment),
  weChat,
  authorizeQQ,
  verifyService: () => (platform() === 'web' ? null : carrier),
  push,
  trackEvent: (name, attributes) => systemLog('debug', 'event', `${name} ${JSON.stringify(attributes)}`),
}
