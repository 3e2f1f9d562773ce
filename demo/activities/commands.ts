/*
 * Answers the app's commands about activities: what is running, what can be collected, and the
 * collecting itself. The activities are rebuilt for the caller every time, so progress is as fresh
 * as the stores behind it. What lasts here is the list of taken rewards and the set of unread
 * activities.
 */
import { sum } from '../../src/core/format/numbers.ts'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { OWN_REWARD } from '../../src/features/activities/enums.ts'
import { type ActivityInfo, isReached } from '../../src/features/activities/records.ts'
import { notify_income_type } from '../../src/features/people/notices/records.ts'
import { listOf, number, oneOf, optional, text, textOrNumber } from '../../src/kit/check.ts'
import { listedApps } from '../courses/apps.ts'
import { fail, on } from '../frame/commands.ts'
import { activitiesFor, isRunning, openTasksOf, reachedTasksOf, unreadActivities } from './activities.ts'
import { hasTaken, payReward, takenRewards, tellOfReward } from './rewards.ts'

const ANY = -1

on('cmdActivityBaseInfo', { takes: { is_update: optional(oneOf(1)) } }, ({ data, user }) => {
  // Copied before the clearing below, which would otherwise empty the answer as well.
  const unread_activity = [...unreadActivities(user.uid)]
  if (data.is_update) unreadActivities(user.uid).clear()
  return {
    list: activitiesFor(user).filter(isRunning),
    is_review: reachedTasksOf(user).length ? 1 : 0,
    unread_activity,
  }
})

// Ids that are asked for by name may belong to an ended activity. Without ids only the running
// ones are listed. The type narrows either result, unless it is -1.
on('cmdActivityFilter', { takes: { sub_type: number, ids: listOf(text) } }, ({ data, user }) => ({
  list: activitiesFor(user)
    .filter((activity) => (data.ids.length ? data.ids.includes(activity._id) : isRunning(activity)))
    .filter(({ stencil_id }) => data.sub_type === ANY || Number(stencil_id) === data.sub_type),
  receive_activity_list: takenRewards(user.uid),
}))

/** What has to be reached for a reward, and the reward */
function targetOf(activity: ActivityInfo, taskId: string) {
  if (taskId === OWN_REWARD) return activity
  // Invitation rules have no `data` and drop out here, so they can't be collected by command. The
  // id is compared as text because the app may send a number.
  return activity.parame_json.list
    ?.filter((task) => 'data' in task)
    .find(({ task_id, data }) => String(task_id) === taskId && data.is_enable)
}

on('cmdActivityReceive', { auth: 2, takes: { activity_id: text, task_id: textOrNumber } }, ({ data, user }) => {
  const { activity_id, task_id } = data
  const activity = activitiesFor(user).find((one) => one._id === activity_id && isRunning(one))
  const target = activity && targetOf(activity, String(task_id))
  // The defaults let a missing target or reward list end in the same "not found" error.
  const { finish_list, reward_list: [reward] = [] } = target ?? {}
  if (!target || !finish_list || !reward) fail(errorCode.ERR_NOT_FIND_ACTIVITY)
  if (hasTaken(user.uid, activity_id, task_id)) fail(errorCode.ERR_RECEIVE_ACTIVITY)
  if (!finish_list.every(isReached)) fail(errorCode.ERR_UNDONE_ACTIVITY)

  // Noted before it is paid, so that a repeated request meets the "already received" check.
  takenRewards(user.uid).push({ activity_id, task_id })
  payReward(user.uid, reward, `${activity.title}奖励`)
  // Only a task has `data`. An activity's own reward, such as the coupon for five friends, is paid
  // without this notice.
  if ('data' in target) tellOfReward(user.uid, reward, notify_income_type.activity_new, target.data.task_name)
})

on('activityNewsTaskIngReward', { takes: { type: number } }, ({ data, user }) => {
  // Reached tasks count too, as long as their reward hasn't been taken.
  const rewards = openTasksOf(user).flatMap(({ reward_list }) => reward_list)
  return { total: sum(rewards.filter(({ type }) => type === data.type).map(({ value }) => Number(value))) }
})

const LIVE = '直播课'

// Live courses are listed only when asked for by that name. Any other `first_name` gives all the
// other kinds together. The filters make a new array, so sorting leaves `listedApps` in its order.
on('getActivityAppQuery', { takes: { sub_name: text, first_name: text } }, ({ data }) => ({
  list: listedApps
    .filter(({ subjects }) => subjects.some(({ name }) => name === data.sub_name))
    .filter(({ kind }) => (kind.name === LIVE) === (data.first_name === LIVE))
    .sort((one, other) => other.reputation - one.reputation)
    .map(({ id }) => ({ id })),
}))
