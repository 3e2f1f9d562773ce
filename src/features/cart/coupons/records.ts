export const eCouponStatus = { unused: 0, used: 1, expired: 2 } as const

/** What a coupon takes money off. */
export const eCouponItemLimit = { common: 0, goods: 1, supplier: 2 } as const

export type Id = number | string

/** Amounts are in yuan, instants in Unix seconds. */
export interface CouponDetail {
  id: Id
  name: string
  value: number
  /** What the goods have to cost at least */
  use_limit: number
  status: number
  is_valid: number
  /** 0: usable from begin_time to end_time */
  time_limit: number
  begin_time: number
  end_time: number
  item_limit: number
  /** The goods or the supplier that item_limit asks for */
  item_scope?: Id
  /** Those of a coupon that came with a share */
  share_uid?: string
  coupon_id?: Id
  page_id?: string
  /** Set by the checkout: whether the order reaches use_limit, what the coupon takes off it, the title of its group */
  is_arrival_price?: boolean
  cost?: string
  goods_name?: string
  /** The group of getCouponTypeList */
  goods_id?: Id
}
