import { shorten } from '@/core/format/text'
import { checkRsp, errorCode, sendRequest } from '@/core/server/client'
import type { Flag } from '@/core/server/contract'
import { MISSING } from '@/core/use/useRecord'
import type { OnlineApp } from './records'

const GONE: number[] = [errorCode.ERR_TARGET_NOT_EXISTS, errorCode.ERR_TARGET_DELETED, errorCode.ERR_COURSE_NOT_EXIST]

/** A load for useRecord. */
export async function loadOnlineApp(app_id: string, is_self_filter: Flag) {
  const reply = await sendRequest('shopOnlineAppDetail', { app_id, is_self_filter })
  if (checkRsp(reply)) return reply.body
  return GONE.includes(reply.retcode) ? MISSING : undefined
}

const LONGEST_TITLE = 12

/** What stands in the title bar of an app's page; `usual` until the app is there. */
export const barTitle = (app: Pick<OnlineApp, 'title'> | undefined, usual: string) =>
  shorten(app?.title ?? usual, LONGEST_TITLE)
