/*
 * Builds the demo's activities afresh for a user on request, with progress read from the stores of
 * taken rewards and invited friends. The end times are counted from the start of today, so they
 * move along with the clock, and `isRunning` sorts out the one collection that is placed in the
 * past. The new-user activity rests on a chain of filters: tasks, then open tasks, then reached
 * tasks. The same chain decides whether there is news to show, together with a per-user set of
 * unread activities.
 */
import { eStencilId } from '../../src/core/user/enums.ts'
import { CASH_STENCIL, OWN_REWARD } from '../../src/features/activities/enums.ts'
import { type ActivityInfo, isReached } from '../../src/features/activities/records.ts'
import type { User } from '../account/users.ts'
import { article, INVITE_ACTIVITY } from '../distributor/centre/programme.ts'
import { DAY, now, startOfToday } from '../frame/clock.ts'
import { keptByUser } from '../frame/store.ts'
import type { SIGN_NAMES } from '../pictures/signNames.ts'
import { ESSAY_IDS } from './essayIds.ts'
import { invitedFriends } from './inviting/friends.ts'
import { INVITATION_RULES } from './inviting/rules.ts'
import { tasksFor } from './newUserTasks.ts'
import { couponReward, hasTaken } from './rewards.ts'

/**
 * Activities are found by comparing these strings exactly. The two essay ids also mark the seeded
 * threads, so they are taken from the shared constant and not written again here.
 */
export const ACTIVITY_IDS = {
  newUser: '2001',
  friends: INVITE_ACTIVITY.invite_activity_id,
  coupon: '2004',
  essays: ESSAY_IDS.running,
  cash: '2006',
  pastEssays: ESSAY_IDS.ended,
}

/**
 * Counts friends who have registered, confirmed or not. With the seeded friends, user 10003 has
 * seven and reaches it at once, while 10001 has three and doesn't.
 */
const FRIENDS_FOR_THE_COUPON = 5

/**
 * The end of the day that lies `days` after today, less 60. Zero means late today, and -2 gives
 * the start of today minus one day minus 60, which is already over.
 */
const lastMinuteIn = (days: number) => startOfToday() + (days + 1) * DAY - 60
const picture = (name: (typeof SIGN_NAMES)[number]) => [`demo/image/${name}.svg`]
const share_icon = picture('invite')

export const isRunning = ({ end_time }: ActivityInfo) => end_time > now()

/** The tasks that are switched on, and whose rewards the user hasn't taken */
export const openTasksOf = (user: User) =>
  tasksFor(user).filter(({ task_id, data }) => data.is_enable && !hasTaken(user.uid, ACTIVITY_IDS.newUser, task_id))

/**
 * `every` is true for an empty list, so an open task without conditions counts as reached.
 */
export const reachedTasksOf = (user: User) =>
  openTasksOf(user).filter(({ finish_list }) => finish_list.every(isReached))

/**
 * The set starts with two ids for a new user. The base info command empties it once the app says
 * that it has shown them.
 */
export const unreadActivities = keptByUser('unreadActivities', () => new Set([ACTIVITY_IDS.essays, ACTIVITY_IDS.cash]))

export const hasActivityNews = (user: User) => unreadActivities(user.uid).size > 0 || reachedTasksOf(user).length > 0

/**
 * The full task list goes out, with taken and disabled tasks too. The two id lists split only the
 * open ones: `can_list` has those ready to be collected, `ing_list` those still in progress. A
 * taken task is in neither.
 */
function newUser(user: User): ActivityInfo {
  const can_list = reachedTasksOf(user).map(({ task_id }) => task_id)
  return {
    _id: ACTIVITY_IDS.newUser,
    stencil_id: String(eStencilId.new_user),
    index: 1,
    title: '新人任务',
    end_time: lastMinuteIn(365),
    parame_json: { list: tasksFor(user) },
    can_list,
    ing_list: openTasksOf(user).flatMap(({ task_id }) => (can_list.includes(task_id) ? [] : task_id)),
  }
}

