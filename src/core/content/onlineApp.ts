import { requestRecord } from '@/core/client/requests'
import type { Flag } from '@/core/server/contract'

/** An education app, as a load for useRecord */
export const loadOnlineApp = (app_id: string, is_self_filter: Flag) =>
  requestRecord('shopOnlineAppDetail', { app_id, is_self_filter })
