/*
 * Sends WeChat's code to the server and acts on the return code. Success stores the identity,
 * updates the login and opens the return page; a code with an entry in the question table leads to
 * a binding once the user agrees; any other code starts the WeChat login again. Missing sessions
 * and missing answers end in a dialog whose button loads an address anew.
 */
import { sendEvent, WX_H5_BIND_SUCC } from '@/core/base/customEvent'
import { checkRsp, errorCode, ignoreNoAnswer, sendRequest } from '@/core/client/requests'
import { NO_NETWORK } from '@/core/phone/nativeBridge'
import type { Credentials, PendingBinding, WeChatIdentity } from '@/core/session/records'
import { isLogin } from '@/core/session/userAuth'
import { makeOptions } from '@/core/share/shareEntry'
import { forceWxLogin, hostPageAddress, loadAddress } from '@/kit/browser/hostPage'
import { ask, hideLoading, showLoading, showModal } from '@/kit/overlays'
import { isRegistered, relaunch } from '@/kit/pages'
import { updateLogin } from '../loginMgr'
import { wxUserInfo } from './wxUserInfo'

/** Compares a WeChat identity with the signed-in account, and binds or logs in. */
export async function checkWeChatCode(returnAddress: string, code: string, isSilent: boolean) {
  if (!isLogin()) return retry('登录状态错误, 请重试', returnAddress)
  showLoading({ title: '检查微信登录状态', mask: true })
  // A request without an answer becomes an empty reply here instead of an exception, and the
  // loading overlay goes away in both cases before any dialog opens.
  const reply = await sendRequest('thirdEduGhVip', { code, extra: {} }).catch(ignoreNoAnswer).finally(hideLoading)
  if (!reply) return retry(NO_NETWORK, returnAddress)
  if (checkRsp(reply)) {
    rememberIdentity(reply.body.extra)
    return logIn(returnAddress, reply.body)
  }

  const { retcode, body = {} } = reply
  const question = questions[retcode]
  if (!question) return forceWxLogin(returnAddress)
  // Has to precede the question: its text reads the nickname from wxUserInfo, not from the body.
  rememberIdentity(body.extra)
  // Advance consent covers only an account with no WeChat binding. The other two codes would
  // replace an existing binding, so they ask even when isSilent is set.
  const isAgreed = isSilent && retcode === errorCode.ERR_WEIXIN_UNBOUND
  if (isAgreed || (await ask(question(body), '确定'))) await bind(body.id)
}

/**
 * A missing identity clears the stored one, because updateInfo falls back to empty strings.
 */
const rememberIdentity = (identity?: WeChatIdentity) => wxUserInfo.updateInfo(identity?.nickname, identity?.icon)

/** What to ask the user before the identity is bound, by the server's return code. */
const questions: Partial<Record<number, (body: Partial<PendingBinding>) => string>> = {
  [errorCode.ERR_WEIXIN_BOUND_OTHER_PEOPLE]: ({ name }) =>
    `检测到微信号${wxUserInfo.getNikeName()}已经与Velmora账号${name}绑定，要更换绑定为当前账号吗？`,
  [errorCode.ERR_WEIXIN_BOUND_SOMETHING]: ({ nickname }) =>
    `当前Velmora账号绑定的微信号是${nickname}，是否更改为${wxUserInfo.getNikeName()}？`,
  [errorCode.ERR_WEIXIN_UNBOUND]: () =>
    `当前Velmora账号还未绑定微信账号，容易错过重要消息，是否与微信号${wxUserInfo.getNikeName()}绑定？`,
}

async function logIn(returnAddress: string, { uid, token }: Partial<Credentials>) {
  if (uid && token) updateLogin(uid, token)
  const page = `/${makeOptions(returnAddress).path ?? ''}`
  await relaunch(isRegistered(page) ? page : '/pages/index/index')
}

async function bind(id = '') {
  const reply = await sendRequest('thirdWeixinForceBind', { tmp_id: id }).catch(ignoreNoAnswer)
  if (!reply) return retry(NO_NETWORK, hostPageAddress())
  const { retcode } = reply
  const isBound = retcode === errorCode.OK
  showModal({ content: isBound ? '绑定成功' : `绑定失败\n错误代码${retcode}`, confirmText: '确定', showCancel: false })
  // Listeners hear only of a binding that the server confirmed with OK.
  if (isBound) sendEvent(WX_H5_BIND_SUCC)
}

const retry = (content: string, address: string) =>
  showModal({ content, confirmText: '重试', showCancel: false, success: () => loadAddress(address) })
