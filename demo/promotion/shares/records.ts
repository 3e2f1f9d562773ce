/** Somebody who came through a promotion. */
export interface Visitor {
  uid: string
  views: number
  /** When the person first came, and last */
  since: number
  lastView: number
  /** The person registered through this promotion. */
  isWon: boolean
}

/** What one distributor has shared of one goods, on one page or on its own. */
export interface Promotion {
  id: string
  by: string
  goodsId: string
  /** The article or diary book that the link opens; "" for the goods itself */
  pageId: string
  visitors: Visitor[]
  /** The counts as the distributor last saw them */
  seen: { views: number; deals: number }
}
