import { sendEvent, WX_H5_BIND_SUCC } from '@/core/app/customEvent'
import { command, errorCode, sendRequest } from '@/core/server/client'
import { makeOptions } from '@/core/share/shareEntry'
import { forceWxLogin, hostPageAddress, loadAddress } from '@/kit/browser/hostPage'
import { ask, hideLoading, showLoading, showModal } from '@/kit/overlays'
import { relaunch } from '@/kit/pages'
import { updateLogin } from '../loginMgr'
import { isLogin } from '../userConfig'
import { wxUserInfo } from './wxH5Login'

interface WeChatCheck {
  uid?: string
  token?: string
  /** The WeChat identity that the code stands for */
  extra?: { nickname?: string; icon?: string }
  /** The account that has this identity already */
  name?: string
  /** The WeChat name that this account has already */
  nickname?: string
  /** Of the binding that waits for an answer */
  id?: string
}

const NO_NETWORK = '网络请求失败,请切换网络重试!'

/** Compares a WeChat identity with the signed-in account, and binds or logs in. */
export async function checkWeChatCode(returnAddress: string, code: string, isSilent: boolean) {
  if (!isLogin()) return retry('登录状态错误, 请重试', returnAddress)
  showLoading({ title: '检查微信登录状态', mask: true })
  const response = await sendRequest<WeChatCheck>(command.thirdEduGhVip, { code, extra: {} })
    .catch(() => null)
    .finally(hideLoading)
  if (!response) return retry(NO_NETWORK, returnAddress)

  const { retcode, body = {} } = response.data
  const question = questions[retcode]
  if (retcode !== errorCode.OK && !question) return forceWxLogin(returnAddress)
  wxUserInfo.updateInfo(body.extra?.nickname, body.extra?.icon)
  if (!question) return logIn(returnAddress, body)
  const isAgreed = isSilent && retcode === errorCode.ERR_WEIXIN_UNBOUND
  if (isAgreed || (await ask(question(body), '确定'))) await bind(body.id)
}

/** What to ask the user before the identity is bound, by the server's return code. */
const questions: Partial<Record<number, (body: WeChatCheck) => string>> = {
  [errorCode.ERR_WEIXIN_BOUND_OTHER_PEOPLE]: ({ name }) =>
    `检测到微信号${wxUserInfo.getNikeName()}已经与Velmora账号${name}绑定，要更换绑定为当前账号吗？`,
  [errorCode.ERR_WEIXIN_BOUND_SOMETHING]: ({ nickname }) =>
    `当前Velmora账号绑定的微信号是${nickname}，是否更改为${wxUserInfo.getNikeName()}？`,
  [errorCode.ERR_WEIXIN_UNBOUND]: () =>
    `当前Velmora账号还未绑定微信账号，容易错过重要消息，是否与微信号${wxUserInfo.getNikeName()}绑定？`,
}

async function logIn(returnAddress: string, { uid, token }: WeChatCheck) {
  if (uid && token) updateLogin(uid, token)
  await relaunch(`/${makeOptions(returnAddress).path ?? ''}`)
}

async function bind(id?: string) {
  const response = await sendRequest(command.thirdWeixinForceBind, { tmp_id: id }).catch(() => null)
  if (!response) return retry(NO_NETWORK, hostPageAddress())
  const { retcode } = response.data
  const isBound = retcode === errorCode.OK
  showModal({ content: isBound ? '绑定成功' : `绑定失败\n错误代码${retcode}`, confirmText: '确定', showCancel: false })
  if (isBound) sendEvent(WX_H5_BIND_SUCC)
}

const retry = (content: string, address: string) =>
  showModal({ content, confirmText: '重试', showCancel: false, success: () => loadAddress(address) })
