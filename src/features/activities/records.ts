import type { ThreadInfo } from '../../core/content/records.ts'
import type { Flag } from '../../core/server/contract.ts'
import type { CouponDetail } from '../cart/index.ts'

/** The server writes many numbers now as numbers and now as text, so they are compared by value. */
type Numeral = number | string

/** Paths on the content server, of which the first is shown */
type Pictures = string[]

export interface TaskProgress {
  type: Numeral
  have_value?: number
  /** The target */
  value: Numeral
  /** Above 0 once the reward is taken */
  receive_num?: number
}

export const isReached = ({ have_value = 0, value }: TaskProgress) => have_value >= Number(value)

export interface ActivityReward {
  /** An eRewardType */
  type: number
  /** The id of a coupon, a number of coins, or fen */
  value: Numeral
}

export interface ActivityTask {
  task_id: Numeral
  data: {
    is_enable: boolean
    task_name: string
    icon: string
    /** "" for a task without a way to where it is done */
    goto_tip?: string
    /** The first `type` is the task's kind, an eNewbieTaskFinishType. */
    total_finish_list?: { type: Numeral }[]
  }
  finish_list: TaskProgress[]
  reward_list: ActivityReward[]
}

/** One rule of the invite-friends activity */
export interface ActivitySubTask {
  type: number
  behavior_name: string
  reward_list: ActivityReward[]
  finish_list: TaskProgress[]
  /** How often it pays, in a day and in all */
  times: number
  all_times: number
}

export interface ActivityTaskGroup {
  task_id: Numeral
  is_enable: boolean
  show_type: Numeral
  list: ActivitySubTask[]
}

/** Each template reads some of these. */
export interface ActivityPresentation {
  themes?: Pictures
  rules?: Pictures
  participate_name?: string
  skip_name?: string
  view_name?: string
  /** The banner above the entries of an essay collection */
  polymerization?: Pictures
  share_title?: string
  share_desc?: string
  share_icon?: Pictures
  share_page_background?: Pictures
  /** "{1}" stands for the inviter's name. */
  share_page_tip?: string
  loading_title?: string
  loading_icon?: Pictures
  loading_icon_2?: Pictures
  /** Content blocks as JSON */
  content?: string
}

export interface ActivityParam {
  title?: string
  /** Tasks for new users, or the groups of rules for inviting friends */
  list?: (ActivityTask | ActivityTaskGroup)[]
  /** The prizes of an essay collection */
  gift_list?: { name: string; reward_list: ActivityReward[] }[]
  data?: ActivityPresentation
}

export interface ActivityInfo {
  _id: string
  /** An eStencilId */
  stencil_id: Numeral
  /** Its place among the tabs */
  index: number
  title: string
  /** In Unix seconds */
  end_time: number
  parame_json: ActivityParam
  /** Of an activity that has a target and a reward of its own */
  finish_list?: TaskProgress[]
  reward_list?: ActivityReward[]
  /** The new user's tasks that are reached, and those that are open */
  can_list?: unknown[]
  ing_list?: unknown[]
}

export interface ActivityBaseInfo {
  list: ActivityInfo[]
  /** A reward waits to be taken. */
  is_review: Flag
  unread_activity?: string[]
}

export interface TakenReward {
  activity_id: string
  /** "0" for the activity's own reward */
  task_id: Numeral
}

export interface ActivityCoupon extends CouponDetail {
  /** 1: only for the goods `commodity_id` */
  is_commodity_type_limit: number
  commodity_id: string
}

export interface ActivityRewardRecord {
  desc: string
  ts: number
  /** Coins or fen */
  value: number
}

export interface InviteRecord {
  name: string
  create_time?: number
  confirm_invite_ts: number
  /** With neither of these the friend doesn't count yet. */
  cashout_total_count?: number
  confirm_invite_type?: number
}

export interface EssayEntry extends ThreadInfo {
  /** The beginning of its text */
  content?: string
}
