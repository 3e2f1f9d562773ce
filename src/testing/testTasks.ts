/*
 * Builds activity tasks and wraps them in the shape of a server answer.
 */
import { eNewbieTaskFinishType as kinds } from '@/core/user/enums'
import { eRewardType } from '@/features/activities/enums'
import type { ActivityTask, TakenReward } from '@/features/activities/records'

/**
 * `more` replaces whole fields, while `data` is merged into its defaults. That is why the type of
 * `more` leaves `data` out.
 */
export const testTask = (
  task_id: number,
  more: Partial<Omit<ActivityTask, 'data'>> = {},
  data: Partial<ActivityTask['data']> = {},
): ActivityTask => ({
  task_id,
  data: { is_enable: true, task_name: '任务', icon: '', total_finish_list: [{ type: kinds.ask }], ...data },
  finish_list: [{ type: 1, value: 1 }],
  reward_list: [{ type: eRewardType.gold, value: 100 }],
  ...more,
})

/**
 * Meant to be passed as `more`: its `have_value` of 3 equals the `value` '3'.
 */
export const REACHED = { finish_list: [{ type: 1, have_value: 3, value: '3' }] }

/** The server's answer with the new-user activity "a" */
export const withTasks = (list: ActivityTask[], receive_activity_list?: TakenReward[]) => ({
  cmdActivityFilter: { list: [{ _id: 'a', stencil_id: '1', parame_json: { list } }], receive_activity_list },
})
