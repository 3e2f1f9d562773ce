/** In place of a HotSearchType, for a search that offers no words */
export const NO_HOT_WORDS = -1

export const searchTabType = {
  user: 2,
  synthesis: 3,
  product: 5,
  onlineApp: 6,
  video: 8,
  prodExtend: 9,
  extendOnlineApp: 10,
  extendGoods2nd: 11,
  content: 12,
  communities: 13,
} as const

export type SearchTab = (typeof searchTabType)[keyof typeof searchTabType]

/** The `content_type` of what a search finds. Its numbers are not those of newThreadType. */
export const eContentType = { thread: 1, feedArticle: 2, question: 3, video: 5 } as const
