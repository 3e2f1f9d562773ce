import type { ThreadInfo } from '@/core/content/records'

/** What a buyer says of a goods */
export interface GoodsComment {
  id: string
  uname: string
  /** The stored path of the portrait */
  icon: string
  /** Unix seconds */
  time: number
  content: string
  /** Stored paths */
  pic: string[]
  likes: number
  /** 1 when the staff has replied */
  is_reply: number
  /** `pic` is '' without a picture. */
  reply: { content: string; pic: string; time: number }
}

interface PageQuery {
  item_id: string
  anchor: string
  page_size: number
}

declare module '@/core/server/contract' {
  interface Commands {
    shopCommentList: Reading<PageQuery, { total_num: number; anchor: string; list: GoodsComment[] }>
    /** A liked comment stands in the user's `like_list`. */
    shopCommentLike: Command<{ id: string; is_like: boolean }>
    /** Here the anchor "0" asks for the first page. */
    getShopReviewList: Reading<PageQuery, { anchor: string; list: ThreadInfo[] }>
  }
}
