/*
 * Keeps the friends each user has invited and pays the inviter twice for a friend: on registering,
 * and on the first purchase or cash-out. Both payments go through `payInviter`, driven by events
 * from invitations, orders and the wallet. A friend without `confirm_invite_type` is still
 * pending.
 */
import type { InviteRecord } from '../../../src/features/activities/records.ts'
import { number, text } from '../../../src/kit/check.ts'
import { DAY, now } from '../../frame/clock.ts'
import { on } from '../../frame/commands.ts'
import { pageOf } from '../../frame/paging.ts'
import { keptByUser } from '../../frame/store.ts'
import { onOrderPaid } from '../../orders/orders.ts'
import { inviterOf, onInvitationAccepted } from '../../sharing/invitations.ts'
import { onCashOut } from '../../wallet/cashOut.ts'
import { coins, fen } from '../rewards.ts'
import { payInviter } from './incomes.ts'

interface Friend extends InviteRecord {
  /** The friends that came with the demo have no account. */
  uid?: string
}

export const REWARD_FOR_REGISTERING = coins(200)
export const REWARD_FOR_CONFIRMING = fen(500)

const CONFIRMED_BY = { purchase: 1, cashOut: 2 }

/** The first of each is still pending. */
const SEEDED: Partial<Record<string, Record<string, number>>> = {
  10001: { 米粒妈: 2.3, 橙子妈妈: 14.1, 果果爸: 370.2 },
  10003: { 桃桃妈: 1.2, 小树爸爸: 6.4, 可乐妈: 11.1, 星星外婆: 19.3, 悠悠妈妈: 33.2, 阿布爸: 48.4, 团团妈: 71.1 },
}

/** Those who have registered on a user's invitation, the newest first */
export const invitedFriends = keptByUser('invitedFriends', (uid) =>
  Object.entries(SEEDED[uid] ?? {}).map(([name, daysAgo], place): Friend => {
    const create_time = now() - Math.round(daysAgo * DAY)
    // The first seeded friend has no type yet. The others were confirmed two days after joining:
    // someone who came 14.1 days ago was confirmed 12.1 days ago.
    if (place === 0) return { name, create_time, confirm_invite_ts: 0 }
    return { name, create_time, confirm_invite_ts: create_time + 2 * DAY, confirm_invite_type: CONFIRMED_BY.purchase }
  }),
)

onInvitationAccepted((inviter, { uid, name }) => {
  // Put in front, because the list is kept with the newest first.
  invitedFriends(inviter).unshift({ uid, name, create_time: now(), confirm_invite_ts: 0 })
  payInviter(inviter, REWARD_FOR_REGISTERING, `好友${name}注册成功`)
})

/**
 * Does nothing for a user whom nobody invited. Seeded friends have no uid and so are never
 * matched.
 */
function confirm(uid: string, how: number) {
  const inviter = inviterOf(uid)
  if (!inviter) return
  const friend = invitedFriends(inviter).find((one) => one.uid === uid)
  // Whichever comes first, purchase or cash-out, sets the type, and this stops the other from
  // paying again.
  if (!friend || friend.confirm_invite_type) return
  Object.assign(friend, { confirm_invite_type: how, confirm_invite_ts: now() })
  payInviter(inviter, REWARD_FOR_CONFIRMING, `好友${friend.name}成为有效邀请`)
}

onOrderPaid(({ uid }) => confirm(uid, CONFIRMED_BY.purchase))
onCashOut((uid) => confirm(uid, CONFIRMED_BY.cashOut))

on('cmdActivityInviteRecord', { takes: { anchor: text, page_size: number } }, ({ data, user }) => {
  const friends = invitedFriends(user.uid)
  const { entries, anchor } = pageOf(friends, data.anchor, data.page_size)
  // The uid is taken out of the records for the app. The total counts all friends, not just this
  // page.
  return { list: entries.map(({ uid: _, ...friend }) => friend), total_invite: friends.length, anchor }
})
