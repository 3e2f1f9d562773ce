/*
 * Keeps a box of unread notices per user for the centre page, and passes news of claims and bans
 * on to her general notices. A claim's outcome goes to both places, a ban only to the general
 * ones. Notices stay in the box until the read command names their ids.
 */
import { randomUUID } from 'node:crypto'
import { type CentreNotice, eClaimNotice } from '../../../src/features/distributor/centre/records.ts'
import { listOf, text } from '../../../src/kit/check.ts'
import { on } from '../../frame/commands.ts'
import { keptByUser } from '../../frame/store.ts'
import { leaveDistributionNotice } from '../../people/notices/causes.ts'
import { seededRefusal } from '../../promotion/claims/seeds.ts'
import { bannedUntil, isBanned, isDistributor } from '../members.ts'
import { MAIN_DISTRIBUTOR } from '../people.ts'

const noticeOf = (
  outcome: keyof typeof eClaimNotice,
  { ts, reason }: { ts: number; reason: string },
): CentreNotice => ({
  id: randomUUID(),
  sub_type: eClaimNotice[outcome],
  param_list: [ts, reason],
})

/**
 * Only the main distributor starts with a notice, a refused claim; other boxes start empty.
 */
const boxOf = keptByUser('centreNotices', (uid) => ({
  unread: uid === MAIN_DISTRIBUTOR ? [noticeOf('refused', seededRefusal())] : [],
}))

export const unreadNotices = (uid: string) => boxOf(uid).unread

/** In the distributor's centre, and among her notices */
export function tellOfClaim(uid: string, ...[outcome, claim]: Parameters<typeof noticeOf>) {
  boxOf(uid).unread.push(noticeOf(outcome, claim))
  const key = outcome === 'passed' ? 'shouyishenhe_notice_tips1' : 'shouyishenhe_notice_tips2'
  leaveDistributionNotice(uid, [key, claim.ts, claim.reason])
}

/** Says nothing to a user who is no distributor, or not banned. */
export function tellOfBan(uid: string) {
  // Reads the end of the running ban, so the ban must be set before this is called.
  if (isDistributor(uid) && isBanned(uid)) leaveDistributionNotice(uid, ['fenxiao_forbidden_tip1', bannedUntil(uid)])
}

// Searches the sender's own box only, and ids that are not in it change nothing.
on('cmdNoticRead', { takes: { id_list: listOf(text) } }, ({ data, user }) => {
  boxOf(user.uid).unread = unreadNotices(user.uid).filter(({ id }) => !data.id_list.includes(id))
})
