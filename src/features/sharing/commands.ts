/** The figures of a sales channel's study cards */
export interface ExchangeInfo {
  /** People who entered a code */
  exchange_num: number
  /** Those of them who went on to buy */
  buy_num: number
}

interface InviteDownload {
  activity_id: string
  phone: string
  /** The inviter */
  user_id: string
  /** The kind of the content that the invited person was reading, -1 for none */
  page_type?: number
  page_id?: string
}

declare module '@/core/server/contract' {
  interface Commands {
    /** The value is in yuan. */
    activityNewsTaskCoupon: Reading<Nothing, { coupon?: { value: number } }>
    cmdActivityQuery: Reading<
      { type: number; sub_type: number; activity_id: string },
      { data?: { share_page_tip?: string } | '' | null }
    >
    cmdIsHavePhoneUser: Reading<{ phone: string }, { haved: boolean }>
    cmdInviteDownload: Command<InviteDownload>
    /** `sign` is the channel's secret. */
    cmdGetExchangeInfo: Reading<{ type: number; sign?: string }, ExchangeInfo>
  }
}
