import { randomUUID } from 'node:crypto'
import { type CentreNotice, eClaimNotice } from '../../../src/features/distributor/centre/records.ts'
import { listOf, text } from '../../../src/kit/check.ts'
import { on } from '../../frame/commands.ts'
import { keptByUser } from '../../frame/store.ts'
import { seededRefusal } from '../../promotion/claims/seeds.ts'
import { MAIN_DISTRIBUTOR } from '../people.ts'

const noticeOf = (
  outcome: keyof typeof eClaimNotice,
  { ts, reason }: { ts: number; reason: string },
): CentreNotice => ({
  id: randomUUID(),
  sub_type: eClaimNotice[outcome],
  param_list: [ts, reason],
})

const boxOf = keptByUser('centreNotices', (uid) => ({
  unread: uid === MAIN_DISTRIBUTOR ? [noticeOf('refused', seededRefusal())] : [],
}))

export const unreadNotices = (uid: string) => boxOf(uid).unread

export const tellOfClaim = (uid: string, ...notice: Parameters<typeof noticeOf>) =>
  void boxOf(uid).unread.push(noticeOf(...notice))

on('cmdNoticRead', { takes: { id_list: listOf(text) } }, ({ data, user }) => {
  boxOf(user.uid).unread = unreadNotices(user.uid).filter(({ id }) => !data.id_list.includes(id))
})
