import { errorCode, requestRecord } from '@/core/server/client'
import type { DataOf } from '@/core/server/contract'

const GONE = [
  errorCode.ERR_THREAD_NOT_EXIST,
  errorCode.ERR_ASK_NOT_EXIST,
  errorCode.ERR_ANSWER_NOT_EXIST,
  errorCode.ERR_ANSWER_ID_NOT_EXIST,
  errorCode.ERR_DIARY_NOT_EXIST,
  errorCode.ERR_TARGET_NOT_EXISTS,
  errorCode.ERR_TARGET_DELETED,
]

/** Fetches what is to be edited. MISSING when it is gone, and nothing after a failure that may pass. */
export const fetchItem = <Name extends 'viewThread' | 'viewAsk' | 'viewAnswer' | 'diaryDetail'>(
  name: Name,
  data: DataOf<Name>,
) => requestRecord(name, data, GONE)
