import type { Ref } from 'vue'
import { IsInstallWeiXin } from '@/core/phone/nativeBridge'
import { checkRsp, errorCode, sendRequest, submit, tellRefusal } from '@/core/server/client'
import { getTextById } from '@/core/tables/dataMgr'
import { oneAtATime } from '@/core/use/oneAtATime'
import { showModal } from '@/kit/overlays'
import { authorizeWeChat } from '@/kit/phone/wechat'

const tell = (content: string) => showModal({ content, showCancel: false })

/** Binds the WeChat account of this phone to the user, or releases it. `nickname` is its name, '' without one. */
export function useWeChatBinding(nickname: Ref<string>) {
  async function getWXLoginInfo() {
    if (!IsInstallWeiXin()) return tell('您还未安装微信客户端')
    const code = await authorizeWeChat()
    if (code) await wxBindAccount(code)
  }

  const wxBindAccount = oneAtATime(async (code: string) => {
    const reply = await sendRequest('bindWX', { code })
    if (checkRsp(reply)) nickname.value = reply.body.wx_nickname
    else if (reply.retcode === errorCode.ERR_THIRD_BIND_REPEAT) tell(await getTextById('wechat_binded_failure'))
    else await tellRefusal(reply.retcode)
  })

  const askToRelease = async () =>
    showModal({
      content: await getTextById('unbind_weixin'),
      success: ({ confirm }) => confirm && wxCancelBind(),
    })

  const wxCancelBind = oneAtATime(async () => {
    if (await submit('cancelBindWX', {})) nickname.value = ''
  })

  return () => (nickname.value ? askToRelease() : getWXLoginInfo())
}
