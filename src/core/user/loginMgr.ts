import { eEventType, sendEvent } from '@/core/base/customEvent'
import { alertErrorString } from '@/core/client/errorText'
import { checkRsp, ignoreNoAnswer, type ServerReply, sendRequest } from '@/core/client/requests'
import { completeLogin, registerVisitor, requireCredentials } from '@/core/client/signInAndOut'
import * as statistics from '@/core/phone/statistics'
import { loginAttribution } from '@/core/session/attribution'
import type { DistributorShare } from '@/core/session/records'
import { getShareInfo, setShareInfo } from '@/core/session/shareInfo'
import { readStoredUsers } from '@/core/session/storedUser'
import { take } from '@/core/session/temporaryConfig'
import { isLogin } from '@/core/session/userAuth'
import { setIsNewUser, userInfo } from '@/core/session/userInfo'
import { sharedPageType } from '@/core/share/shareLinks'
import { systemInfo, trackEvent } from '@/kit/phone/device'
import { modifyPhone, resetPassword } from './accountClient'
import { setNewUserRewardInfo } from './newUserRewards'

export { loginOut } from '@/core/client/signInAndOut'

// A login answers the server's reply, and fails with NoAnswer as sendRequest does.
type LoginReply = ServerReply<'reg'>

/** Signs the user of a successful answer in. */
export function autoLogin(reply: LoginReply): LoginReply {
  if (checkRsp(reply)) completeLogin(requireCredentials(reply.body))
  return reply
}

/** Brings back the user of the last run; without one a visitor is registered. */
export async function localLogin() {
  userInfo.commit('restoreLocal', readStoredUsers())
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
): Promise<LoginReply> {
  if (!('password' in login)) return codeLogin(login, options)
  const { phone, password } = login
  return autoLogin(await sendRequest('loginByPwd', { phone, password }, options))
}

async function codeLogin(login: { phone: string; verify_code: string }, options?: ErrorOption) {
  const data = { ...login, device_id: statistics.getDeviceId(), attribution: loginAttribution() }
  const reply = await sendRequest('reg', data, options)
  const share = take('distributorShare') // left by the visitor, whose values are out of reach after the login
  if (!checkRsp(reply)) return reply
  setNewUserRewardInfo(reply.body.be_invited_reward_list)
  autoLogin(reply)
  take('distributorShare')
  if (reply.body.is_new === 1) welcomeNewUser(reply.body.uid, share)
  return reply
}

function welcomeNewUser(uid: string, share: DistributorShare | null) {
  trackEvent('Um_Event_RegisterSuc', { Um_Key_RegisterType: 'phone_verify_code', Um_Key_UserID: uid })
  trackEvent('__register', { userid: uid })
  if (share) void creditDistributor(share)
  setIsNewUser(true)
  reportShareRegister()
}

/** In ms */
const CREDIT_PAUSES = [2000, 10_000]

/** A customer is won only once, so a report that gets no answer is repeated, as long as the same user is signed in. */
export async function creditDistributor({ itemId, pageId = '', shareUid }: DistributorShare) {
  const uid = userInfo.getUid
  const data = { item_id: itemId, page_id: pageId, page_type: pageId ? sharedPageType(pageId) : 0, share_uid: shareUid }
  const report = () => sendRequest('cmdMarketShareRegUser', data, { canWait: true }).catch(ignoreNoAnswer)

  if (await report()) return
  for (const pause of CREDIT_PAUSES) {
    await new Promise((resolve) => setTimeout(resolve, pause))
    if (userInfo.getUid !== uid || (await report())) return
  }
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
  const reply = await resetPassword(data)
  if (checkRsp(reply)) completeLogin(requireCredentials(reply.body))
  return reply
}

/** Binds a number to the signed-in user, whose new token carries the higher level. */
export async function bindPhone({ phone, verify_code }: { phone: string; verify_code: string }) {
  const reply = await modifyPhone(phone, verify_code)
  if (checkRsp(reply)) {
    setNewUserRewardInfo(reply.body.be_invited_reward_list)
    completeLogin(requireCredentials({ uid: userInfo.getUid, token: reply.body.token }))
  } else await alertErrorString(reply.retcode)
  return reply
}

interface WechatInfo {
  encryptedData: string
  iv: string
  userInfo?: object
}

export async function wxLoginOfficial(code: string, { encryptedData, iv, userInfo }: WechatInfo) {
  const reply = await sendRequest('thirdLoginMiniOfficial', { code, encryptedData, iv, userInfo })
  if (checkRsp(reply) && reply.body.is_new) {
    sendEvent(eEventType.WX_NEW_USER_LOGIN)
    reportShareRegister()
  }
  return autoLogin(reply)
}

export async function wxAuthorizeBindPhone(code: string, { encryptedData, iv }: WechatInfo) {
  return autoLogin(await sendRequest('bindPhoneMini', { encryptedData, iv, code }))
}

/** Tells the server which of the carrier's services has issued a token. */
export const carrierChannel = () => (systemInfo().platform === 'ios' ? 1 : 2)

/** Signs in with the number of the SIM card, or only learns it. */
export async function UmverifyOneKeyLogin(token: string, isLoggingIn = true): Promise<LoginReply> {
  const channel = carrierChannel()
  const reply = await sendRequest('userOneClickLogin', { token, channel, attribution: loginAttribution() })
  if (isLoggingIn) return autoLogin(reply)
  if (checkRsp(reply)) requireCredentials(reply.body)
  return reply
}
