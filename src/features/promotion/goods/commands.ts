import type { Flag } from '@/core/server/contract'

export interface PromotableGoods {
  id: string
  title: string
  pic: string
  /** In fen: one price, or the lowest and the highest */
  price?: number[]
  /** In fen: the lowest and the highest commission */
  earning: number[]
  /** It is new when this lies after the `prompt_ts` of the list. */
  ts: number
  /** Reviews or diary books link it. */
  has_comment: Flag
  /** Of an education app: its grade from 0 to 10, and how many of its courses may be promoted */
  score?: number
  num?: number
}

/** In yuan: where each slider ends, the distance of its marks, and its step */
export interface PromotionFilterBounds {
  price_max: number
  price_show_scale: number
  price_change_min_scale?: number
  distribute_profit_max: number
  distribute_profit_show_scale: number
  distribute_profit_min_scale?: number
}

/** The ranges are in yuan. */
export interface PromotionQuery {
  type: number
  /** "" for all categories */
  big_cate: string
  keyword: string
  sort: number
  price_start: number
  price_end: number
  earning_start: number
  earning_end: number
  anchor: string
  page_size: number
}

export interface Award {
  /** An eAwardType */
  type: number
  /** The sales commission and the service bonus: fen, but per cent for an upgrade */
  money_list: number[]
  explain?: string
}

export interface CommissionRules {
  rules?: string
  awards?: Award[]
}

declare module '@/core/server/contract' {
  interface Commands {
    cmdMarketPromotionItemQuery: Reading<PromotionQuery, { list: PromotableGoods[]; anchor: string; prompt_ts: number }>
    /** The distributor has looked: nothing that is listed by now is new any more. */
    cmdPromptDistributorPromotion: Command<Nothing>
    cmdQueryItemCommssionRules: Reading<{ item_id: string }, { commssion_rules?: CommissionRules }>
  }
}
