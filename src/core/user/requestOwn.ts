import { checkRsp, errorCode, requestReply } from '@/core/client/requests'
import type { BodyOf, DataOf, ReadingName } from '@/core/server/contract'
import { checkUserAuth, USER_AUTH } from '@/core/session/userAuth'
import { switchTab } from '@/kit/pages'

/**
 * Reads what only its distributor may see. A user who is none is led to the home tab, and so is one who gets the code
 * `notMine` for another's customer, member or record. A visitor may be one whose session was lost: she keeps her page.
 */
export async function requestOwn<Name extends ReadingName>(
  name: Name,
  data: DataOf<Name>,
  notMine?: number,
): Promise<BodyOf<Name> | undefined> {
  const reply = await requestReply(name, data)
  if (checkRsp(reply)) return reply.body
  const isStranger = reply.retcode === errorCode.ERR_NOT_DISTRIBUTOR || reply.retcode === notMine
  if (isStranger && checkUserAuth(USER_AUTH.REGISTED)) void switchTab('/pages/index/index')
}
