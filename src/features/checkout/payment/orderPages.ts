import { back, linkTo, relaunch, stack } from '@/kit/pages'

/** The tabs of the order list, by the progress of what they hold */
export const ORDER_TABS = { all: -1, unpaid: 0, toShip: 1 }
export type OrderTab = keyof typeof ORDER_TABS

/** Where orders are looked at: the detail of a single one, else the tab of the list that holds them. */
export function orderPageOf(orderIds: string[], tab: OrderTab) {
  const [orderId, ...others] = orderIds
  return orderId && !others.length
    ? linkTo('/mine/order/order-detail/order-detail', { orderId })
    : linkTo('/mine/order/order', { id: ORDER_TABS[tab] })
}

export const relaunchHome = () => relaunch('/pages/index/index')

/** A buyer who set out from the mall tab finds it as it was left. */
export function backShopOrderHome() {
  const pages = stack()
  return pages[0]?.route.includes('mall-hall') ? back(pages.length - 1) : relaunchHome()
}
