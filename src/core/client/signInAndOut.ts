import { eEventType, sendEvent } from '@/core/base/customEvent'
import { askAppSource } from '@/core/phone/appSource'
import { TipNetworkError } from '@/core/phone/nativeBridge'
import { getDeviceId, sendClickShare, sendDeviceInfo } from '@/core/phone/statistics'
import { getSystemInfo } from '@/core/server/config'
import type { DataOf } from '@/core/server/contract'
import { sendChanges } from '@/core/server/line'
import { ignoreNoAnswer, NoAnswer } from '@/core/server/noAnswer'
import {
  directSendRequest,
  dropWaiting,
  onInvalidToken,
  READING_LIMIT,
  sendRequestPromise,
} from '@/core/server/requestQueue'
import { checkRsp } from '@/core/server/serverReply'
import { getSharer, visitorAttribution } from '@/core/session/attribution'
import { keepPagesForLostUser } from '@/core/session/lostUser'
import type { Credentials } from '@/core/session/records'
import { isLogin } from '@/core/session/userAuth'
import { isNobody, logout, SHORTEST_TOKEN, userInfo } from '@/core/session/userInfo'
import { boolean, text } from '@/kit/check'
import { readStorage, writeStorage } from '@/kit/io/storage'
import { toast } from '@/kit/overlays'
import { topRoute } from '@/kit/pages'
import { trackEvent } from '@/kit/phone/device'

/** A login that succeeds without naming a user is no answer, like any other broken reply. */
export function requireCredentials({ uid, token }: Partial<Credentials>): Credentials {
  if (text(uid) && uid && text(token) && token.length >= SHORTEST_TOKEN) return { uid, token }
  TipNetworkError()
  throw new NoAnswer('The login names no user')
}

/** Makes the user current, if one is given, and tells the app. */
export function completeLogin(user?: Credentials) {
  if (user) userInfo.commit('onLogin', user)
  sendEvent(eEventType.LOGIN_SUCCESS)
  sendDeviceInfo(getSystemInfo())
  sendClickShare()
}

/** Signs the user out. A visitor takes over a little later; the caller opens the next page meanwhile. */
export async function loginOut() {
  sendChanges()
  // Ends push messages to this phone. Whether the server agrees doesn't matter, so nobody hears of a refusal.
  await sendRequestPromise('updateUserPushNotifyId', { cid: '' }, { timeLimit: READING_LIMIT, isChange: true })
  logout()
  void registerVisitor()
}

onInvalidToken(replaceLostUser)

/** A server that forgets a visitor sooner than that, in ms, is asked for the next one only after a pause. */
const SHORTEST_LIFE = 60_000
const LONGEST_PAUSE = 60_000

let registeredAt = Number.NEGATIVE_INFINITY
let pause = 0
let nextRegistration: ReturnType<typeof setTimeout> | undefined

async function replaceLostUser() {
  keepPagesForLostUser()
  logout()
  if (Date.now() - registeredAt > SHORTEST_LIFE) {
    pause = 0
    return registerVisitor()
  }
  dropWaiting()
  registerLater()
}

/** Each pause is twice as long as the last one. */
function registerLater() {
  if (nextRegistration) return
  pause = Math.min(2 * pause || 1000, LONGEST_PAUSE)
  nextRegistration = setTimeout(() => {
    nextRegistration = undefined
    if (!isLogin()) void registerVisitor()
  }, pause)
}

let registration: Promise<void> | undefined

/** Lets the app use the server without an account. Ends when it has worked or failed. */
export async function registerVisitor() {
  // That page registers the invited person itself.
  if (topRoute() === 'pages/operation/invitation-download') return
  registration ??= requestVisitor()
    .catch(ignoreNoAnswer)
    .finally(() => {
      registration = undefined
      isNobody.value = !isLogin()
      if (isNobody.value) registerLater()
    })
  await registration
}

async function requestVisitor() {
  const source = await askAppSource().catch((error) => {
    toast({ title: error.message })
    return 0
  })
  const isDistributorInvited = topRoute() === 'mine/distributor/apply/apply'
  const data: DataOf<'userVisitorReg'> = {
    device_id: getDeviceId(),
    source,
    share_uid: getSharer(),
    attribution: visitorAttribution(),
    from_distributor_invite: isDistributorInvited ? 1 : undefined,
  }
  const keys = { Ks_Key_RegisterType: 'visitor', Ks_Key_Did: data.device_id, Ks_Key_Source: String(source) }
  trackEvent('Ks_Event_RegisterPre', keys)
  const exchange = await directSendRequest('userVisitorReg', data, READING_LIMIT).catch(ignoreNoAnswer)
  const reply = exchange?.reply
  writeStorage('newVisitorLogin', 'true')
  if (!checkRsp(reply)) {
    trackEvent('Ks_Event_RegisterFail', { ...keys, Ks_Key_Retcode: String(reply?.retcode ?? null) })
    return
  }
  const visitor = requireCredentials(reply.body)
  registeredAt = Date.now()
  trackEvent('Ks_Event_RegisterSucc', { ...keys, Ks_Key_Uid: visitor.uid })
  setTimeout(reportFirstOpen, 300)
  // Someone may have signed in while the answer was on its way.
  if (!isLogin()) completeLogin(visitor)
}

/** Tells the server of the first start of this installation, until it has heard it once. */
async function reportFirstOpen() {
  if (readStorage('isFirstSet', boolean)) return
  const exchange = await sendRequestPromise('cmdOpenAppFirst', {}, { timeLimit: READING_LIMIT, canWait: true }).catch(
    ignoreNoAnswer,
  )
  if (checkRsp(exchange?.reply)) writeStorage('isFirstSet', true)
}
