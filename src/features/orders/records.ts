import type { Flag } from '@/core/server/contract'

// Amounts are whole fen, instants Unix seconds, and 0 stands for what hasn't happened.

export const eOrderProgress = {
  unpaid: 0,
  toShip: 1,
  toReceive: 2,
  toReview: 3,
  reviewed: 4,
  cancelled: 10,
  autoClosed: 11,
  refunded: 12,
  paying: 13,
  refunding: 14,
} as const

/** Asks for the orders of every progress. */
export const ALL_ORDERS = -1

/** An order that stays unpaid for so many seconds is closed. */
export const TIME_TO_PAY = 1800

/** Values of a line's `refund_status` */
export const REFUND_UNDER_WAY = [1, 2]
export const REFUND_FAILED = [3, 4]
export const REFUND_DONE = 5

export interface ShopOrderItem {
  item_id: string
  store_id: string
  /** An eProductType */
  type: number
  title: string
  pic: string
  /** Of one piece */
  price: number
  num: number
  post_fee: number
  /** What was paid for the line */
  actual_price: number
  attr1: [name: string, text: string]
  attr2?: [name: string, text: string]
  /** virual_item_status is 1 once the virtual part has been sent. */
  special: { course_mobile: string; virual_item_status: number }
  /** The buyer's review; null or "" without one */
  comment_id: string | null
  /** Nothing for a line that never had a refund */
  refund_status?: number | null
  /** The after-sale request */
  refund_id?: string
  support_refund: Flag
  /** The end of the after-sale period; 0 for none */
  refund_over_ts: number
  /** The education app that the goods belongs to */
  app_id?: string
}

export interface ShopOrder {
  order_id: string
  /** An eOrderProgress */
  progress: number
  create_time: number
  pay_time: number
  send_time: number
  finish_time: number
  refund?: { refund_time: number }
  /** The receiver, and the address within the district */
  name: string
  address: string
  province: string
  city: string
  district: string
  mobile: string
  /** Where it is missing, that of the first line stands for it. */
  post_fee?: number
  /** "" without a shipment to track */
  express_id: string
  /** Goods and postage */
  total: number
  /** Only the order card of the chats shows it. */
  price?: number
  /** The parts of the total: through the pay way, from the balance, by coins, by coupons */
  pay_money: number
  balance: number
  gold: number
  coupon_list: { use_value: number }[]
  /** The exchange codes of virtual goods, by the id of the goods */
  cd_keys?: { id: string; cd_key: string }[]
  reward_gift: Flag
  items: ShopOrderItem[]
}

export const eDeliveryStatus = {
  collected: 0,
  inTransit: 1,
  delivering: 2,
  signed: 3,
  failed: 4,
  problem: 5,
  returned: 6,
} as const

export interface LogisticsInfo {
  /** "0" once the carrier has the parcel; anything else while it waits to be collected */
  status: string
  /** When the order was shipped; 0 or less when that isn't known */
  express_time: number
  province: string
  city: string
  district: string
  address: string
  pics: string[]
  /** It may be missing while the parcel waits. */
  result?: {
    expName: string
    expPhone: string
    /** Of the waybill */
    number: string
    logo: string
    /** An eDeliveryStatus */
    deliverystatus: number | string
    /** The newest first, with the time as the carrier writes it */
    list: { time: string; status: string }[]
  }
}
