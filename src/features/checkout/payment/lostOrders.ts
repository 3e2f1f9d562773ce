import { requestBody } from '@/core/client/requests'
import { ORDER_TABS, type OrderTab } from './orderPages'
import type { BuyItemsRequest } from './records'

/** In seconds: how far the clocks of phone and server may lie apart */
const CLOCK_SKEW = 60

/** The orders that a request without a reply has made; none when it never arrived, or when that can't be known. */
export async function findOrders({ order_list }: BuyItemsRequest, sentAt: number, tab: OrderTab): Promise<string[]> {
  const body = await requestBody('getShopOrders', { anchor: '', progress: ORDER_TABS[tab], page_size: 10 })
  const recent = (body?.list ?? []).filter(({ create_time }) => create_time >= sentAt - CLOCK_SKEW)
  const made = order_list.map((entry) =>
    recent.find(({ items }) =>
      entry.items.every(({ item_id, store_id, num }) =>
        items.some((line) => line.item_id === item_id && line.store_id === store_id && line.num === num),
      ),
    ),
  )
  return made.every((order) => order !== undefined) ? made.map(({ order_id }) => order_id) : []
}
