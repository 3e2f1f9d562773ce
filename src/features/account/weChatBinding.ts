/*
 * Switches the tie between the user and a WeChat account through one returned function: a filled
 * `nickname` leads to the release, an empty one to the binding. Both paths write `nickname` only
 * after the server has accepted, so the next call takes the other branch. A refusal leaves it as
 * it was and is told to the user.
 */
import type { Ref } from 'vue'
import { getTextByLang } from '@/core/format/text'
import { IsInstallWeiXin } from '@/core/phone/nativeBridge'
import { checkRsp, command, errorCode, sendRequest } from '@/core/server/client'
import { alertErrorString } from '@/core/server/errorText'
import { oneAtATime } from '@/core/use/oneAtATime'
import { showModal } from '@/kit/overlays'
import { authorizeWeChat } from '@/kit/phone/wechat'

const tell = (content: string) => showModal({ content, showCancel: false })

/** Binds the WeChat account of this phone to the user, or releases it. `nickname` is its name, '' without one. */
export function useWeChatBinding(nickname: Ref<string>) {
  async function getWXLoginInfo() {
    if (!IsInstallWeiXin()) return tell('您还未安装微信客户端')
    const code = await authorizeWeChat()
    // Without a code the binding ends here, and no request is sent.
    if (code) await wxBindAccount(code)
  }

  const wxBindAccount = oneAtATime(async (code: string) => {
    // A request that throws becomes null, so that neither error branch below runs and the nickname
    // stays.
    const response = await sendRequest<{ wx_nickname: string }>(command.bindWX, { code }).catch(() => null)
    if (checkRsp(response?.data)) nickname.value = response.data.body.wx_nickname
    else if (response?.data.retcode === errorCode.ERR_THIRD_BIND_REPEAT)
      tell(await getTextByLang('wechat_binded_failure'))
    else if (response) await alertErrorString(response.data.retcode)
  })

  const askToRelease = async () =>
    showModal({
      content: await getTextByLang('unbind_weixin'),
      // Only a confirmed dialog releases the account; closing it otherwise sends nothing.
      success: ({ confirm }) => confirm && wxCancelBind(),
    })

  const wxCancelBind = oneAtATime(async () => {
    const response = await sendRequest(command.cancelBindWX).catch(() => null)
    if (checkRsp(response?.data)) nickname.value = ''
    else if (response) await alertErrorString(response.data.retcode)
  })

  return () => (nickname.value ? askToRelease() : getWXLoginInfo())
}
