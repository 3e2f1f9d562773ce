import { filterActivities } from '../activities'
import type { ActivityTask } from '../records'

/** The tasks of the new-user activity that are switched on and whose reward the user hasn't taken. */
export async function loadOpenTasks(activityId: string): Promise<ActivityTask[] | undefined> {
  const body = await filterActivities([activityId])
  const activity = body?.list[0]
  if (!activity) return

  const taken = (body.receive_activity_list ?? [])
    .filter(({ activity_id }) => activity_id === activityId)
    .map(({ task_id }) => String(task_id))
  return (activity.parame_json.list ?? [])
    .filter((task) => 'data' in task)
    .filter(({ task_id, data }) => data.is_enable && !taken.includes(String(task_id)))
}
