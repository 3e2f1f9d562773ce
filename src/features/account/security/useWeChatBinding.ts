import type { Ref } from 'vue'
import { checkRsp, sendRequest, submit } from '@/core/client/requests'
import { IsInstallWeiXin } from '@/core/phone/nativeBridge'
import { isWebEdition } from '@/core/share/webEdition'
import { getTextById } from '@/core/tables/dataMgr'
import { oneAtATime } from '@/core/use/oneAtATime'
import { showModal } from '@/kit/overlays'
import { push } from '@/kit/pages'
import { authorizeWeChat } from '@/kit/phone/wechat'
import { tell, tellNotBound } from './boundApp'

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
    else await tellNotBound(reply.retcode, 'wechat_binded_failure')
  })

  const askToRelease = async () =>
    showModal({
      content: await getTextById('unbind_weixin'),
      success: ({ confirm }) => confirm && wxCancelBind(),
    })

  const wxCancelBind = oneAtATime(async () => {
    if (await submit('cancelBindWX', {})) nickname.value = ''
  })

  /** A browser can't ask the WeChat app, so there the official account binds. */
  const onWXH5BindChange = () => push('/mine/attention/attentionH5', { type: 1 })

  return () => {
    if (nickname.value) return askToRelease()
    return isWebEdition() ? onWXH5BindChange() : getWXLoginInfo()
  }
}
