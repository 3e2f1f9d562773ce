import type { ShopOrder, ShopOrderItem } from '../../src/features/orders/records.ts'

/** Values of a line's `refund_status` */
export const REFUND_UNDER_WAY = [1, 2]
export const REFUND_DONE = 5

export interface OrderItem extends ShopOrderItem {
  remark_list: { name: string; value: string }[]
}

/** What a line brings to others than the shop. The buyer is never shown it. */
export interface Share {
  item_id: string
  /** The commission of the whole line */
  earning: number
  /** The distributor whose link the buyer came by, and the page that it stood on; "" for none */
  sharer: string
  page_id: string
  /** What the buyer gets back once the order is paid */
  cashBack: number
}

export interface Order extends ShopOrder {
  uid: string
  supplier_id: string
  /** The receiver, and the address within the district */
  name: string
  address: string
  coupon_list: { id: string | number; use_value: number }[]
  items: OrderItem[]
  /** One for each item */
  shares: Share[]
  /** The parcel's track makes no sense, and the shop is looking into it. */
  hasLogisticsError?: boolean
}

export type NewOrder = Omit<Order, 'order_id'>

export interface OrderSeed extends Pick<Order, 'progress' | 'hasLogisticsError'> {
  /** The first parent, if left out */
  buyer?: string
  daysAgo: number
  /** The pieces of each goods, all of one supplier */
  bought: Record<string, number>
  /** The distributor whose link the buyer came by, and the page that it stood on */
  sharer?: string
  pageId?: string
  /** In fen, where coins have paid the rest */
  paid?: number
  isInAfterSale?: boolean
}
