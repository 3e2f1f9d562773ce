/*
 * Puts a reward into the words, colour and picture with which a task's row and popup present it.
 * The picture follows from the type alone, while the wording of a coupon also needs its record
 * from the list that the caller provides.
 */
import { formatPrice } from '@/core/format/money'
import { REWARD_PICTURES } from '../activities'
import { eRewardType } from '../enums'
import type { ActivityCoupon, ActivityReward } from '../records'

/** A reward as its row and its popup tell of it */
export interface RewardInfo {
  type?: number
  icon?: string
  color?: string
  /** The amount in the row, and in the popup */
  value?: string
  cost?: string
  type_tip?: string
  remark_tip?: string
}

export function getRewardInfo(reward: ActivityReward | undefined, coupons: ActivityCoupon[]): RewardInfo {
  if (!reward) return {}
  // Spreading undefined adds nothing, so a coupon missing from the list still has its type and
  // picture.
  return { type: reward.type, icon: REWARD_PICTURES[reward.type], ...wordingOf(reward, coupons) }
}

function wordingOf({ type, value }: ActivityReward, coupons: ActivityCoupon[]): RewardInfo | undefined {
  switch (type) {
    case eRewardType.coupon: {
      // Either id may be a number or text, so they are compared as text.
      const coupon = coupons.find(({ id }) => String(id) === String(value))
      return (
        coupon && { color: 'var(--red-deep)', value: `${coupon.value}元${coupon.name}`, cost: String(coupon.value) }
      )
    }
    case eRewardType.gold:
      return {
        color: 'var(--gold-deep)',
        value: String(value),
        cost: String(value),
        type_tip: '个金币',
        remark_tip: '购物时可用金币抵扣现金，100金币=1元',
      }
    case eRewardType.rmb:
      // The value is in fen: 150 gives "1.5" for the row.
      return {
        color: 'var(--red-deep)',
        value: String(Number(value) / 100),
        cost: formatPrice(Number(value)),
        type_tip: '元现金',
        remark_tip: '可在“我的-余额”中提现',
      }
  }
}
