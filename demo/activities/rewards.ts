/*
 * Describes rewards, pays them out and keeps a list per user of those taken. These steps are
 * separate: `payReward` neither looks into `takenRewards` nor adds to it, and sends no notice, so
 * a caller has to combine it with `hasTaken`, the list and `tellOfReward`.
 */
import { eRewardType } from '../../src/features/activities/enums.ts'
import type { ActivityReward, TakenReward } from '../../src/features/activities/records.ts'
import { eIncomeStatus } from '../../src/features/promotion/income/records.ts'
import { couponsOf } from '../cart/coupons.ts'
import { keptByUser } from '../frame/store.ts'
import { tellOfIncome } from '../people/notices/causes.ts'
import { changePurse } from '../wallet/purse.ts'
import { rewardCoupons } from './coupons.ts'

export const coins = (value: number): ActivityReward => ({ type: eRewardType.gold, value })
export const fen = (value: number): ActivityReward => ({ type: eRewardType.rmb, value })
export const couponReward = (id: string): ActivityReward => ({ type: eRewardType.coupon, value: id })

export const takenRewards = keptByUser('takenRewards', (): TakenReward[] => [])

/**
 * Task ids come as numbers or strings, so both sides are compared as strings: 3 and '3' are the
 * same task.
 */
export const hasTaken = (uid: string, activityId: string, taskId: number | string) =>
  takenRewards(uid).some(({ activity_id, task_id }) => activity_id === activityId && String(task_id) === String(taskId))

export function payReward(uid: string, { type, value }: ActivityReward, desc: string) {
  // For a coupon `value` is an id, not an amount. An id that matches no reward coupon adds nothing
  // and raises no error.
  if (type === eRewardType.coupon) couponsOf(uid).push(...rewardCoupons().filter(({ id }) => id === value))
  else changePurse(uid, type === eRewardType.gold ? 'gold' : 'balance', Number(value), desc)
}

/** Cash leaves a notice of earnings, whose `type` is a notify_income_type. Coins and coupons leave none. */
export function tellOfReward(uid: string, reward: ActivityReward, type: number, desc: string) {
  if (reward.type === eRewardType.rmb)
    tellOfIncome(uid, { type, status: eIncomeStatus.settled, money: Number(reward.value), desc })
}
