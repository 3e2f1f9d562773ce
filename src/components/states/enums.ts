/** Kinds of ks-content-loading-ani */
export const loadingAniType = { text: 0, listItem: 1, listItemWithHeadIcon: 2 } as const
