import type { ValueOf } from '@/core/app/enumeration'
import { requestBody } from '@/core/server/client'
import type { eRewardType } from './enums'

/** The running activities, or null. */
export const getActivityBaseInfo = async () => (await requestBody('cmdActivityBaseInfo', {})) ?? null

/** What the tasks for new users have brought in so far: coins, or money in fen. */
export async function getActivityReawrdTotal(type: ValueOf<typeof eRewardType>): Promise<number> {
  return (await requestBody('activityNewsTaskIngReward', { type }))?.total ?? 0
}
