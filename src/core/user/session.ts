import { eEventType, sendEvent } from '@/core/app/customEvent'
import { askAppSource } from '@/core/phone/appSource'
import { getDeviceId, sendClickShare, sendDeviceInfo } from '@/core/phone/statistics'
import { command } from '@/core/server/command'
import { getSystemInfo, type NewUserReward } from '@/core/server/config'
import { directSendRequest, onInvalidToken, sendRequestPromise } from '@/core/server/requestQueue'
import { checkRsp } from '@/core/server/serverReply'
import { getSharer, visitorAttribution } from '@/core/share/attribution'
import { readStorage, writeStorage } from '@/kit/io/storage'
import { toast } from '@/kit/overlays'
import { topRoute } from '@/kit/pages'
import { trackEvent } from '@/kit/phone/device'
import { isLogin, logout, userInfo } from './userConfig'

/** What every command that signs a user in answers. */
export interface LoginResult {
  uid: string
  token: string
  /** 1 when the command made the account */
  is_new?: number
  be_invited_reward_list?: NewUserReward[]
  phone?: string
}

/** Makes the user current, if one is given, and tells the app. */
export function completeLogin(user?: Pick<LoginResult, 'uid' | 'token'>) {
  if (user) userInfo.commit('onLogin', user)
  sendEvent(eEventType.LOGIN_SUCCESS)
  sendDeviceInfo(getSystemInfo())
  sendClickShare()
}

/** Signs the user out. A visitor takes over a little later; the caller opens the next page meanwhile. */
export async function loginOut() {
  // Ends push messages to this phone. Whether the server agrees doesn't matter, so nobody hears of a refusal.
  await sendRequestPromise(command.updateUserPushNotifyId, { cid: '' })
  void replaceUser()
}

onInvalidToken(replaceUser)

function replaceUser() {
  logout()
  return registerVisitor()
}

let registration: Promise<void> | undefined

/** Lets the app use the server without an account. Ends when it has worked or failed. */
export async function registerVisitor() {
  // That page registers the invited person itself.
  if (topRoute() === 'pages/operation/invitation-download') return
  registration ??= requestVisitor().finally(() => {
    registration = undefined
  })
  await registration
}

async function requestVisitor() {
  const source = await askAppSource().catch((error) => {
    toast({ title: error.message })
    return 0
  })
  const isDistributorInvited = topRoute() === 'mine/distributor/apply/apply'
  const data = {
    device_id: getDeviceId(),
    source,
    share_uid: getSharer(),
    attribution: visitorAttribution(),
    from_distributor_invite: isDistributorInvited ? 1 : undefined,
  }
  const keys = { Ks_Key_RegisterType: 'visitor', Ks_Key_Did: data.device_id, Ks_Key_Source: String(source) }
  trackEvent('Ks_Event_RegisterPre', keys)
  const response = await directSendRequest<LoginResult>(command.userVisitorReg, data).catch(() => null)
  const reply = response?.data
  writeStorage('newVisitorLogin', 'true')
  if (!checkRsp(reply)) {
    trackEvent('Ks_Event_RegisterFail', { ...keys, Ks_Key_Retcode: String(reply?.retcode ?? null) })
    return
  }
  trackEvent('Ks_Event_RegisterSucc', { ...keys, Ks_Key_Uid: reply.body.uid })
  setTimeout(reportFirstOpen, 300)
  // Someone may have signed in while the answer was on its way.
  if (!isLogin()) completeLogin(reply.body)
}

/** Once per installation */
async function reportFirstOpen() {
  if (readStorage('isFirstSet')) return
  const response = await sendRequestPromise(command.cmdOpenAppFirst, {}).catch(() => null)
  if (checkRsp(response?.data)) writeStorage('isFirstSet', true)
}
