import type { Flag } from '@/core/server/contract'

// Cash is in fen, gold in coins, instants are Unix seconds.

export const eCreatorIncome = { cash: 0, gold: 1 } as const

/** The lists of the cash bill. `earlier` holds all rows too, but its answer has no sum. */
export const eBillFilter = { all: -1, earlier: 0, be_settled: 1, settled: 2 } as const

export const eWorkPage = { post: 1, diaryBook: 2, answer: 9, diary: 12 } as const
export const eWorkPost = { article: 0, video: 2 } as const

export interface CreatorStanding {
  icon: string
  /** From 1 to 10 */
  level: number
  /** The experience gathered towards the next level, and what that level needs */
  cur_exp: number
  next_exp: number
  /** The highest level is reached. */
  is_full: Flag
}

export interface CreatorCenterInfo extends CreatorStanding {
  name: string
  /** 0 on the first visit */
  first_open: Flag
  pv: number
  repost_count: number
  collect_count: number
  like_count: number
  today_income: number
  /** Of the last 30 days, as is `all_gold_income` */
  all_income: number
  today_gold_income: number
  all_gold_income: number

  /** 1 after a rise. The server spells it so. */
  prompt_creator_levle: number
  // How far each figure has risen since the creator last looked
  prompt_creator_pv: number
  prompt_creator_share: number
  prompt_creator_collect: number
  prompt_creator_like: number
  prompt_creator_today_balance: number
  prompt_creator_total_balance: number
  prompt_creator_today_gold: number
  prompt_creator_total_gold: number
  // Above 0 while a bill has unseen rows
  prompt_creator_balance_ts: number
  prompt_creator_gold_ts: number
}

export interface CreatorLevelInfo extends CreatorStanding {
  /** By how much the next level multiplies the income */
  next_level_add: number
  /** The ways to earn experience */
  exp_list: { text: string; exp: number }[]
}

/** Published content that links a goods. Its incomes are of the kind that was asked for. */
export interface CreatorWork {
  _id: string
  title: string
  pv: number
  ts: number
  today_income: number
  /** Of the last 30 days */
  all_income: number
  /** An eWorkPage */
  page_type: number
  /** For a post, an eWorkPost */
  sub_type?: number
  /** For a diary entry, its book */
  bookid?: string
}

export type WorkSort = 'today' | 'all' | 'ts'
