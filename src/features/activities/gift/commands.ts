export const CODE_LENGTH = 8

/** Amounts are fen, pictures upload paths. */
interface Gift {
  name: string
  pic: string
  price: number
}

export interface GiftPackage extends Gift {
  id: string
  /** The seconds that are left to buy it */
  count_down: number
  coupon_list: { item_pic: string; item_name: string; item_desc: string; price: number; ori_price: number }[]
}

export interface GiftBuyRecord extends Gift {
  /** When the code was redeemed */
  ts: number
  code: string
  /** Set when the package was bought */
  status: number | boolean
}

declare module '@/core/server/contract' {
  interface Commands {
    /** Answers only while the user's package can be bought; its codes tell what else is the case. */
    cmdGiftDetail: Reading<Nothing, GiftPackage>
    cmdFiftBuyRecord: Reading<Nothing, GiftBuyRecord>
    cmdGiftCodeVerify: Reading<{ code: string }>
    cmdGiftCodeExchange: Command<{ code: string }>
    cmdFiftBuy: Command<{ gift_id: string; pay_money: number }, { order_id: string }>
  }
}
