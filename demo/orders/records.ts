import type { ShopOrder, ShopOrderItem } from '../../src/features/orders/records.ts'
import { DAY } from '../frame/clock.ts'

export { REFUND_DONE, REFUND_UNDER_WAY } from '../../src/features/orders/records.ts'

/** In seconds, from the buyer's receipt on */
export const AFTER_SALE_PERIOD = 7 * DAY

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
  coupon_list: { id: string | number; use_value: number }[]
  items: OrderItem[]
  /** One for each item */
  shares: Share[]
  /** What the carrier has told, the newest first. `state` is an eDeliveryStatus. */
  track: { state: number; ts: number; text: string }[]
  /** When the steps that a user has set going are due, by their words */
  due: Record<string, number>
  /** The parcel's track makes no sense, and the shop is looking into it. */
  hasLogisticsError?: boolean
}

export type NewOrder = Omit<Order, 'order_id'>

export interface OrderSeed extends Pick<Order, 'progress' | 'hasLogisticsError'> {
  /** The first parent, if left out */
  buyer?: string
  daysAgo: number
  /** The pieces of each goods, all of one supplier. "3011/2_2" names a SKU other than the first. */
  bought: Record<string, number>
  /** The distributor whose link the buyer came by, and the page that it stood on */
  sharer?: string
  pageId?: string
  /** In fen, where coins have paid the rest */
  paid?: number
  /** In fen, what went off the price */
  spent?: { coupon?: number; gold?: number; balance?: number }
  /** The eDeliveryStatus of a shipped order; without one its parcel waits for the carrier. */
  parcel?: number
  waitsForCode?: boolean
  isGift?: boolean
  hasNoAfterSale?: boolean
}
