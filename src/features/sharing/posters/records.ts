/** What a screen hands to a poster: a goods, or as `list` an article or a diary. */
export interface PosterDetail {
  goods?: PosterGoods
  list?: PosterArticle
  /** The link that the QR code carries */
  webPageUrl: string
  /** Yuan that the distributor gives away */
  conpon?: number
  /** How they reach the buyer: 1 cash back, 2 coupon */
  total_type?: number
}

export interface PosterGoods {
  title: string
  /** In yuan */
  price: string
  /** The first one is shown, and is a full address. */
  ppt: string[]
}

export interface PosterArticle {
  title: string
  /** Content blocks as JSON; '' for a diary */
  content?: string
  /** Counts where there is no `content` */
  contentHtml?: string
  author_info: { name: string; portrait: string }
}
