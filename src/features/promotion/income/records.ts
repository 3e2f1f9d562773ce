import type { Flag } from '@/core/server/contract'

// Cash is in fen, gold in coins, instants are Unix seconds.

export const eIncomeStatus = { beSettled: 1, settled: 2, refuned: 3, examine: 4, beRefuned: 14 } as const

export const INCOME_STATE_LABELS: Partial<Record<number, { text: string; tone?: string }>> = {
  [eIncomeStatus.beSettled]: { text: '待结算', tone: 'blue' },
  [eIncomeStatus.settled]: { text: '已到账' },
  [eIncomeStatus.refuned]: { text: '已退款', tone: 'grey' },
  [eIncomeStatus.examine]: { text: '待审核' },
}

/** The server has two numbers for a sales commission. Whatever isn't listed is shown as a service bonus. */
export const eIncomeType = { creatorReward: 1, commission: 2, otherCommission: 3, serviceBonus: 4, renewal: 8 } as const

/** The lists of the cash income page, as the server numbers them */
export const eIncomeFilter = { all: 0, be_settled: 1, settled: 2, examine: 3 } as const

/** Whose income a row shows */
export const eIncomePage = { creator: 0, distributor: 1 } as const

export interface IncomeRecord {
  _id: string
  order_id: string
  /** An eIncomeStatus */
  income_status: number
  /** Stands above the state. */
  is_refunding: Flag
  income: number
  /** The eOrderProgress of the order */
  progress?: number
  /** Settling pays it out, without a review. */
  is_auto: Flag
  /** When it was paid out or is expected to be; 0 for unknown */
  finish_ts: number
  /** The length of the settlement period */
  settlement_day: number
  /** Under review: it can be claimed only next month. */
  examine?: Flag

  // A distributor's record
  /** An eIncomeType */
  income_type?: number
  /** The user whom it comes from, who has bought or else shared */
  uid?: string
  user_name?: string
  user_icon?: string
  is_buy?: Flag
  item_name?: string
  item_price?: number
  total_item_count?: number
  total_price?: number
  pay_time?: number

  // A creator's record
  buyer_id?: string
  buyer_name?: string
  icon?: string
  title?: string
  ts?: number
}

/** The days of a month on which income under review may be claimed */
export interface ClaimWindow {
  begin_date: number
  end_date: number
  /** This month's window still takes claims. */
  is_apply: Flag
}

export interface ClaimState extends ClaimWindow {
  /** All that could be claimed has been, and is being reviewed. */
  isClaimed?: boolean
}

export interface IncomeSummary {
  /** The sum of the other three */
  total_income: number
  not_finish_income: number
  pending_income: number
  /** Of the last 30 days */
  finish_income: number
  /** Some income is under review. */
  is_pending: Flag
  /** Later records are new. */
  prompt_ts: number
}

export interface GoldIncomeRecord {
  /** What was browsed */
  title: string
  ts: number
  is_visitor?: Flag
  is_creator_invite_new?: Flag

  // A distributor's record
  browse_uid?: string
  browse_uname?: string
  browse_uicon?: string
  income?: number

  // A creator's record
  buyer_id?: string
  buyer_name?: string
  icon?: string
  gold_income?: number
}

/** What a cash row hands to its page to have its state explained. `auto` is the record's `is_auto`. */
export interface IncomeState extends Pick<IncomeRecord, 'income_status' | 'progress' | 'finish_ts' | 'settlement_day'> {
  auto: Flag
}

/** What it hands over to have its kind explained */
export type IncomeKind = Pick<IncomeRecord, 'income_status' | 'income_type'>
