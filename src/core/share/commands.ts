export {}

/** Goods, and the page on which they were shared; `page_type` is what sharedPageType tells, or 0 without a page. */
interface SharedGoods {
  item_id: string
  page_id: string
  page_type: number
}

declare module '@/core/server/contract' {
  interface Commands {
    convertShortUrl: Reading<{ url: string }, { s_url: string }>
    /** `page_type` is the kind of the content here. */
    cmdbrowseShare: Command<{ page_id: string; page_type: number; share_user_id: string; item_id: string }>
    shopShareBrowse: Command<{ share_uid: string }>
    cmdMarketShareRecord: Command<SharedGoods & { extra: Nothing }>
    /** The amounts of these two are in yuan. */
    marketShareCash: Command<SharedGoods & { cash_back: number }, { share_id: string }>
    marketShareCoupon: Command<SharedGoods & { coupon_value: number }, { coupon_id: string }>
  }
}
