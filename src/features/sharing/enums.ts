/**
 * Number codes whose literal types `as const` keeps, so `ValueOf` can narrow them.
 */
export const ePosterType = { invite: 1, distributor: 2, good: 3, article: 4, temporary: 5 } as const

export const eMoreFunType = { modify: 1, delete: 2, tipOffs: 3, collect: 4, feedback: 5 } as const
