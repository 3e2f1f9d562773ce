import type { CartLineId } from '@/features/mall'

// Amounts are whole fen.

export const ePayway = { wechat: 1, alipay: 2 } as const
export type Payway = (typeof ePayway)[keyof typeof ePayway]

/** The name of a spec and the text of the chosen value */
export type SpecPair = [name: string, text: string]

export interface BuyItem extends CartLineId {
  num: number
  /** Also on goods that need no phone, with "" */
  speical: { course_mobile: string }
  attr1?: SpecPair
  attr2?: SpecPair
}

/** How the buyer came to the goods, and what was answered to its remark fields. It is the same on every line. */
export interface BuyItemOrigin {
  share_uid: string
  share_id: string
  page_id: string
  /** 1 for a thread, 2 for another page, 0 for none */
  page_type: number
  /** In yuan a piece */
  cashback: number
  remark_list: { name: string; value: string }[]
}

/** Each entry becomes one order. */
export interface BuyOrderEntry<Item = BuyItem> {
  supplier_id: string
  items: Item[]
}

/** What the buyer was shown. The server prices by itself, and refuses the order when it comes to other amounts. */
export interface OrderAmounts {
  /** Goods and postage */
  total_money: number
  pay_money: number
  /** In coins */
  gold: number
}

export type CouponId = string | number

export interface SingleBuyRequest {
  order_list: [BuyOrderEntry & OrderAmounts & { coupon_list: CouponId[] }]
  /** "" for none */
  address_id: string
}

export interface MultipleBuyRequest extends OrderAmounts {
  order_list: BuyOrderEntry<BuyItem & BuyItemOrigin>[]
  address_id: string
  /** The coupon for all goods or for those of a supplier; "" for none */
  common_coupon: CouponId
  item_coupons: CouponId[]
  /** The coupon of the link that the buyer came by; "" for none */
  dis_coupon: CouponId
  balance: number
}

export type BuyItemsRequest = SingleBuyRequest | MultipleBuyRequest

/** An order as the payment service wants it: Alipay needs `package` alone, WeChat the rest. */
export interface WxOrderInfo {
  appid?: string
  noncestr?: string
  partnerid?: string
  prepayid?: string
  timestamp?: number | string
  sign?: string
  package?: string
}
