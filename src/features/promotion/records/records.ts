// Amounts are whole fen, and instants Unix seconds.

export const eRecordType = { all: 0, goods: 1, article: 2 } as const

/** Until the user has chosen, the server sorts by views. */
export const eRecordSort = { unchosen: 0, views: 1, deals: 2, income: 4 } as const

/** A new user is one who registered through the promotion. */
export const eVisitorType = { all: 0, guest: 1, newUser: 2, oldUser: 3 } as const

/** The `status` of a record whose goods may still be shared */
export const ON_SALE = 1

/** A goods that a distributor has shared, on its own or by an article or a diary book that links it. */
export interface ShareRecord {
  id: string
  /** An eRecordType */
  type: number
  item_id: string
  page_id: string
  /** What the link opens: 0 the goods, 1 an article, 2 a diary book */
  page_type: number
  title: string
  desc: string
  item_pic: string
  status: number
  /** The lowest and the highest commission on the goods */
  income: [number, number]
  view_num: number
  deal_num: number
  /** Settled or not */
  money_income: number
  unsettled_income: number
  /** How much the two counts have risen since the last look */
  prompt_view: number
  prompt_deal: number
}

export interface ShareRecordVisitor {
  icon: string
  name: string
  /** An eVisitorType */
  type: number
  view_number?: number | string
  last_view_ts: number
  /** When the person came, or paid */
  ts: number
}
