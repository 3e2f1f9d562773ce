import type { LogisticsInfo, ShopOrder } from './records'

declare module '@/core/server/contract' {
  interface Commands {
    /** How many orders the user has in each state */
    getShopOrderNum: Reading<Nothing, { list: { progress: number; num: number }[] }>
    /** `progress` is an eOrderProgress, or ALL_ORDERS. */
    getShopOrders: Reading<
      { anchor: string; progress: number; page_size: number },
      { list: ShopOrder[]; anchor: string }
    >
    getShopOrderDetail: Reading<{ order_id_list: string[] }, { list: ShopOrder[] }>
    /** Only an unpaid order can be cancelled. */
    cancelShopOrder: Command<{ order_id: string }>
    /** The buyer confirms the receipt. */
    comfirmGoodsSuccess: Command<{ order_id: string }>
    getLogisticsInfo: Reading<{ order_id: string }, LogisticsInfo>
  }
}
