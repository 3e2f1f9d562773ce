import { askAppSource } from '@/core/phone/appSource'
import { quitApp, restartApp } from '@/kit/app'
import { download } from '@/kit/io/files'
import { request } from '@/kit/io/http'
import { hideLoading, hideToast, showLoading, showModal } from '@/kit/overlays'
import { appInfo, installPackage, openUrlAndWait, systemInfo } from '@/kit/phone/device'
import { settings } from '@/settings'

interface UpdateInfo {
  is_there_new_version: number
  is_force_update: number
  /** A store page or a download */
  update_url: string
  resource_latest_version: number
  resource_update_url: string
}

const SYSTEMS = { android: 1, ios: 2, web: 0 }

let update: Partial<UpdateInfo> = {}
let appSource: number | undefined

/** Not used yet. The source with which the version server was asked last. */
export const getAppSource = () => appSource

/** Asks for newer versions. Without an answer the app ends, and the start must not go on. */
export async function requestUpdateInfo(): Promise<boolean> {
  appSource = await askAppSource()
  const reply = await askVersionServer(appSource).catch(() => null)
  if (reply?.statusCode === 200) {
    update = reply.data?.body ?? {}
    return true
  }
  showModal({ title: '提示', content: '获取更新失败，请检查网络', showCancel: false, success: quitApp })
  return false
}

function askVersionServer(appSource: number) {
  const { versionCode, kitVersion } = appInfo()
  return request<{ body?: UpdateInfo } | null>({
    url: settings.versionUrl,
    method: 'POST',
    header: { 'Content-Type': 'application/json;charset=UTF-8' },
    data: {
      data: {
        version: versionCode,
        platform: appSource,
        param1: 0,
        param2: SYSTEMS[systemInfo().platform],
        sdkVersion: kitVersion,
      },
      common: { token: '', sign: '' },
    },
  })
}

/** Offers a new version of the app, or replaces its screens and logic when only those are newer. */
export async function checkUpdate(resourceVersion: number) {
  if (update.is_there_new_version === 1) offerVersion(update.is_force_update === 1, resourceVersion)
  else await updateResources(resourceVersion)
}

function offerVersion(isForced: boolean, resourceVersion: number) {
  showModal({
    title: '更新提示！',
    content: '好消息！我们有新的版本可以更新啦！',
    showCancel: !isForced,
    async success({ confirm }) {
      if (!confirm) return updateResources(resourceVersion)
      await openUrlAndWait(update.update_url ?? '')
      // An iPhone lets no app end itself: there the dialog of a forced update comes back instead.
      if (systemInfo().platform !== 'ios') quitApp()
      else if (isForced) offerVersion(true, resourceVersion)
    },
  })
}

/** When anything goes wrong, the app goes on with what is installed. */
async function updateResources(installed: number) {
  const { resource_latest_version: latest = 0, resource_update_url: url = '' } = update
  if (latest <= installed || systemInfo().platform === 'web') return
  try {
    showLoading({ title: '资源更新中', mask: true })
    const file = await download(url).finally(hideLoading)
    const { isAuthentic } = await import('./resourcePackage')
    if (file.statusCode !== 200 || !(await isAuthentic(file.path, url))) return
    await installPackage(file.path)
    hideToast()
    restartApp()
  } catch (error) {
    console.warn('The resources were not updated', error)
  }
}
