/*
 * Works out a new user's task list with the progress made so far. A fixed table pairs a reward
 * with a function that counts what the user has done, reading the state of orders, threads,
 * reviews, invitations and the wallet. `tasksFor` walks that table and shapes the records.
 * Progress isn't stored here but counted afresh on each call, and whether a reward was already
 * taken is not part of the result.
 */
import { eNewbieTaskFinishType as kinds } from '../../src/core/user/enums.ts'
import { MONEY_PROGRESS } from '../../src/features/activities/enums.ts'
import type { ActivityReward, ActivityTask } from '../../src/features/activities/records.ts'
import { eProductType } from '../../src/features/mall/enums.ts'
import type { User } from '../account/users.ts'
import { apps } from '../courses/apps.ts'
import { spentBy } from '../distributor/experience.ts'
import { browseTimesOf } from '../lessons/browseTimes.ts'
import { readCourses } from '../lessons/commands.ts'
import { ordersOf } from '../orders/orders.ts'
import { relations } from '../people/social.ts'
import { workCounts } from '../reading/threads.ts'
import { reviewBy } from '../reviews/reviews.ts'
import { hasCashedOut } from '../wallet/cashOut.ts'
import { invitedFriends } from './inviting/friends.ts'
import { coins, couponReward, fen } from './rewards.ts'

interface Task {
  name: string
  kind: number
  /** An object of the emoji set and the colour behind it */
  icon: string
  reward: ActivityReward
  /** What the user has done towards it */
  count(user: User): number
  /**
   * In the unit of `count`. Left out, it becomes 1, so that doing the thing once is enough.
   */
  target?: number
  /**
   * The task stays in the list with `is_enable` false, so the ids of those after it don't shift.
   */
  isOff?: boolean
}

/**
 * Paid orders with at least one physical article. An order counts once, however many such articles
 * it holds.
 */
const goodsOrdersOf = ({ uid }: User) =>
  ordersOf(uid).filter(({ pay_time, items }) => pay_time && items.some(({ type }) => type === eProductType.Substantive))

const FAMILY_COURSES = 1

const minutesAmongFamilyCourses = (uid: string) =>
  browseTimesOf(uid).find(({ type }) => type === FAMILY_COURSES)?.time ?? 0

/**
 * The order matters: `task_id` is the place plus one, so a task put in the middle would renumber
 * those behind it.
 */
const TASKS: Task[] = [
  {
    name: '绑定手机号',
    kind: kinds.phone_login,
    icon: 'mobile-phone-sky',
    reward: coins(100),
    count: ({ level }) => Number(level === 2),
  },
  {
    name: '添加孩子档案',
    kind: kinds.add_child_file,
    icon: 'baby-rose',
    reward: fen(150),
    count: ({ children }) => children.length,
  },
  {
    name: '发布主题贴',
    kind: kinds.send_thread,
    icon: 'memo-cream',
    reward: couponReward('first-thread'),
    count: ({ uid }) => workCounts(uid).count_thread,
  },
  {
    name: '点赞3次',
    kind: kinds.like,
    icon: 'red-heart-rose',
    reward: coins(30),
    count: ({ uid }) => relations(uid).likes.size,
    target: 3,
  },
  {
    name: '看一节家教课',
    kind: kinds.view_family,
    icon: 'open-book-mint',
    reward: coins(50),
    // Adds two different measures, the courses read and the time spent. That works because the
    // target is 1: one course without any time, or one unit of time without a course, reaches it.
    count: ({ uid }) => readCourses(uid)[FAMILY_COURSES].size + minutesAmongFamilyCourses(uid),
  },
  {
    name: '点评一门课程',
    kind: kinds.send_evaluate,
    icon: 'star-sky',
    reward: coins(80),
    count: ({ uid }) => apps.filter(({ id }) => reviewBy(uid, id)).length,
  },
  {
    name: '邀请一位好友',
    kind: kinds.invitation_reg,
    icon: 'love-letter-cream',
    reward: fen(200),
    count: ({ uid }) => invitedFriends(uid).length,
  },
  {
    name: '购买一件商品',
    kind: kinds.buy_physical_goods,
    icon: 'shopping-bags-mint',
    reward: coins(200),
    count: (user) => goodsOrdersOf(user).length,
  },
  {
    name: '消费满10元',
    kind: kinds.consume,
    icon: 'purse-sky',
    reward: fen(100),
    // The name asks for 10 yuan and the target is 1000, so both sides have to be in fen.
    count: ({ uid }) => spentBy(uid),
    target: 1000,
  },
  {
    name: '完成一次提现',
    kind: kinds.cash_withdrawal,
    icon: 'money-bag-cream',
    reward: coins(60),
    count: ({ uid }) => Number(hasCashedOut(uid)),
    isOff: true,
  },
]

/**
 * `have_value` isn't capped: five likes give 5 against a `value` of '3'. Spending alone reports
 * its progress under `MONEY_PROGRESS`, while `total_finish_list` keeps the task's own kind.
 */
export const tasksFor = (user: User) =>
  TASKS.map(
    ({ name, kind, icon, reward, count, target = 1, isOff }, place): ActivityTask => ({
      task_id: place + 1,
      data: {
        is_enable: !isOff,
        task_name: name,
        icon: `demo/app/${icon}.svg`,
        goto_tip: '前往',
        total_finish_list: [{ type: kind }],
      },
      finish_list: [
        { type: kind === kinds.consume ? MONEY_PROGRESS : kind, have_value: count(user), value: String(target) },
      ],
      reward_list: [reward],
    }),
  )