const inviteFriends = (): ActivityInfo => ({
  _id: ACTIVITY_IDS.friends,
  stencil_id: eStencilId.invitation_task,
  index: 2,
  title: '邀请好友',
  end_time: lastMinuteIn(365),
  parame_json: { list: INVITATION_RULES, data: { ...INVITE_ACTIVITY.invite_activity_data, share_icon } },
})

/**
 * The condition and the reward stand on the activity itself and not on a task, so it is collected
 * under `OWN_REWARD`. `receive_num` turns from 0 to 1 when that reward is taken.
 */
const couponForInviting = ({ uid }: User): ActivityInfo => ({
  _id: ACTIVITY_IDS.coupon,
  stencil_id: eStencilId.invitation_coupon,
  index: 3,
  title: '邀请领券',
  end_time: lastMinuteIn(30),
  finish_list: [
    {
      type: 0,
      have_value: invitedFriends(uid).length,
      value: String(FRIENDS_FOR_THE_COUPON),
      receive_num: Number(hasTaken(uid, ACTIVITY_IDS.coupon, OWN_REWARD)),
    },
  ],
  reward_list: [couponReward('five-friends')],
  parame_json: {
    data: {
      share_title: '送你一张新人优惠券',
      share_desc: '绘本、文具和好课都能用，注册就到账。',
      share_icon,
      share_page_background: picture('coupon_theme'),
      content: article(
        '- 商城全部商品可用，没有消费门槛',
        '- 好友通过您的链接注册，即计为一位',
        '- 每人限领一张，领取后27天内有效',
      ),
    },
  },
})

const WINTER_ESSAYS = { title: '寒假征文', theme: '陪孩子过的这个冬天', poster: picture('essay_winter') }
const BEDTIME_ESSAYS = { title: '晚安征文', theme: '睡前时光', poster: picture('essay_bedtime') }

/**
 * A negative `days` makes a collection that has ended. It stays in the full list, where its
 * entries can still be looked up.
 */
const essayCollection = (_id: string, { title, theme, poster }: typeof WINTER_ESSAYS, days: number): ActivityInfo => ({
  _id,
  stencil_id: eStencilId.essay_collection,
  index: 4,
  title,
  end_time: lastMinuteIn(days),
  parame_json: {
    title: `${title}：${theme}`,
    gift_list: [
      { name: '一等奖', reward_list: [couponReward('essay-lamp')] },
      { name: '二等奖', reward_list: [couponReward('essay')] },
      { name: '人气奖', reward_list: [couponReward('essay')] },
    ],
    data: {
      themes: poster,
      rules: picture('essay_rules'),
      polymerization: poster,
      participate_name: '我要参加',
      skip_name: '查看作品',
      view_name: '查看活动',
      share_desc: '写下你和孩子的故事，赢取商城优惠券。',
      share_icon,
    },
  },
})

const cashInvitation = (): ActivityInfo => ({
  _id: ACTIVITY_IDS.cash,
  stencil_id: CASH_STENCIL,
  index: 5,
  title: '现金红包',
  end_time: lastMinuteIn(45),
  parame_json: {
    data: {
      themes: picture('cash_theme'),
      share_title: '送你一个新人红包',
      share_desc: '填写手机号，注册后就能领取。',
      share_icon,
      share_page_tip: '{1}送给您一个新人红包',
      loading_title: '领取新人红包',
      loading_icon: picture('cash_landing'),
      loading_icon_2: picture('cash_greeting'),
    },
  },
})

/** All activities with the user's progress, the ended ones too. Their order is for the app to make. */
export const activitiesFor = (user: User) => [
  cashInvitation(),
  essayCollection(ACTIVITY_IDS.essays, WINTER_ESSAYS, 21),
  newUser(user),
  couponForInviting(user),
  inviteFriends(),
  essayCollection(ACTIVITY_IDS.pastEssays, BEDTIME_ESSAYS, -2),
]
