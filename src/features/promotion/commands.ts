export interface PromotionDetail {
  /** How a distributor gives commission away: 1 as cash back, 2 as a coupon */
  type: number
  /** The commission on one piece, and its range over the specs, in fen */
  earning: number
  income_range?: number[]
}

declare module '@/core/server/contract' {
  interface Commands {
    marketPromotionDetail: Command<
      { item_id: string; keyword: string; anchor: string; page_size: number },
      PromotionDetail
    >
  }
}
