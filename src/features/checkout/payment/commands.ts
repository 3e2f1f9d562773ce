import type { BuyItemsRequest, BuyOrderEntry, MultipleBuyRequest, Payway, WxOrderInfo } from './records'

export interface CreatedOrders {
  order_id_list: string[]
  /** 1 when something is left for a payment service */
  is_pay: number
  /** Whether the user has never ordered before */
  is_first: number
}

interface PaymentRequest {
  order_list: string[]
  pay_way: Payway
  channel: number
  wx_code: string
  /** The code of a WeChat authorisation in the web edition */
  param1: string
  param2: string
  /** "balance" for an order that buys balance */
  param3: string
}

declare module '@/core/server/contract' {
  interface Commands {
    shopBuyItems: Command<BuyItemsRequest, CreatedOrders>
    /** What goods and postage would come to, in fen. It creates nothing. */
    shopOrderCalc: Reading<
      { order_list: BuyOrderEntry[]; address_id: string },
      { goods: number; postage: number; total_money: number }
    >
    /** What a distributor would earn by this order, in fen. It creates nothing. */
    cmdShopbuyItemEarning: Reading<MultipleBuyRequest, { total_earning: number }>
    /** One payment for all the orders */
    shopOrder3rdPay: Command<PaymentRequest, { wx_order?: WxOrderInfo }>
    /** Makes an order that adds to the balance once it is paid. Both amounts are the same, in fen. */
    shopBuyBalance: Command<{ pay_money: number; balance: number }, { order_id: string }>
  }
}
