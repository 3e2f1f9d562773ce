/*
 * Binds or releases a QQ account, with the caller's `nickname` ref as the switch between the two:
 * a name leads to the question about releasing, '' straight to binding. Both ways pass through
 * `getQQLoginInfo`, which hands a fresh grant to the step given to it.
 */
import type { Ref } from 'vue'
import { checkRsp, sendRequest, submit } from '@/core/client/requests'
import { isQQInstalled } from '@/core/phone/nativeBridge'
import { isIos } from '@/core/share/webEdition'
import { oneAtATime } from '@/core/use/oneAtATime'
import { showModal } from '@/kit/overlays'
import { authorizeQQ, type QQAccount } from '@/kit/phone/qq'
import { tell, tellNotBound } from './boundApp'

/**
 * Not used yet. Binds the QQ account of this phone to the user, or releases it, which takes another grant. `nickname`
 * is its name, '' without one.
 */
export function useQQBinding(nickname: Ref<string>) {
  async function getQQLoginInfo(use: (account: QQAccount) => Promise<unknown>) {
    // Elsewhere than on iOS a missing app isn't noticed here, and `authorizeQQ` is asked
    // regardless.
    if (isIos() && !isQQInstalled()) return void tell('您还未安装QQ客户端')
    const account = await authorizeQQ()
    if (account) await use(account)
  }

  const qqBindAccount = oneAtATime(async (account: QQAccount) => {
    const reply = await sendRequest('bindQQ', account)
    // The name changes after the server has accepted, so a refusal leaves the ref as it was.
    if (checkRsp(reply)) nickname.value = reply.body.qq_nickname
    else await tellNotBound(reply.retcode, 'qq_binded_failure')
  })

  const qqCancelBind = oneAtATime(async (account: QQAccount) => {
    if (await submit('cancelBindQQ', account)) nickname.value = ''
  })

  const askToRelease = () =>
    showModal({
      content: '确定解除绑定QQ账号？',
      success: ({ confirm }) => confirm && getQQLoginInfo(qqCancelBind),
    })

  return async function onQQBindChange() {
    // Returns once the question is asked, not when the account is released.
    if (nickname.value) askToRelease()
    else await getQQLoginInfo(qqBindAccount)
  }
}
