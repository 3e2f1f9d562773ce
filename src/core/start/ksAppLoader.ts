import { askAppSource } from '@/core/appSource'
import { command, sendRequest } from '@/core/client'
import { setAppSource } from '@/core/config'
import { eEventType, registerEvent } from '@/core/customEvent'
import { InitUmverify } from '@/core/ksUmverify'
import { init as initNotices } from '@/core/noticeMgr'
import { services } from '@/core/services'
import { checkUpdate, requestUpdateInfo } from '@/core/start/appUpdater'
import { openFirstScreen } from '@/core/start/firstScreen'
import { heartBeat } from '@/core/start/heartbeat'
import { pushUrl } from '@/core/start/pushRoutes'
import { sendClickShare } from '@/core/statistics'
import { isLogin } from '@/core/userConfig'
import { cacheExpire } from '@/core/util/cacheExpire'
import { IsDevRuntime, onUmengEvent } from '@/core/util/nativeBridge'
import { appInfo } from '@/kit/device'
import { writeStorage } from '@/kit/storage'

const FLUSH_PERIOD = 10_000

export async function onAppLaunch() {
  const source = IsDevRuntime() ? 0 : await askAppSource()
  setAppSource(source) // the configuration loads while the version server answers
  if (!IsDevRuntime()) {
    if (!(await requestUpdateInfo())) return
    checkUpdate(appInfo().resourceVersion)
  }
  start(source)
}

export function onAppShow() {
  if (isLogin()) sendClickShare()
}

function start(source: number) {
  services.videoUpload.init()
  InitUmverify()
  void openFirstScreen(source)

  setInterval(onUmengEvent, FLUSH_PERIOD, 'Ks_Event_Flush')
  cacheExpire('circleCache')
  registerEvent(eEventType.LOGIN_SUCCESS, heartBeatAndPush)
  initNotices()
}

function heartBeatAndPush() {
  pushUrl()
  void heartBeat()
  void communityInit()
}

async function communityInit() {
  const reply = await sendRequest<{ is_focus_list: unknown }>(command.cmdCommunityInit).catch(() => null)
  const body = reply?.data.body
  if (body) writeStorage('is_focus_list', { is_focus_list: body.is_focus_list })
}
