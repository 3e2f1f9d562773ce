import type { ShopOrder, ShopOrderItem } from '../../src/features/orders/records.ts'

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
}

export type NewOrder = Omit<Order, 'order_id'>
