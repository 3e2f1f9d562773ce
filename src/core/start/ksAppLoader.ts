import { cacheExpire } from '@/core/app/cacheExpire'
import { eEventType, registerEvent } from '@/core/app/customEvent'
import { init as initNotices } from '@/core/app/noticeMgr'
import { services } from '@/core/app/services'
import { askAppSource } from '@/core/phone/appSource'
import { IsDevRuntime, onUmengEvent } from '@/core/phone/nativeBridge'
import { sendClickShare } from '@/core/phone/statistics'
import { command, sendRequest } from '@/core/server/client'
import { setAppSource } from '@/core/server/config'
import { InitUmverify } from '@/core/user/providers/ksUmverify'
import { isLogin } from '@/core/user/userConfig'
import { writeStorage } from '@/kit/io/storage'
import { appInfo } from '@/kit/phone/device'
import { checkUpdate, requestUpdateInfo } from './appUpdater'
import { openFirstScreen } from './firstScreen'
import { heartBeat } from './heartbeat'
import { pushUrl } from './pushRoutes'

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
