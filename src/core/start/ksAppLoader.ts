/*
 * Takes the app from its launch to the first screen: it learns the source of the installation,
 * checks the version, starts the services and then opens a screen. Whatever happens on the way,
 * the launch ends by releasing the commands that wait for a user. A successful login, announced as
 * an event, opens a pending link and starts the heartbeat.
 */
import { cacheExpire } from '@/core/base/cacheExpire'
import { eEventType, registerEvent } from '@/core/base/customEvent'
import { init as initNotices } from '@/core/base/noticeMgr'
import { requestBody } from '@/core/client/requests'
import { askAppSource } from '@/core/phone/appSource'
import { IsDevRuntime, onUmengEvent } from '@/core/phone/nativeBridge'
import { sendClickShare } from '@/core/phone/statistics'
import { getAppConfig, setAppSource } from '@/core/server/config'
import { followOtherTabs } from '@/core/session/otherTabs'
import { readStoredUsers } from '@/core/session/storedUser'
import { isLogin } from '@/core/session/userAuth'
import { markUserRestored, userInfo } from '@/core/session/userInfo'
import { InitUmverify } from '@/core/user/providers/ksUmverify'
import { writeStorage } from '@/kit/io/storage'
import { appInfo } from '@/kit/phone/device'
import { openFirstScreen } from './firstScreen'
import { heartBeat } from './heartbeat'
import { pushUrl } from './links/pushRoutes'
import { services } from './services'
import { checkUpdate, requestUpdateInfo } from './update/appUpdater'

const FLUSH_PERIOD = 10_000

export async function onAppLaunch() {
  try {
    await checkVersionAndStart()
  } finally {
    // Commands wait for the user. A start that broke off must not keep them waiting, nor send them for nobody.
    if (!userInfo.getUid) userInfo.commit('restoreLocal', readStoredUsers())
    markUserRestored()
  }
}

async function checkVersionAndStart() {
  // A development run gets source 0, which asks for no agreement, and skips the version check
  // below.
  const source = IsDevRuntime() ? 0 : await askAppSource()
  setAppSource(source)
  void getAppConfig() // it loads while the version server answers
  if (!IsDevRuntime()) {
    // Without an answer no service starts and no screen opens; only the cleanup in onAppLaunch
    // still runs.
    if (!(await requestUpdateInfo())) return
    // Not awaited, so the start goes on while an update is offered or loaded.
    checkUpdate(appInfo().resourceVersion)
  }
  await start(source)
}

export function onAppShow() {
  if (isLogin()) sendClickShare()
}

async function start(source: number) {
  services.videoUpload.init()
  InitUmverify()
  setInterval(onUmengEvent, FLUSH_PERIOD, 'Ks_Event_Flush')
  cacheExpire('circleCache')
  // Has to be registered before openFirstScreen restores the user, or a login during that would
  // find no listener.
  registerEvent(eEventType.LOGIN_SUCCESS, heartBeatAndPush)
  initNotices()
  followOtherTabs()
  await openFirstScreen(source)
}

function heartBeatAndPush() {
  pushUrl()
  void heartBeat()
  void communityInit()
}

async function communityInit() {
  const body = await requestBody('cmdCommunityInit', {}, { canWait: true })
  // Without a body the value of an earlier run stays in storage.
  if (body) writeStorage('is_focus_list', { is_focus_list: body.is_focus_list })
}
