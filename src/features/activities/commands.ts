import type {
  ActivityBaseInfo,
  ActivityCoupon,
  ActivityInfo,
  ActivityRewardRecord,
  EssayEntry,
  InviteRecord,
  TakenReward,
} from './records'

interface Paging {
  anchor: string
  page_size: number
}

interface RecordsQuery extends Paging {
  activity_id: string
  /** Marks the records as read. */
  is_update?: 1
}

interface RecordsPage {
  list?: ActivityRewardRecord[]
  anchor: string
}

declare module '@/core/server/contract' {
  interface Commands {
    /** `is_update` marks the activities as read. */
    cmdActivityBaseInfo: Reading<{ anchor?: string; is_update?: 1 }, ActivityBaseInfo>
    /** -1 and no ids stand for any; `sub_type` is a template. */
    cmdActivityFilter: Reading<
      { type: number; sub_type: number; status?: number; ids: string[] },
      { list: ActivityInfo[]; receive_activity_list?: TakenReward[] }
    >
    cmdActivityReceive: Command<TakenReward>
    /** `type` is of eRewardType. */
    activityNewsTaskIngReward: Reading<{ type: number }, { total: number }>
    getCouponDetail: Reading<{ ids: (number | string)[] }, { list: ActivityCoupon[] }>
    getActivityAppQuery: Reading<{ sub_name: string; first_name: string; app_type: number }, { list: { id: string }[] }>
    getThreadListByActivityId: Reading<
      { activity_id: string; activity_reward_id: number; limit: number; anchor: string },
      { thread_list?: EssayEntry[]; anchor: string }
    >

    /** In both, what was booked after the prompt time is unread; with 0 nothing is. A total that is left out is 0. */
    cmdActivityGoldRecord: Reading<
      RecordsQuery,
      RecordsPage & { total_gold?: number; prompt_invite_gold_ts: number; prompt_invite_gold_income?: number }
    >
    cmdActivityBalanceRecord: Reading<
      RecordsQuery,
      RecordsPage & { total_balance?: number; prompt_invite_balance_ts: number; prompt_invite_income?: number }
    >
    cmdActivityInviteRecord: Reading<Paging, { list?: InviteRecord[]; total_invite?: number; anchor: string }>
  }
}
