import { checkRsp, errorCode, sendRequest } from '@/core/server/client'
import type { Flag } from '@/core/server/contract'
import { MISSING } from '@/core/use/useRecord'

const GONE: number[] = [errorCode.ERR_TARGET_NOT_EXISTS, errorCode.ERR_TARGET_DELETED, errorCode.ERR_COURSE_NOT_EXIST]

/** An education app, as a load for useRecord */
export async function loadOnlineApp(app_id: string, is_self_filter: Flag) {
  const reply = await sendRequest('shopOnlineAppDetail', { app_id, is_self_filter })
  if (checkRsp(reply)) return reply.body
  return GONE.includes(reply.retcode) ? MISSING : undefined
}
