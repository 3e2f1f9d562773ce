/*
 * Turns the flat task list of an invite-friends activity into headed groups of rules that are
 * ready to show. For each heading, ruleGroupsOf collects the enabled sub-tasks of the matching
 * kind, words their rewards and terms, and leaves out boxes and groups that stay empty. It works
 * on arrays of its own, so the activity keeps its order.
 */
import type { TextId } from '@/core/tables/textIds'
import { REWARD_PICTURES } from '../../activities'
import { eRewardType, invitationETaskFinishType } from '../../enums'
import type { ActivityInfo, ActivityReward, ActivitySubTask } from '../../records'

export const invite_group_name_type = {
  invite_friend: 1,
  continuous_loging: 2,
  community_interaction: 3,
  content_creation: 4,
  mall_shopping: 5,
  /** These rules form the second box of content_creation. */
  content_creation_user: 6,
} as const

export interface InviteRule {
  name: string
  /**
   * Missing for a reward that is neither coins nor cash, such as a coupon.
   */
  reward?: { amount: number; picture?: string; unit: string }
  /** What the reward is paid for, such as "/ 次" */
  per: string
  limits: string[]
}

export interface InviteTaskGroup {
  type: number
  name: TextId
  title?: TextId
  /**
   * One list of rules for each box; a box that is present has at least one rule.
   */
  boxes: InviteRule[][]
}

const kinds = invite_group_name_type
const { invitation_new_user_browse, invitation_buy } = invitationETaskFinishType

/**
 * The order here is the order of the groups on the page, whatever order the server's list has.
 */
const HEADINGS: Omit<InviteTaskGroup, 'boxes'>[] = [
  { type: kinds.invite_friend, name: 'activity_invite_title1' },
  { type: kinds.continuous_loging, name: 'activity_invite_title2', title: 'activity_invite_title_mes1' },
  { type: kinds.community_interaction, name: 'activity_invite_title3', title: 'activity_invite_title_mes2' },
  { type: kinds.content_creation, name: 'activity_invite_title4', title: 'activity_invite_title_mes3' },
  { type: kinds.mall_shopping, name: 'activity_invite_title5', title: 'activity_invite_title_mes4' },
]

/** What an inviter earns by what her friends do, in the groups that have rules. */
export function ruleGroupsOf(activity: ActivityInfo): InviteTaskGroup[] {
  return HEADINGS.map((heading) => {
    // Content creation alone draws on two kinds, which stay apart as two boxes under one heading.
    const shown = heading.type === kinds.content_creation ? [heading.type, kinds.content_creation_user] : [heading.type]
    const boxes = shown.map((kind) => subTasksOf(activity, kind).map((subTask) => ruleOf(subTask, kind)))
    return { ...heading, boxes: boxes.filter((box) => box.length) }
  }).filter(({ boxes }) => boxes.length)
}

function subTasksOf({ parame_json }: ActivityInfo, kind: number) {
  const subTasks: ActivitySubTask[] = []
  for (const task of parame_json.list ?? []) {
    // The list may also hold tasks for new users, which have no show_type. The kind can arrive as
    // text, so "5" has to match 5.
    if (!('show_type' in task) || !task.is_enable || Number(task.show_type) !== kind) continue
    // The rules for browsing go to the front as a block and keep their order among themselves,
    // wherever their task stands in the list.
    if (kind === kinds.invite_friend && Number(task.task_id) === invitation_new_user_browse)
      subTasks.unshift(...task.list)
    else subTasks.push(...task.list)
  }
  // Several tasks can feed this box, so its rules are ordered by type across them: 3 and 1 from
  // one task and 2 from another become 1, 2, 3.
  return kind === kinds.content_creation_user ? subTasks.sort((one, other) => one.type - other.type) : subTasks
}

const ruleOf = (subTask: ActivitySubTask, kind: number): InviteRule => ({
  name: subTask.behavior_name,
  reward: rewardOf(subTask.reward_list[0]),
  ...termsOf(subTask, kind),
})

function rewardOf(reward?: ActivityReward): InviteRule['reward'] {
  // Without a reward both are NaN, which matches no type, and the result is undefined.
  const [type, value] = [Number(reward?.type), Number(reward?.value)]
  if (type === eRewardType.gold) return { amount: value, picture: REWARD_PICTURES[type], unit: '金币' }
  // The value is in fen: 150 shows as 1.5.
  if (type === eRewardType.rmb) return { amount: value / 100, picture: REWARD_PICTURES[type], unit: '元' }
}

function termsOf({ finish_list, times, all_times }: ActivitySubTask, kind: number) {
  // A rule without a finish condition gives NaN and so counts as neither a purchase nor browsing.
  const finish = Number(finish_list[0]?.type)
  const isPurchase = finish === invitation_buy
  const [daily, total] = [`每日限${times}次`, `共${all_times}次`]
  switch (kind) {
    case kinds.invite_friend:
      return { per: isPurchase ? '' : '/ 次', limits: finish === invitation_new_user_browse ? [daily] : [] }
    case kinds.continuous_loging:
      return { per: '', limits: [] }
    case kinds.community_interaction:
      return { per: '/ 次', limits: [daily, total] }
    case kinds.content_creation_user:
      return { per: '/ 篇', limits: [total] }
    default:
      // Serves content creation and mall shopping: a purchase has no terms, anything else pays
      // each time up to its total.
      return isPurchase ? { per: '', limits: [] } : { per: '/ 次', limits: [total] }
  }
}
