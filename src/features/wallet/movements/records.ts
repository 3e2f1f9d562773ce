export const eMovementType = { income: 1, expense: 2 } as const

/** How money was earned */
export const eIncomeWay = { distribution: 1, creation: 2, other: 3 } as const

/** In a filter: every type, or every way */
export const UNFILTERED = -1

export interface Movement {
  desc: string
  /** Unix seconds */
  ts: number
  /** An eMovementType */
  type: number
}

export interface BalanceRecord extends Movement {
  /** In fen */
  money: number
}

export interface GoldRecord extends Movement {
  gold: number
}
