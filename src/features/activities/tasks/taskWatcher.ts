import { eEventType, registerEvent, sendEvent } from '@/core/base/customEvent'
import { userInfo } from '@/core/session/userInfo'
import { eStencilId } from '@/core/user/enums'
import { filterActivities, isOfTemplate } from '../activities'
import { isReached } from '../records'
import { loadOpenTasks } from './openTasks'

let isRegistered = false
let activityId = ''
let search: Promise<void> | undefined

/** Each user hears of a task once while the app runs. */
const announced = new Set<string>()

/** Finds the new-user activity, now and after every login. */
export function init() {
  if (!isRegistered) registerEvent(eEventType.LOGIN_SUCCESS, init)
  isRegistered = true
  search = findActivity()
  return search
}

async function findActivity() {
  const body = await filterActivities([], { canWait: true })
  activityId = body?.list.findLast((activity) => isOfTemplate(activity, eStencilId.new_user))?._id ?? activityId
}

/** Asks for the gift popup if the task is reached and its reward still waits. */
export async function check(taskId?: number | string) {
  if (!taskId) return
  await search // which lets what pages show go first
  const tasks = await loadOpenTasks(activityId)
  const progress = tasks?.findLast(({ task_id }) => String(task_id) === String(taskId))?.finish_list[0]
  const key = `${userInfo.getUid}/${taskId}`
  if (!progress || !isReached(progress) || announced.has(key)) return
  announced.add(key)
  sendEvent(eEventType.SHOW_ACTIVITY_GIFT)
}
