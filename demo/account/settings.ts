/*
 * Stores each user's push settings and collects what the app reports. Settings are read and
 * changed per user, while reports from everybody go into one shared list through `keep`, which
 * appends them with the command's name and the sender's uid.
 */
import type { CommandName } from '../../src/core/server/contract.ts'
import type { PushStatus } from '../../src/features/account/commands.ts'
import { listOf, number, record, shaped, text } from '../../src/kit/check.ts'
import { on } from '../frame/commands.ts'
import { kept, keptByUser } from '../frame/store.ts'

/**
 * Starts as an empty object, which is also what a query answers until the first update.
 */
const pushSettings = keptByUser('pushSettings', (): Partial<PushStatus> => ({}))

on('queryPushStatus', { auth: 1 }, ({ user }) => pushSettings(user.uid))

const pushStatus = shaped({ type: number, sub_type: number, status: number })

on(
  'updatePushStatus',
  { auth: 1, takes: { push_notify_status: number, list: listOf(pushStatus) } },
  ({ data, user }) => {
    // Changes the stored object in place. The merge is shallow: a new `list` replaces the old one
    // whole, so entries missing from it are gone.
    Object.assign(pushSettings(user.uid), data)
  },
)

/** What the app has told the server for the eyes of its staff, the oldest first. No screen reads it back. */
export const reports = kept('reports', (): { command: CommandName; uid: string; data: object }[] => [])

function keep(command: CommandName, uid: string, data: object) {
  reports().push({ command, uid, data })
}

const feedback = { type: number, target_type: text, content: text, phone: text, detail: record }

on('errorFeedback', { auth: 1, takes: feedback }, ({ data, user }) => keep('errorFeedback', user.uid, data))

on('updateUserPushNotifyId', { takes: { cid: text } }, ({ data, user }) =>
  keep('updateUserPushNotifyId', user.uid, data),
)

on('cmdOpenAppFirst', {}, ({ data, user }) => keep('cmdOpenAppFirst', user.uid, data))

on('cmdLoginFromPage', { takes: { from_page: number } }, ({ data, user }) => keep('cmdLoginFromPage', user.uid, data))
