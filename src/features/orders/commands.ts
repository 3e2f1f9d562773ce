import type { ShopOrder } from './records'

declare module '@/core/server/contract' {
  interface Commands {
    /** How many orders the user has in each state */
    getShopOrderNum: Command<Nothing, { list: { progress: number; num: number }[] }>
    getShopOrderDetail: Command<{ order_id_list: string[] }, { list: ShopOrder[] }>
    /** Only an unpaid order can be cancelled. */
    cancelShopOrder: Command<{ order_id: string }>
  }
}
