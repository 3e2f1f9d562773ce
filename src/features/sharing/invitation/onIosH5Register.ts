import { checkRsp, errorCode, sendRequest, tellRefusal } from '@/core/client/requests'
import { oneAtATime } from '@/core/use/oneAtATime'
import { phoneLogin } from '@/core/user/loginMgr'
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
  const reply = await phoneLogin({ phone, verify_code: inputCode })
  if (checkRsp(reply)) await relaunch('/pages/index/index')
  else await tellRefusal(reply.retcode)
})
