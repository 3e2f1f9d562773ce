/** Where a list of hot words is shown. */
export const HotSearchType = { homePage: 0, market: 8, app: 10, forum: 11 } as const
