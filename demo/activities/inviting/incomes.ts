/*
 * Keeps an account of coins and one of cash for what inviting has brought each user, and answers
 * the app's requests for both. `payInviter` is the way in for new income: it pays, sends a notice
 * and puts a line in front. `read` serves both commands, and on a first page it can also mark the
 * new lines as read.
 */
import { sum } from '../../../src/core/format/numbers.ts'
import { eRewardType } from '../../../src/features/activities/enums.ts'
import type { ActivityReward, ActivityRewardRecord } from '../../../src/features/activities/records.ts'
import { notify_income_type } from '../../../src/features/people/notices/records.ts'
import { number, oneOf, optional, text } from '../../../src/kit/check.ts'
import { INVITE_ACTIVITY } from '../../distributor/centre/programme.ts'
import { DAY, now } from '../../frame/clock.ts'
import { on } from '../../frame/commands.ts'
import { pageOf } from '../../frame/paging.ts'
import { keptByUser } from '../../frame/store.ts'
import { payReward, tellOfReward } from '../rewards.ts'

/** What inviting friends has brought a user, of one kind */
interface Account {
  /** The newest first */
  lines: ActivityRewardRecord[]
  /**
   * Counts from the front of `lines`, so it must grow with every line that is put there.
   */
  unread: number
  /** What the last first page has told, for the pages after it */
  promptTime: number
}

const FIRST_PARENT = '10001'

const COIN_ROUND: [desc: string, value: number][] = [
  ['好友浏览了您的分享', 10],
  ['好友发布了主题贴', 50],
  ['好友连续登录3天', 30],
  ['好友发表了评论', 5],
]

const account = (lines: ActivityRewardRecord[] = [], unread = 0): Account => ({ lines, unread, promptTime: 0 })

function seededAccounts() {
  const line = (desc: string, value: number, daysAgo: number) => ({
    desc,
    value,
    ts: now() - Math.round(daysAgo * DAY),
  })
  // Goes round the four kinds of income, with 1.37 days between lines. The last, at place 21, is
  // of the second kind and 28.87 days old.
  const recent = Array.from({ length: 22 }, (_, place) =>
    line(...COIN_ROUND[place % COIN_ROUND.length]!, 0.1 + place * 1.37),
  )
  const cash = [
    line('好友购物奖励', 250, 0.3),
    line('好友橙子妈妈成为有效邀请', 500, 12.2),
    line('好友果果爸成为有效邀请', 500, 368.4),
  ]
  // The three unread coin lines are worth 10 + 50 + 30 = 90.
  return { gold: account([...recent, line('好友果果爸注册成功', 200, 370.2)], 3), cash: account(cash, 1) }
}

const accounts = keptByUser('invitationIncomes', (uid) =>
  uid === FIRST_PARENT ? seededAccounts() : { gold: account(), cash: account() },
)

/** Pays an inviter coins or cash, and keeps a line of it. */
export function payInviter(uid: string, reward: ActivityReward, desc: string) {
  payReward(uid, reward, desc)
  tellOfReward(uid, reward, notify_income_type.invite_friend, desc)
  // Any reward that isn't coins is booked as cash.
  const own = accounts(uid)[reward.type === eRewardType.gold ? 'gold' : 'cash']
  own.lines.unshift({ desc, ts: now(), value: Number(reward.value) })
  own.unread++
}

const takes = { activity_id: text, anchor: text, page_size: number, is_update: optional(oneOf(1)) }

function read(all: Account, query: { activity_id: string; anchor: string; page_size: number; is_update?: 1 }) {
  // Another activity's id gets an empty account that is thrown away, so marking as read leaves the
  // real one alone.
  const own = query.activity_id === INVITE_ACTIVITY.invite_activity_id ? all : account()
  // Taken before the reset below, so the first page still tells the income that it marks as read.
  const unread = own.lines.slice(0, own.unread)
  const oldestUnread = unread.at(-1)
  // One less than the time of the oldest unread line, so that unread lines are later than it, or 0
  // when there are none. Later pages repeat the stored time, as by then the unread count may have
  // been reset.
  const promptTime = query.anchor ? own.promptTime : oldestUnread ? oldestUnread.ts - 1 : 0
  if (query.is_update && !query.anchor) Object.assign(own, { unread: 0, promptTime })

  const { entries, anchor } = pageOf(own.lines, query.anchor, query.page_size)
  const worth = (lines: ActivityRewardRecord[]) => sum(lines.map(({ value }) => value))
  // The total covers the whole account, whatever page is asked for.
  return { page: { list: entries, anchor }, total: worth(own.lines), income: worth(unread), promptTime }
}

on('cmdActivityGoldRecord', { takes }, ({ data, user }) => {
  const { page, total, income, promptTime } = read(accounts(user.uid).gold, data)
  return { ...page, total_gold: total, prompt_invite_gold_income: income, prompt_invite_gold_ts: promptTime }
})

on('cmdActivityBalanceRecord', { takes }, ({ data, user }) => {
  const { page, total, income, promptTime } = read(accounts(user.uid).cash, data)
  return { ...page, total_balance: total, prompt_invite_income: income, prompt_invite_balance_ts: promptTime }
})
