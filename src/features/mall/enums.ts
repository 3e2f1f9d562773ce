export const eProductType = { Substantive: 0, Course: 1, SubstantiveAndVirtual: 2, Virtual: 3 } as const

/** From when a supplier sends its goods free of postage. */
export const eTogetherType = { none: 0, byCount: 1, byAmount: 2 } as const

/** Which goods a search asks for. */
export const eSearchType = { category: 0, keyWords: 1, newest: 2, soonOffShelf: 3, recommended: 4, subject: 5 } as const

export const ePageFromType = { goodsDetail: 1, appDetail: 2, supplierTogether: 3 } as const

/** The categories that the mall puts before those of the server. */
export const shopMainType = [
  { id: -1, title: '推荐' },
  { id: 0, title: '课程' },
] as const
