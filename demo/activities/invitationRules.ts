/*
 * Turns short tuples into the task groups that describe what an inviter can earn. `group` fills in
 * the limits that a rule leaves out, and the exported table is built once, when the module loads.
 */
import { invitationETaskFinishType } from '../../src/features/activities/enums.ts'
import type { ActivityReward, ActivityTaskGroup } from '../../src/features/activities/records.ts'
import { REWARD_FOR_CONFIRMING, REWARD_FOR_REGISTERING } from './friends.ts'
import { coins, fen } from './rewards.ts'

/**
 * Rules without limits pay once a day and once in all, with a finish type of 0.
 */
type Rule = [name: string, reward: ActivityReward, limits?: { times?: number; all_times?: number; finish?: number }]

const { invitation_new_user_browse, invitation_buy } = invitationETaskFinishType

/**
 * A rule's `type` is its place in the group, counted from 1, so reordering rules changes it. In
 * group 13 the first rule becomes type 1 with `times` 5 and `all_times` 50, and the second becomes
 * type 2 with 3 and 30.
 */
const group = (task_id: number, show_type: number, ...rules: Rule[]): ActivityTaskGroup => ({
  task_id,
  show_type,
  is_enable: true,
  list: rules.map(([behavior_name, reward, { times = 1, all_times = 1, finish = 0 } = {}], place) => ({
    type: place + 1,
    behavior_name,
    reward_list: [reward],
    finish_list: [{ type: finish, value: 1 }],
    times,
    all_times,
  })),
})

/** What an inviter earns by what her friends do. The demo pays for registering and for the first purchase or cash-out. */
export const INVITATION_RULES = [
  group(11, 1, ['好友注册', REWARD_FOR_REGISTERING], ['好友首次消费或提现', REWARD_FOR_CONFIRMING]),
  group(12, 2, ['好友连续登录3天', coins(30)], ['好友连续登录7天', coins(100)], ['好友连续登录30天', fen(200)]),
  group(
    13,
    3,
    ['好友点赞', coins(2), { times: 5, all_times: 50 }],
    ['好友评论', coins(5), { times: 3, all_times: 30 }],
    ['好友关注', coins(5), { times: 2, all_times: 10 }],
  ),
  group(14, 4, ['好友发布主题贴', coins(50), { all_times: 10 }], ['好友回答问题', coins(30), { all_times: 10 }]),
  group(15, 6, ['好友的贴子被加精', fen(300), { all_times: 5 }], ['好友的贴子上首页', fen(500), { all_times: 5 }]),
  group(16, 5, ['好友购物', fen(250), { finish: invitation_buy }], ['好友评价商品', coins(20), { all_times: 20 }]),
  group(invitation_new_user_browse, 1, [
    '新用户浏览分享',
    coins(10),
    { times: 10, finish: invitation_new_user_browse },
  ]),
]
