import { invitationETaskFinishType } from '../../../src/features/activities/enums.ts'
import type { ActivityReward, ActivityTaskGroup } from '../../../src/features/activities/records.ts'
import { allUsers } from '../../account/users.ts'
import { now, startOfToday } from '../../frame/clock.ts'
import { beforeEachCommand } from '../../frame/commands.ts'
import { keptByUser } from '../../frame/store.ts'
import { inviterOf } from '../../sharing/invitations.ts'
import { coins, fen } from '../rewards.ts'
import * as deeds from './deeds.ts'
import { REWARD_FOR_CONFIRMING, REWARD_FOR_REGISTERING } from './friends.ts'
import { payInviter } from './incomes.ts'

interface Rule {
  name: string
  reward: ActivityReward
  count?: deeds.Deeds
  /** How often it pays for one friend, in a day and in all */
  times?: number
  all_times?: number
  /** An invitationETaskFinishType */
  finish?: number
}

const { invitation_new_user_browse, invitation_buy } = invitationETaskFinishType

/**
 * The first group is paid by friends.ts. The other rules without a `count` are only shown: the demo has no editors who
 * pick threads, and no command tells it that an invitation was looked at.
 */
// biome-ignore format: a table
const GROUPS: [task_id: number, show_type: number, rules: Rule[]][] = [
  [11, 1, [
    { name: '好友注册', reward: REWARD_FOR_REGISTERING },
    { name: '好友首次消费或提现', reward: REWARD_FOR_CONFIRMING },
  ]],
  [12, 2, [
    { name: '好友连续登录3天', reward: coins(30), count: deeds.daysInARow(3) },
    { name: '好友连续登录7天', reward: coins(100), count: deeds.daysInARow(7) },
    { name: '好友连续登录30天', reward: fen(200), count: deeds.daysInARow(30) },
  ]],
  [13, 3, [
    { name: '好友点赞', reward: coins(2), count: deeds.likes, times: 5, all_times: 50 },
    { name: '好友评论', reward: coins(5), count: deeds.comments, times: 3, all_times: 30 },
    { name: '好友关注', reward: coins(5), count: deeds.follows, times: 2, all_times: 10 },
  ]],
  [14, 4, [
    { name: '好友发布主题贴', reward: coins(50), count: deeds.posts, all_times: 10 },
    { name: '好友回答问题', reward: coins(30), count: deeds.answers, all_times: 10 },
  ]],
  [15, 6, [
    { name: '好友的贴子被加精', reward: fen(300), all_times: 5 },
    { name: '好友的贴子上首页', reward: fen(500), all_times: 5 },
  ]],
  [16, 5, [
    { name: '好友购物', reward: fen(250), count: deeds.purchases, finish: invitation_buy },
    { name: '好友评价商品', reward: coins(20), count: deeds.reviews, all_times: 20 },
  ]],
  [invitation_new_user_browse, 1, [
    { name: '新用户浏览分享', reward: coins(10), times: 10, finish: invitation_new_user_browse },
  ]],
]

/** What an inviter earns by what her friends do, as the app is told it */
export const INVITATION_RULES = GROUPS.map(
  ([task_id, show_type, rules]): ActivityTaskGroup => ({
    task_id,
    show_type,
    is_enable: true,
    list: rules.map(({ name, reward, times = 1, all_times = 1, finish = 0 }, place) => ({
      type: place + 1,
      behavior_name: name,
      reward_list: [reward],
      finish_list: [{ type: finish, value: 1 }],
      times,
      all_times,
    })),
  }),
)

/** Of one friend, by the name of a rule: her highest count so far, and when her inviter was paid */
const talliesOf = keptByUser('invitationTallies', () => new Map<string, { seen: number; paidAt: number[] }>())

/** What is taken back and done again pays no second time, and what went beyond a day's limit isn't paid later. */
function payForNewDeeds(inviter: string, uid: string, rule: Rule) {
  const { name, reward, count, times = Number.POSITIVE_INFINITY, all_times = Number.POSITIVE_INFINITY } = rule
  const tally = talliesOf(uid).get(name) ?? { seen: 0, paidAt: [] }
  talliesOf(uid).set(name, tally)
  for (const done = count?.(uid) ?? 0; tally.seen < done; tally.seen++) {
    const today = tally.paidAt.filter((instant) => instant >= startOfToday())
    if (today.length >= times || tally.paidAt.length >= all_times) continue
    tally.paidAt.push(now())
    payInviter(inviter, reward, `${name}奖励`)
  }
}

beforeEachCommand(() => {
  for (const { uid } of allUsers()) {
    const inviter = inviterOf(uid)
    if (inviter) for (const rule of GROUPS.flatMap(([, , rules]) => rules)) payForNewDeeds(inviter, uid, rule)
  }
})
