export interface AskRewardItem {
  id: string
  title: string
  /** In fen; the server spells it so. */
  raward: number
}

/** What a cash-out depends on, with a page of questions that carry a reward. */
export interface BalanceInfo {
  /** Certified in the way that came before the contract */
  is_certification: number
  is_sign_contract_rez: number
  /** How often an identity can still be submitted today */
  today_remaining_times?: number
  /** In ten-thousandths: 600 is 6 %. */
  cashout_service_fee?: number
  last_cash_out_account?: string
  /** The cash-outs left today */
  is_cash_out: number
  ask_list: AskRewardItem[]
  anchor: string
}

/** In fen */
export const MAX_CASH_OUT = 5_000_000

export const ALIPAY_BY_CONTRACT = { platform: 3, h5_type: 1 } as const

/** How the server describes an Alipay account that belongs to somebody else */
export const ACCOUNT_MISMATCH = '支付宝认证错误：支付宝认证失败'
