import type { AuthorInfo, Thumbnail } from '@/core/content/records'
import type { PosterArticle } from '@/features/sharing'

/** A review or a diary book that links a goods */
export interface RelatedEntry {
  id: string
  /** An ePromotionPage */
  type: number
  title: string
  /** Content blocks as JSON; a diary book has none. */
  content: string
  pic_list: Thumbnail[]
  author_info: AuthorInfo
  /** The commission through it, in fen */
  earning: number
  comment_num: number
  like_num: number
}

export interface PromotionDetail {
  /** How a distributor gives commission away: 1 as cash back, 2 as a coupon */
  type: number
  /** The commission on one piece, and its range over the specs, in fen */
  earning: number
  income_range?: number[]
  list: RelatedEntry[]
  anchor: string
}

declare module '@/core/server/contract' {
  interface Commands {
    cmdGetArticlePosterDetail: Reading<{ item_id: string; page_type: number; page_id: string }, PosterArticle>
    marketPromotionDetail: Reading<
      { item_id: string; keyword: string; anchor: string; page_size: number },
      PromotionDetail
    >
  }
}
