import type { ValueOf } from '@/core/base/enumeration'
import { checkRsp, errorCode, requestBody, sendRequest, tellRefusal } from '@/core/client/requests'
import { warnOfUnknownOutcome } from '@/core/client/unknownOutcome'
import { getUpImageFullUrl } from '@/core/server/pictures'
import { eRewardType } from './enums'
import type { ActivityInfo } from './records'

const ANY = -1

export const REWARD_PICTURES: Partial<Record<number, string>> = {
  [eRewardType.coupon]: '/static/images/coupon.png',
  [eRewardType.gold]: '/static/images/gold.png',
  [eRewardType.rmb]: '/static/images/rmb.png',
}

/** The running activities. Their news counts as read from then on. */
export const getActivityBaseInfo = () => requestBody('cmdActivityBaseInfo', { anchor: '', is_update: 1 })

/** What the tasks for new users still have to give: coins, or money in fen. Nothing after a failure. */
export async function getActivityReawrdTotal(type: ValueOf<typeof eRewardType>): Promise<number | undefined> {
  const body = await requestBody('activityNewsTaskIngReward', { type })
  return body && (body.total ?? 0)
}

/** The activities with these ids, or all that run, and the rewards that the user has taken. */
export const filterActivities = (ids: string[], { inAnyStatus = false, canWait = false } = {}) =>
  requestBody('cmdActivityFilter', { type: ANY, sub_type: ANY, ...(inAnyStatus && { status: ANY }), ids }, { canWait })

export const loadActivity = async (id: string, options?: { inAnyStatus: boolean }) =>
  (await filterActivities([id], options))?.list[0]

/** The tab that is loaded anew shows how these stand. */
const QUIET_REFUSALS: number[] = [errorCode.ERR_UNDONE_ACTIVITY, errorCode.ERR_NOT_FIND_ACTIVITY]

/**
 * Whether the server has paid the reward. A user who needs a bound phone for it is led to the login. Where it wasn't
 * paid now, it may have been before, and `reload` shows that.
 */
export async function takeReward(activity_id: string, task_id: number | string, reload: () => void) {
  const reply = await sendRequest('cmdActivityReceive', { activity_id, task_id }).catch(
    warnOfUnknownOutcome({ title: '奖励可能已领取', open: reload }),
  )
  if (!reply) return false
  if (checkRsp(reply)) return true
  if (!QUIET_REFUSALS.includes(reply.retcode)) await tellRefusal(reply.retcode)
  reload()
  return false
}

export const isOfTemplate = ({ stencil_id }: ActivityInfo, template: number | string) =>
  Number(stencil_id) === Number(template)

/** The address of the picture that a list of an activity shows, if it has one. */
export const firstPicture = (paths?: string[]) => paths?.[0] && getUpImageFullUrl(paths[0])
