// Amounts are whole fen, instants Unix seconds, and 0 stands for what hasn't happened.

/** A customer must have spent so much to be invited as a distributor. */
export const COST_TO_BE_INVITED = 9900

export interface DistributorCustomer {
  uid: string
  icon: string
  name: string
  /** Masked by the server */
  phone: string
  last_pay_time: number
  total_cost: number
  /** All that is not yet settled, and what was settled in the last 30 days */
  income_of_30_day: number
  /** The seconds until the customer may be invited again */
  countdown?: number
  can_invite: number
}

/** The distributor's sales in the running period: her own purchases and those of her customers. */
export interface CustomerAssess {
  assess_date_range: [start: number, end: number]
  /** The days that are left */
  end_day: number
  sale_amount: number
  /** The target; 0 or missing without an assessment */
  assess_amount?: number
}

export interface CustomerIncomeRow {
  item_name: string
  ts: number
  /** 2 is a sales commission, any other a service bonus. */
  income_type: number
  income_value: number
  /** An eIncomeStatus */
  status: number
}
