import type { PushStatus } from '../../src/features/account/commands.ts'
import { listOf, number, record, text } from '../../src/kit/check.ts'
import { on } from '../frame/commands.ts'
import { keptByUser } from '../frame/store.ts'

const pushSettings = keptByUser('pushSettings', (): Partial<PushStatus> => ({}))

on('queryPushStatus', { auth: 1 }, ({ user }) => pushSettings(user.uid))

on('updatePushStatus', { auth: 1, takes: { push_notify_status: number, list: listOf(record) } }, ({ data, user }) => {
  Object.assign(pushSettings(user.uid), data)
})

const feedback = { type: number, target_type: text, content: text, phone: text, detail: record }

on('errorFeedback', { auth: 1, takes: feedback }, ({ data, user }) => {
  console.log(`[demo] ${user.name} reports: ${data.content}`)
})

// The demo sends no pushes and keeps no statistics.
on('updateUserPushNotifyId', {}, () => {})
on('cmdOpenAppFirst', {}, () => {})
on('cmdLoginFromPage', {}, () => {})
