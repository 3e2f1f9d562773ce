import { checkRsp, errorCode, sendRequest, tellRefusal } from '@/core/client/requests'
import { oneAtATime } from '@/core/use/oneAtATime'
import { phoneLogin } from '@/core/user/loginMgr'
import { mayHaveWorked, withCode } from '@/core/user/usedCode'
import { VERIFY_CODE_LEGNTH } from '@/features/account'
import { toast } from '@/kit/overlays'
import { relaunch } from '@/kit/pages'
import { creditOf, type Invitation } from './invitation'

// The second comes when an earlier try got as far as this.
const CREDITED: number[] = [errorCode.OK, errorCode.ERR_HAVE_INVITE_DOWNLOAD]

/**
 * Not used yet. Registers an invited person in the browser, by the code from an SMS, and opens the home tab. The
 * inviter is reported first: an account that exists already credits nobody.
 */
export const onIosH5Register = oneAtATime(async (invitation: Invitation, phone: string, inputCode: string) => {
  if (inputCode.length < VERIFY_CODE_LEGNTH) return toast({ title: '验证码不正确，请重新填写或申请' })
  if (invitation.uid) {
    const { retcode } = await sendRequest('cmdInviteDownload', creditOf(invitation, phone))
    if (!CREDITED.includes(retcode)) return tellRefusal(retcode)
  }
  const proof = { phone, verify_code: inputCode }
  const reply = await withCode(proof, phoneLogin(proof))
  if (checkRsp(reply)) return relaunch('/pages/index/index')
  if (!mayHaveWorked(reply.retcode, proof)) return tellRefusal(reply.retcode)
  await relaunch('/pages/login/login')
  toast({ title: '可能已注册成功，请登录' })
})
