import type { TextId } from '@/core/tables/textIds'

// Amounts are whole fen, instants Unix seconds, and 0 stands for what hasn't happened.

export const eDistributorOrderStatus = {
  toSettle: 0,
  settled: 1,
  shipOverdue: 2,
  logisticsError: 3,
  refunded: 4,
} as const

/** The tabs of the orders, whose numbers are not those of the states */
export const eOrderFilter = { all: -1, toSettle: 1, settled: 2, abnormal: 3 } as const

/** The `type` of the share that goes to the author of the shared content */
export const CREATOR_SHARE = 1
/** The `target_type` of a share that a diary has earned */
export const DIARY_TARGET = 12

export interface DistributorOrder {
  order_id: string
  /** An eDistributorOrderStatus */
  status: number
  /** When it was placed */
  ts: number
  user_name: string
  item_icon: string
  item_name: string
  item_count: number
  total_price: number
  self_income_sum: number
  /** The seconds that the supplier has left to ship an overdue order */
  over_ts: number
  income: {
    self: { income: number }[]
    others: { type: number; income: number; user_name: string; target_type: number }[]
  }
}

export interface DistributorOrderDetail {
  city: string
  name: string
  /** Masked by the server */
  phone: string
  items: { icon: string; name: string; price: number; num: number; attr1: string; attr2: string }[]
  /** In yuan, ready to be shown */
  express_price: string | number
  total_price: number
  income: number
  /** An eDistributorOrderStatus */
  income_status: number
  /** When the income will be settled; 0 until the buyer has received the goods */
  income_ts: number
  express_list: { ts: number; text: TextId }[]
}
