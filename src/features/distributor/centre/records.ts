import type { InviteActivity } from '../records'

/** What has risen since the distributor last looked. The server sets and resets these. */
interface MarketCenterPrompts {
  prompt_views: number
  prompt_news: number
  prompt_orders: number
  /** In yuan */
  prompt_today_balance: string | number
  prompt_today_gold: number
  prompt_customers: number
  prompt_distributor: number

  // Any value but 0 sets a mark.
  prompt_balance_ts: number
  prompt_gold_ts: number
  prompt_share: number
}

/** The `sub_type` of a notice about a claim. Its parameters are the time of the claim and the reason of a refusal. */
export const eClaimNotice = { passed: 2, refused: 3 } as const

export interface CentreNotice {
  id: string
  sub_type: number
  param_list: (string | number)[]
}

export interface MarketCenterInfo extends InviteActivity, Partial<MarketCenterPrompts> {
  name: string
  icon: string
  view_num: number
  new_num: number
  order_num: number
  /** In yuan, ready to be shown */
  income: Record<'today_sell' | 'today_to_sett_dis_income' | 'month_sell' | 'month_to_sett_dis_income', string>
  today_gold_income: number
  thirty_days_gold_income: number
  customer_num: number
  distributor_num: number
  /** Those not yet read */
  notice_list: CentreNotice[]
}
