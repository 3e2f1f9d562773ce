export const eProductType = { Substantive: 0, Course: 1, SubstantiveAndVirtual: 2, Virtual: 3 } as const

export const ePageFromType = { goodsDetail: 1, appDetail: 2, supplierTogether: 3 } as const

/** The categories that the mall puts before those of the server. */
export const shopMainType = [
  { id: -1, title: '推荐' },
  { id: 0, title: '课程' },
] as const
