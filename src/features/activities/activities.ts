import type { ValueOf } from '@/core/app/enumeration'
import { checkRsp, command, sendRequest } from '@/core/server/client'
import type { eRewardType } from './enums'

/** The running activities, or null. */
export async function getActivityBaseInfo<Body>(): Promise<Body | null> {
  const { data } = await sendRequest<Body>(command.cmdActivityBaseInfo)
  return checkRsp(data) ? data.body : null
}

/** What the tasks for new users have brought in so far: coins, or money in fen. */
export async function getActivityReawrdTotal(type: ValueOf<typeof eRewardType>): Promise<number> {
  const { data } = await sendRequest<{ total: number }>(command.activityNewsTaskIngReward, { type })
  return checkRsp(data) ? data.body.total : 0
}
