import { eNewsType } from '../../../src/core/user/enums.ts'
import type { IncomeNotice, SystemNotice } from '../../../src/features/people/notices/records.ts'
import { now } from '../../frame/clock.ts'
import { keptByUser } from '../../frame/store.ts'

/** Who did it, and the id of what they wrote, liked, collected or invited to */
export interface Act {
  by: string
  id: string
}

/** The place of a line in its order, and the fen that came back for it */
export interface Refund {
  line: number
  amount: number
}

export type Message = Omit<SystemNotice, 'timestamp'>

/** What a notice of each kind keeps. All else is looked up when its box is asked for. */
interface Facts {
  [eNewsType.newReply]: Act
  [eNewsType.systemNotice]: Message
  [eNewsType.newFans]: { by: string }
  [eNewsType.newLikes]: Act
  [eNewsType.inviteAnswer]: Act
  [eNewsType.order]: { order_id: string; param1: number; refund?: Refund }
  [eNewsType.shopChat]: { messageId: string }
  [eNewsType.newAnswer]: Act
  [eNewsType.collection]: Act
  [eNewsType.earnings]: Omit<IncomeNotice, 'ts'>
  [eNewsType.distribution]: Message
}

export type Kind = keyof Facts

export interface Notice<Of extends Kind = Kind> {
  kind: Of
  facts: Facts[Of]
  time: number
  isRead?: boolean
  /** The user's own page has shown that it came. */
  isPrompted?: boolean
}

/** The one list of a user's notices, the newest first. Every count is worked out from it. */
const notices = keptByUser('notices', (): Notice[] => [])

export const noticesOf = <Of extends Kind>(uid: string, kind: Of) =>
  notices(uid).filter((notice): notice is Notice<Of> => notice.kind === kind)

/** Commands don't call it themselves: causes.ts has a function for each cause. */
export function leaveNotice<Of extends Kind>(uid: string, kind: Of, facts: Facts[Of]) {
  notices(uid).unshift({ kind, facts, time: now() })
  notices(uid).sort((one, other) => other.time - one.time)
}

/** How many notices of a kind a user hasn't read; of all kinds without one. */
export const unread = (uid: string, kind?: Kind) =>
  notices(uid).filter((notice) => !notice.isRead && notice.kind === (kind ?? notice.kind)).length

export function markRead(uid: string, kind: Kind) {
  for (const notice of noticesOf(uid, kind)) notice.isRead = true
}

const looks = keptByUser('noticeLooks', () => new Map<Kind, { last: number; before: number }>())

/** The `last_time` of a page: a first page reads the box and answers the previous look, later pages repeat it. */
export function lookInto(uid: string, kind: Kind, isFirstPage: boolean): number {
  const look = looks(uid).get(kind) ?? { last: now(), before: now() }
  looks(uid).set(kind, look)
  if (isFirstPage) {
    // What came within the second of the previous look is new too.
    const beforeUnread = noticesOf(uid, kind).flatMap(({ isRead, time }) => (isRead ? [] : time - 1))
    Object.assign(look, { before: Math.min(look.last, ...beforeUnread), last: now() })
    markRead(uid, kind)
  }
  return look.before
}

const isNews = ({ isRead, isPrompted }: Notice) => !isRead && !isPrompted

/** The unread likes, collects and fans that came since `resetPrompts`. */
export const promptsOf = (uid: string) => ({
  prompt_like: noticesOf(uid, eNewsType.newLikes).filter(isNews).length,
  prompt_collect: noticesOf(uid, eNewsType.collection).filter(isNews).length,
  prompt_fans: noticesOf(uid, eNewsType.newFans).filter(isNews).length,
})

export function resetPrompts(uid: string) {
  for (const notice of notices(uid)) notice.isPrompted = true
}

/** The uids of the fans whose notices are unread */
export const newFansOf = (uid: string) =>
  noticesOf(uid, eNewsType.newFans).flatMap(({ isRead, facts }) => (isRead ? [] : facts.by))
