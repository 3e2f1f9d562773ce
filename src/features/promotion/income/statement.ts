import { checkRsp, errorCode, sendRequest } from '@/core/server/client'
import type { CommandName, DataOf } from '@/core/server/contract'
import { onUserShow } from '@/core/user/currentUser'
import { checkUserAuthAndJump, USER_AUTH, userInfo } from '@/core/user/userConfig'
import { switchTab } from '@/kit/pages'

/** The body of a page of income. A user who is no distributor is led to the home tab. */
export async function requestIncome<Name extends CommandName>(name: Name, data: DataOf<Name>) {
  const reply = await sendRequest(name, data)
  if (checkRsp(reply)) return reply.body
  if (reply.retcode === errorCode.ERR_NOT_DISTRIBUTOR) void switchTab('/pages/index/index')
}

/** Asks for a bound phone at every show, and loads once for each user who has one. */
export function onFirstShowToUser(load: () => void) {
  let loadedFor: string | undefined
  onUserShow(() => {
    if (!checkUserAuthAndJump(USER_AUTH.AUTH_PHONE) || loadedFor === userInfo.getUid) return
    loadedFor = userInfo.getUid
    load()
  })
}
