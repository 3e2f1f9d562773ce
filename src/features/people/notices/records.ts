export const eOrderNotice = { shipped: 1, delivering: 2, refunded: 3 } as const

export const notify_income_type = {
  distributor: 1,
  creator: 2,
  activity_new: 3,
  invite_friend: 4,
  manage_banlance: 5,
} as const

export const KEYED_NOTICE = 1

/** What a distributor's notice offers to do */
export const eNoticeOffer = { invitation: 1, refund: 2, qualified: 4, rejoin: 5, centre: 6 } as const

export const eRefundAnswer = { open: 0, agreed: 1, refused: 2 } as const

/** The record among a notice's parameters, which is for the app and not for the text. */
export interface NoticeDetail {
  /** An eNoticeOffer */
  type?: number
  /** An eRefundAnswer */
  result?: number
  apply_id?: string
}

export type NoticeParameter = string | number | NoticeDetail

export interface SystemNotice {
  /** KEYED_NOTICE, or any other for one that brings its `content` */
  sub_type: number
  /** The id of its text, and then the parameters */
  parame_list?: NoticeParameter[]
  /** The JSON text of a list of blocks */
  content?: string
  timestamp: number
}

export interface IncomeNotice {
  /** A notify_income_type */
  type: number
  /** An eIncomeStatus */
  status: number
  ts: number
  /** In fen */
  money: number
  desc: string
  icon?: string
  order_id?: string
  income_id?: string
}
