/*
 * Opens the pages that belong to an order, each with the id that the page's query asks for.
 */
import { push } from '@/kit/pages'
import type { ShopOrder } from '../records'
import { hasVirtualPart } from './facts'

export const openOrder = ({ order_id }: ShopOrder) =>
  push('/mine/order/order-detail/order-detail', { orderId: order_id })

export const openLogistics = ({ order_id }: ShopOrder) => push('/mine/order/logistics/logistics', { orderId: order_id })

/**
 * With several virtual goods the last one's usage is shown; without one the page gets an empty id.
 */
export const openUsage = ({ items }: ShopOrder) =>
  push('/mall-sub-pack/goods_use_desc', { productId: items.findLast(hasVirtualPart)?.item_id ?? '' })
