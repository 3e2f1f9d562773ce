import { checkRsp, errorCode, sendRequest } from '@/core/server/client'
import type { BodyOf, DataOf } from '@/core/server/contract'
import { MISSING } from '@/core/use/useRecord'

const GONE: number[] = [
  errorCode.ERR_THREAD_NOT_EXIST,
  errorCode.ERR_ASK_NOT_EXIST,
  errorCode.ERR_ANSWER_NOT_EXIST,
  errorCode.ERR_ANSWER_ID_NOT_EXIST,
  errorCode.ERR_DIARY_NOT_EXIST,
  errorCode.ERR_TARGET_NOT_EXISTS,
  errorCode.ERR_TARGET_DELETED,
]

/** Fetches what is to be edited. MISSING when it is gone, and nothing after a failure that may pass. */
export async function fetchItem<Name extends 'viewThread' | 'viewAsk' | 'viewAnswer' | 'diaryDetail'>(
  name: Name,
  data: DataOf<Name>,
): Promise<BodyOf<Name> | typeof MISSING | undefined> {
  const reply = await sendRequest(name, data)
  if (checkRsp(reply)) return reply.body
  return GONE.includes(reply.retcode) ? MISSING : undefined
}
