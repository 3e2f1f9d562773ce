import { askAppSource } from '@/core/phone/appSource'
import { IsDevRuntime } from '@/core/phone/nativeBridge'
import { sendChanges } from '@/core/server/line'
import { isUserLogin } from '@/core/session/storedUser'
import { setupShareInfo } from '@/core/share/shareEntry'
import * as app from '@/kit/app'
import { number } from '@/kit/check'
import { readStorage, writeStorage } from '@/kit/io/storage'
import { setBadge, systemInfo, systemLog } from '@/kit/phone/device'
import { setAppState } from './appState'
import { onAppLaunch, onAppShow } from './ksAppLoader'
import { checkH5OpenAppPage } from './links/deepLinks'
import { getDpiType, startCacheAd } from './startupAd'

const isOn = (platform: string) => systemInfo().platform === platform
let isFirstShow = true

/** Ties the app's own life to the kit's. */
export function followAppLife() {
  app.onAppLaunch(onLaunch)
  app.onAppShow(onShow)
  app.onAppHide(() => setAppState(1))
  app.onAppLeave(() => queueMicrotask(sendChanges)) // once others have put into the line what they still held back
}

function onLaunch() {
  void redirectLog()
  startCacheAd(getDpiType(), isUserLogin())
  void onAppLaunch()
  writeStorage('isFirstOpenApp', (readStorage('isFirstOpenApp', number) ?? 0) + 1)
  if (isOn('ios')) app.onNewIntent(onNewIntent)
}

/** Test builds, which have the source 0, write into the system log of the phone. */
async function redirectLog() {
  if (!isOn('android') || IsDevRuntime() || (await askAppSource()) !== 0) return
  const redirect =
    (level: 'debug' | 'warn' | 'error') =>
    (...details: unknown[]) =>
      systemLog(level, 'dirod', details.map(withStack).join('\n'))
  console.log = redirect('debug')
  console.warn = redirect('warn')
  console.error = redirect('error')
}

const withStack = (detail: unknown) => (detail instanceof Error && detail.stack) || detail

function onShow(options: app.ShowOptions) {
  setBadge(0)
  setAppState(0)
  setupShareInfo(options)
  onAppShow()
  // An iPhone tells by itself when a link brings the running app up again.
  if (isFirstShow || !isOn('ios')) checkH5OpenAppPage()
  isFirstShow = false
}

function onNewIntent() {
  isFirstShow = false
  if (app.launchKind() !== 'launcher') checkH5OpenAppPage()
}
