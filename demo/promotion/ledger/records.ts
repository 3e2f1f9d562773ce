/** What one line of an order earns one user. Amounts are in fen, instants Unix seconds, 0 for not yet. */
export interface Income {
  id: string
  orderId: string
  /** The place of the line in the order's `items` and `shares` */
  line: number
  /** Who earns it */
  owner: string
  /** Whom it comes from: the buyer, or for a service bonus the member of the team who sold */
  source: string
  /** An eIncomeType */
  type: number
  /** Stays as it was after a refund, which only the state tells. */
  amount: number
  /** An eIncomeStatus */
  status: number
  /** When the buyer paid */
  ts: number
  /** When its settlement period ended, and when it reached the balance */
  settledAt: number
  paidAt: number
}

export const SETTLEMENT_DAYS = 7
