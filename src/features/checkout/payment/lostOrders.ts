import { requestBody } from '@/core/client/requests'
import { ORDER_TABS } from './orderPages'
import type { BuyItemsRequest } from './records'

/** In seconds: how far the clocks of phone and server may lie apart */
const CLOCK_SKEW = 60

/** The progress of an order that its buyer has cancelled, or that was never paid. She may order the same again. */
const CLOSED = [10, 11]

/** The orders that a request without a reply has made; none when it never arrived, and nothing when that can't be known. */
export async function findOrders({ order_list }: BuyItemsRequest, sentAt: number): Promise<string[] | undefined> {
  const body = await requestBody('getShopOrders', { anchor: '', progress: ORDER_TABS.all, page_size: 10 })
  if (!body) return
  // They may have been paid or shipped meanwhile.
  const recent = body.list.filter(
    ({ create_time, progress }) => create_time >= sentAt - CLOCK_SKEW && !CLOSED.includes(progress),
  )
  const made = order_list.map((entry) =>
    recent.find(({ items }) =>
      entry.items.every(({ item_id, store_id, num }) =>
        items.some((line) => line.item_id === item_id && line.store_id === store_id && line.num === num),
      ),
    ),
  )
  return made.every((order) => order !== undefined) ? made.map(({ order_id }) => order_id) : []
}
