import { push } from '@/kit/pages'
import type { ShopOrder, ShopOrderItem } from '../records'

/** Begins a request for one line of an order or, without a line, for those that the buyer will choose. */
export const openAfterSale = ({ order_id, progress }: ShopOrder, line?: ShopOrderItem) =>
  push('/packageTools/afterSale/select-after-sale-type', {
    orderId: order_id,
    progress,
    itemId: line?.item_id,
    storeId: line?.store_id,
  })

export const openRequest = (applyId: string) => push('/packageTools/afterSale/after-sale-detail', { applyId })
