import { eEventType, sendEvent } from '@/core/app/customEvent'
import * as statistics from '@/core/phone/statistics'
import { checkRsp, command, type HttpResponse, sendRequest } from '@/core/server/client'
import { getShareInfo, setNewUserRewardInfo, setShareInfo } from '@/core/server/config'
import { alertErrorString } from '@/core/server/errorText'
import { loginAttribution } from '@/core/share/attribution'
import { sharedPageType } from '@/core/share/shareLinks'
import { readStorage } from '@/kit/io/storage'
import { systemInfo, trackEvent } from '@/kit/phone/device'
import { completeLogin, type LoginResult, registerVisitor } from './session'
import {
  commitTemporaryConfig,
  getTemporaryConfig,
  isLogin,
  setIsNewUser,
  type UserState,
  userInfo,
} from './userConfig'

export { type LoginResult, loginOut } from './session'

type LoginResponse = HttpResponse<LoginResult>

/** Signs the user of a successful answer in. */
export function autoLogin(response: LoginResponse): LoginResponse {
  if (checkRsp(response.data)) completeLogin(response.data.body)
  return response
}

/** Brings back the user of the last run; without one a visitor is registered. */
export async function localLogin() {
  userInfo.commit('restoreLocal', readStorage<Partial<UserState>>('userInfo') || {})
  if (isLogin()) completeLogin()
  else await registerVisitor()
}

/** Takes over a user who signed in elsewhere. */
export function updateLogin(uid: string, token: string) {
  if (uid === userInfo.getUid) userInfo.commit('onLogin', { uid, token })
  else completeLogin({ uid, token })
}

interface ErrorOption {
  showError?: boolean
}

/** Signs in by password, or by SMS code, which also makes an account for a number without one. */
export async function phoneLogin(
  login: { phone: string; password: string } | { phone: string; verify_code: string },
  options?: ErrorOption,
): Promise<LoginResponse> {
  if (!('password' in login)) return codeLogin(login, options)
  const { phone, password } = login
  return autoLogin(await sendRequest<LoginResult>(command.loginByPwd, { phone, password }, options))
}

async function codeLogin(login: { phone: string; verify_code: string }, options?: ErrorOption) {
  const data = { ...login, device_id: statistics.getDeviceId(), attribution: loginAttribution() }
  const response = await sendRequest<LoginResult>(command.reg, data, options)
  const share = takeDistributorShare() // left by the visitor, whose values are out of reach after the login
  setNewUserRewardInfo(response.data.body?.be_invited_reward_list)
  autoLogin(response)
  takeDistributorShare()
  if (checkRsp(response.data) && response.data.body.is_new === 1) welcomeNewUser(response.data.body.uid, share)
  return response
}

interface DistributorShare {
  itemId: string
  pageId?: string
  shareUid: string
}

function takeDistributorShare() {
  const share = getTemporaryConfig<DistributorShare | ''>('distributorShare')
  commitTemporaryConfig('distributorShare', '')
  return share
}

function welcomeNewUser(uid: string, share: DistributorShare | '' | null) {
  trackEvent('Um_Event_RegisterSuc', { Um_Key_RegisterType: 'phone_verify_code', Um_Key_UserID: uid })
  trackEvent('__register', { userid: uid })
  if (share) creditDistributor(share)
  setIsNewUser(true)
  reportShareRegister()
}

function creditDistributor({ itemId, pageId = '', shareUid }: DistributorShare) {
  const page_type = pageId ? sharedPageType(pageId) : 0
  const data = { item_id: itemId, page_id: pageId, page_type, share_uid: shareUid }
  void sendRequest(command.cmdMarketShareRegUser, data).catch(() => {}) // the login has succeeded all the same
}

/** Reports that a shared link has won a new user. */
function reportShareRegister() {
  const share = getShareInfo()
  if (!share.info) return
  const type = statistics.ePagUserOerationType.clickShareReg
  statistics.sendEvent('onClikeOperation', { ...share.info, type })
  setShareInfo({ ...share, is_used: true })
}

export async function forgetPasswordLogin(data: { phone: string; verify_code: string; new_password: string }) {
  return autoLogin(await sendRequest<LoginResult>(command.forgetpwd, data))
}

/** Binds a number to the signed-in user, whose new token carries the higher level. */
export async function bindPhone(data: { phone: string; verify_code: string }): Promise<LoginResponse> {
  const device_id = statistics.getDeviceId()
  const response = await sendRequest<LoginResult>(command.modifyPhone, { ...data, device_id })
  const { data: reply } = response
  if (!checkRsp(reply)) {
    await alertErrorString(reply.retcode)
    return response
  }
  setNewUserRewardInfo(reply.body.be_invited_reward_list)
  reply.body.uid = userInfo.getUid ?? reply.body.uid
  return autoLogin(response)
}

interface WechatInfo {
  encryptedData: string
  iv: string
  userInfo?: object
}

export async function wxLoginOfficial(code: string, { encryptedData, iv, userInfo }: WechatInfo) {
  const data = { code, encryptedData, iv, userInfo }
  const response = await sendRequest<LoginResult>(command.thirdLoginMiniOfficial, data)
  if (checkRsp(response.data) && response.data.body.is_new) {
    sendEvent(eEventType.WX_NEW_USER_LOGIN)
    reportShareRegister()
  }
  return autoLogin(response)
}

export async function wxAuthorizeBindPhone(code: string, { encryptedData, iv }: WechatInfo) {
  return autoLogin(await sendRequest<LoginResult>(command.bindPhoneMini, { encryptedData, iv, code }))
}

/** Signs in with the number of the SIM card, or only learns it. Answers null when the network fails. */
export async function UmverifyOneKeyLogin(token: string, isLoggingIn = true): Promise<LoginResponse | null> {
  const channel = systemInfo().platform === 'ios' ? 1 : 2
  const data = { token, channel, attribution: loginAttribution() }
  const response = await sendRequest<LoginResult>(command.userOneClickLogin, data).catch(() => null)
  return response && isLoggingIn ? autoLogin(response) : response
}
