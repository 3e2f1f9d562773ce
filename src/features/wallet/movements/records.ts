export const eMovementType = { income: 1, expense: 2 } as const

/** How money was earned */
export const eIncomeWay = { distribution: 1, creation: 2, other: 3 } as const

export const UNFILTERED = -1

/** An eMovementType and an eIncomeWay; either may be UNFILTERED. */
export interface MovementFilter {
  type: number
  way: number
}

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
