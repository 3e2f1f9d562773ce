/*
 * Gathers an activity, the user's progress in it and the detail of its coupon into one object. The
 * activity has to come first, because the coupon's id stands in its reward_list; without an
 * activity the result is undefined and no coupon is asked for.
 */
import { requestBody } from '@/core/client/requests'
import { readBlocks } from '@/core/content/blocks/contentText'
import { loadActivity } from '../../activities'
import { eRewardType } from '../../enums'
import { type ActivityReward, isReached } from '../../records'

/** The activity that gives a coupon for so many friends, and how far the user has come. */
export async function loadCouponOffer(id: string) {
  const activity = await loadActivity(id)
  if (!activity) return

  // Only the first progress counts; without one the offer reads as 0 of 0, neither reached nor
  // taken.
  const progress = activity.finish_list?.[0]
  const { data = {} } = activity.parame_json
  const explanations = readBlocks(data.content ?? '') ?? []
  return {
    data,
    endTime: activity.end_time,
    invited: progress?.have_value ?? 0,
    target: Number(progress?.value ?? 0),
    isReached: Boolean(progress && isReached(progress)),
    isTaken: Boolean(progress?.receive_num),
    coupon: await loadCoupon(activity.reward_list?.[0]),
    explanations: explanations.some(({ content }) => content) ? explanations : [],
  }
}

async function loadCoupon(reward?: ActivityReward) {
  // A missing reward gives NaN here, which equals no type, so no request goes out.
  if (Number(reward?.type) !== eRewardType.coupon || !reward?.value) return
  return (await requestBody('getCouponDetail', { ids: [reward.value] }))?.list[0]
}
