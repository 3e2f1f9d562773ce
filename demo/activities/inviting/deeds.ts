import { DAY, now, startOfToday } from '../../frame/clock.ts'
import { onEachCaller } from '../../frame/commands.ts'
import { keptByUser } from '../../frame/store.ts'
import { ordersOf } from '../../orders/orders.ts'
import type { OrderItem } from '../../orders/records.ts'
import { isUnderRefund } from '../../orders/steps/refunds.ts'
import { userReplies } from '../../people/person/replies.ts'
import { relations } from '../../people/social.ts'
import { floorsOf } from '../../reading/floors.ts'
import { threads, workCounts } from '../../reading/threads.ts'
import { inviterOf } from '../../sharing/invitations.ts'

/** How often a user has done something that her inviter earns by */
export type Deeds = (uid: string) => number

export const likes: Deeds = (uid) => relations(uid).likes.size

export const follows: Deeds = (uid) => relations(uid).follows.size

export const posts: Deeds = (uid) => workCounts(uid, { isOwn: true }).count_thread

export const answers: Deeds = (uid) => workCounts(uid, { isOwn: true }).count_answer

/** A thread without `lastReplyAt` has seeded floors only, which are made when somebody asks for them. */
export const comments: Deeds = (uid) =>
  threads()
    .filter(({ lastReplyAt }) => lastReplyAt)
    .flatMap(floorsOf)
    .filter(({ by }) => by === uid).length + userReplies(uid).length

const isKeptForGood = (item: OrderItem) =>
  item.refund_over_ts > 0 && item.refund_over_ts <= now() && !isUnderRefund(item)

/** An order counts once its after-sale period has passed without a refund. */
export const purchases: Deeds = (uid) => ordersOf(uid).filter(({ items }) => items.every(isKeptForGood)).length

export const reviews: Deeds = (uid) =>
  ordersOf(uid)
    .flatMap(({ items }) => items)
    .filter(({ comment_id }) => comment_id).length

const streaks = keptByUser('daysInARow', () => ({ lastDay: 0, days: 0 }))

onEachCaller(({ uid }) => {
  if (!inviterOf(uid)) return
  const streak = streaks(uid)
  // Rounded, since a day on which the clocks change has 23 or 25 hours.
  const daysAway = Math.round((startOfToday() - streak.lastDay) / DAY)
  if (daysAway > 0) Object.assign(streak, { lastDay: startOfToday(), days: daysAway === 1 ? streak.days + 1 : 1 })
})

export const daysInARow =
  (days: number): Deeds =>
  (uid) =>
    Number(streaks(uid).days >= days)
