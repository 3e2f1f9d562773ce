import { checkRsp, ignoreNoAnswer, requestBody, submit, tellRefusal } from '@/core/client/requests'
import type { LoginResult } from '@/core/session/records'
import { carrierChannel, UmverifyOneKeyLogin } from '@/core/user/loginMgr'
import { GetVerifyToken, OpenLoginPage } from '@/core/user/providers/ksUmverify'
import { md5 } from '@/kit/io/md5'
import { hideLoading, showLoading, toast } from '@/kit/overlays'

// The carrier vouches for the number of the SIM card, so that nobody has to type it or a code.

interface CarrierAnswer {
  code: string
  /** Proves the number once */
  token: string
  msg?: string
}

export const PROVED = '600000'

/** By the code of the answer; nothing is said to a user who closed the page (700000) or wants another number. */
const loginFaults: Record<string, string> = {
  700000: '',
  700001: '',
  600015: '获取失败',
  600007: '未检测到sim卡',
  600008: '蜂窝网络未开启',
}

/** Undefined where the phone has no such service. */
async function read(result: Promise<string | undefined>): Promise<CarrierAnswer | undefined> {
  const text = await result
  return text === undefined ? undefined : JSON.parse(text)
}

/** Shows the carrier's page, to log in or to prove the number. */
export const askCarrier = (isLogin = true) => read(OpenLoginPage(isLogin))

/** Signs in by the carrier's page. Null when that fails, which the user has been told. */
export async function umverifyOneKeyLogin(isLogin = true): Promise<LoginResult | null> {
  showLoading({ title: '正在获取', mask: true })
  const answer = await askCarrier(isLogin).finally(hideLoading)
  if (!answer) return null
  if (answer.code !== PROVED) {
    const title = loginFaults[answer.code] ?? `获取失败，请重试(${answer.code})`
    if (title) toast({ title })
    return null
  }
  showLoading({ mask: true })
  return presentToken(answer.token, true).finally(hideLoading)
}

/** Has the server name the owner of the carrier's token. Null when it doesn't, which the user has been told. */
export async function presentToken(token: string, isLoggingIn: boolean): Promise<LoginResult | null> {
  const reply = await UmverifyOneKeyLogin(token, isLoggingIn).catch(ignoreNoAnswer)
  if (checkRsp(reply)) return reply.body
  if (reply) await tellRefusal(reply.retcode)
  return null
}

const proof = (token: string) => ({ token, channel: carrierChannel() })

/** Whether the phone in hand has the number of the signed-in account. */
export async function umverifyCheckIsMyPhoneNumber(): Promise<boolean> {
  const answer = await read(GetVerifyToken())
  if (answer?.code !== PROVED) return false
  return (await requestBody('userOneClickCheck', proof(answer.token)))?.need_verify === 0
}

export function toastCarrierFault({ code, msg }: CarrierAnswer) {
  toast({ title: msg || `错误代码(${code})` })
}

/** Gives the account of the phone's number a new password. When that fails, the user has been told. */
export async function umverifyOnekeyModify(password: string): Promise<boolean> {
  const answer = await read(GetVerifyToken())
  if (!answer) return false
  if (answer.code !== PROVED) {
    toastCarrierFault(answer)
    return false
  }
  return Boolean(await submit('userOneClickPassword', { ...proof(answer.token), password: md5(password) }))
}
