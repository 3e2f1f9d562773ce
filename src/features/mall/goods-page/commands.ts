export {}

declare module '@/core/server/contract' {
  interface Commands {
    /** Tells the service staff which goods the chat is going to be about. */
    shopSendGoodMessage: Command<{ good_name: string }>
    /** Takes the coupon of a distributor's link. */
    marketCouponGet: Command<{ coupon_id: string; share_uid: string }>
    cmdMarketShareView: Command<{ item_id: string; page_id: string; page_type: number; share_uid: string }>
  }
}
