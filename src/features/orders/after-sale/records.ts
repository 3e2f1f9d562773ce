import type { Flag } from '@/core/server/contract'

// Amounts are whole fen, instants Unix seconds.

export const eAfterSaleType = { refundOnly: 1, refundAndReturn: 2 } as const

export const eAfterSaleStatus = {
  submitted: 1,
  approved: 2,
  sentBack: 3,
  received: 4,
  toRate: 5,
  finished: 6,
  cancelled: 10,
  rejected: 20,
} as const

const { submitted, approved, sentBack, received } = eAfterSaleStatus
export const UNDER_WAY: number[] = [submitted, approved, sentBack, received]

/** The entries of a request's history have codes of their own. */
export const eAfterSaleStep = {
  submitted: 1,
  auditing: 2,
  approved: 3,
  rejected: 4,
  sentBack: 5,
  refunded: 6,
  finished: 7,
  closed: 8,
  begunByShop: 9,
} as const

export const eGoodsStatus = { notReceived: 1, received: 2 } as const

export const eAfterSaleReason = {
  unwanted: 1,
  neverArrived: 2,
  shippedLate: 3,
  untracked: 4,
  emptyParcel: 5,
  outOfStock: 6,
  disliked: 7,
  notAsDescribed: 8,
  faulty: 9,
  wrongGoods: 10,
  incomplete: 11,
  other: 20,
} as const

export const MOST_PICTURES = 9

/** A line of an order that may enter a request */
export interface SaleServiceItem {
  /** Of the goods, and of its SKU */
  id: string | number
  store: string | number
  pic: string
  title: string
  num: number
  /** What can go back through the pay way, and to the balance */
  refund_amount: number
  refund_balance: number
  item_post_fee: number
}

/** What can be asked for in one order */
export interface SaleServiceOffer {
  items: SaleServiceItem[]
  is_refund_fee: Flag
  post_fee: number
  /** 1: each line brings its own postage. 0 and 2: the order's postage comes with all lines together. */
  post_type: number
  phone: string
}

/** What the buyer says in the form */
export interface SaleServiceClaim {
  /** An eAfterSaleType */
  type: number
  /** An eGoodsStatus */
  goods_status: number
  /** An eAfterSaleReason */
  reason: number
  reason_other: string
  refund_amount: number
  desc: string
  pics: string[]
  phone: string
}

export interface SaleServiceApply extends SaleServiceClaim {
  order_id: string
  item_array: { item_id: string | number; store_id: string | number }[]
}

/** A request as a list shows it. It is about one line. */
export interface SaleServiceEntry {
  apply_id: string
  type: number
  /** An eAfterSaleStatus */
  status: number
  change_times: number
  item: { pic: string; title: string; price: number; num: number }
  reward_gift?: Flag
}

export interface SaleServiceDetail extends SaleServiceEntry, Omit<SaleServiceClaim, 'reason_other'> {
  create_time: number
  /** The waybill of the returned parcel */
  express_no?: string
  /** The newest first. `status` is an eAfterSaleStep. */
  list: { status: number; ts: number; desc?: string }[]
  /** The seconds that the seller has left for the audit */
  audit_countdown?: number
  /** The most that can be asked for is the sum of what was paid through the pay way, from the balance and as postage. */
  buy_amount?: number
  buy_balance?: number
  refund_fee?: number
}

export interface SaleServicePage<Entry> {
  list: Entry[]
  anchor: string
  /** How many requests are under way, and how many wait for a rating */
  prompt_return_pending: number
  prompt_return_tocomment: number
}

export const canCancel = ({ status }: Pick<SaleServiceEntry, 'status'>) => status === submitted || status === approved

export const canModify = ({ status, change_times }: Pick<SaleServiceEntry, 'status' | 'change_times'>) =>
  status === submitted && change_times === 0

export const waitsForWaybill = ({ status, type }: Pick<SaleServiceEntry, 'status' | 'type'>) =>
  status === approved && type === eAfterSaleType.refundAndReturn
