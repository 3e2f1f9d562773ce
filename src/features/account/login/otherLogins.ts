import { checkRsp, type ServerReply, sendRequest, tellRefusal } from '@/core/client/requests'
import type { DataOf } from '@/core/server/contract'
import { autoLogin, bindPhone } from '@/core/user/loginMgr'
import { goBackPage, type LoginPurpose } from './loginReturn'

// Ways to sign in that the login screen has no buttons for. They lead on as its own ways do.

async function enter(purpose: LoginPurpose, reply: ServerReply<'qqLogin'>) {
  if (checkRsp(autoLogin(reply))) await goBackPage(purpose)
  else await tellRefusal(reply.retcode)
}

/** Not used yet. */
export const weixinLogin = async (purpose: LoginPurpose, data: DataOf<'weixinLogin'>) =>
  enter(purpose, await sendRequest('weixinLogin', data))

/** Not used yet. */
export const qqLogin = async (purpose: LoginPurpose, data: DataOf<'qqLogin'>) =>
  enter(purpose, await sendRequest('qqLogin', data))

/** Not used yet. */
export const thirdLogin = async (purpose: LoginPurpose, data: DataOf<'thirdLogin'>) =>
  enter(purpose, await sendRequest('thirdLogin', data))

/** Not used yet. Binds the number to the user who is signed in without one. */
export async function onBindPhone(purpose: LoginPurpose, proof: { phone: string; verify_code: string }) {
  if (checkRsp(await bindPhone(proof))) await goBackPage(purpose)
}
