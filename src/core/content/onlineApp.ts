import { errorCode, requestRecord } from '@/core/server/client'
import type { Flag } from '@/core/server/contract'

const GONE = [errorCode.ERR_TARGET_NOT_EXISTS, errorCode.ERR_TARGET_DELETED, errorCode.ERR_COURSE_NOT_EXIST]

/** An education app, as a load for useRecord */
export const loadOnlineApp = (app_id: string, is_self_filter: Flag) =>
  requestRecord('shopOnlineAppDetail', { app_id, is_self_filter }, GONE)
