/*
 * Turns activity tasks into the rows that a list shows. The caller loads the coupons first and
 * passes them in with the same tasks, so building the rows itself needs no request. Each row joins
 * the task's own data with its progress and the wording of its first reward.
 */
import { requestBody } from '@/core/client/requests'
import { getUpImageFullUrl } from '@/core/server/pictures'
import { eNewbieTaskFinishType as kinds } from '@/core/user/enums'
import { eRewardType, MONEY_PROGRESS } from '../enums'
import { type ActivityCoupon, type ActivityTask, isReached } from '../records'
import { getRewardInfo } from './rewardInfo'

export type TaskRow = ReturnType<typeof rowOf>

/** No one screen is the place for these. */
const KINDS_WITHOUT_WAY: number[] = [
  kinds.forward,
  kinds.like,
  kinds.comment,
  kinds.focus,
  kinds.collect,
  kinds.answer,
  kinds.series_login,
  kinds.buy_online_edu,
  kinds.rate_online_edu,
  kinds.consume,
]

/** The reached ones come first. A reward whose coupon isn't known has no wording. */
export const taskRows = (tasks: ActivityTask[], coupons: ActivityCoupon[]) =>
  tasks.map((task) => rowOf(task, coupons)).sort((one, other) => +other.is_finished - +one.is_finished)

/** The coupons that these tasks bring */
export async function loadCoupons(tasks: ActivityTask[]) {
  // Only the first reward of a task counts, here as in its row. The empty array makes `flatMap`
  // drop tasks without a coupon.
  const ids = tasks.flatMap(({ reward_list: [reward] }) => (reward?.type === eRewardType.coupon ? reward.value : []))
  // Without ids nothing is asked; a failed answer counts as no coupons, so the rows can still be
  // built.
  return ids.length ? ((await requestBody('getCouponDetail', { ids }))?.list ?? []) : []
}

function rowOf({ task_id, data, finish_list, reward_list }: ActivityTask, coupons: ActivityCoupon[]) {
  // The type may come as a string, and `includes` compares strictly, hence the conversion. 0
  // stands for a task without a kind.
  const kind = Number(data.total_finish_list?.[0]?.type ?? 0)
  const isKnown = Object.values<number>(kinds).includes(kind)
  return {
    task_id,
    kind,
    name: data.task_name,
    icon: getUpImageFullUrl(data.icon),
    hasWay: isKnown ? !KINDS_WITHOUT_WAY.includes(kind) && data.goto_tip !== '' : kind !== 0,
    reward_info: getRewardInfo(reward_list[0], coupons),
    ...progressOf(finish_list),
  }
}

function progressOf(finishList: ActivityTask['finish_list']) {
  // The last step is the one shown. A task without steps reads as 0 of 1, thus as 0 percent.
  const progress = finishList.at(-1) ?? { type: 0, value: 1 }
  const target = Number(progress.value)
  // Capped, so that 7 of 5 shows as 5 of 5 and never passes 100 percent.
  const have = Math.min(progress.have_value ?? 0, target)
  // Money is divided by 100 only when it is the sole step: 150 of 1000 shows as 1.5 of 10.
  const unit = finishList.length === 1 && String(progress.type) === MONEY_PROGRESS ? 100 : 1
  return {
    is_finished: isReached(progress),
    cur_have: have / unit,
    total_have: target / unit,
    percent: target ? (100 * have) / target : 100,
  }
}
