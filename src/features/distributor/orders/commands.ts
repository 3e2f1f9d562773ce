import type { DistributorOrder, DistributorOrderDetail } from './records'

export interface OrderFilter {
  key_word: string
  /** An eTimeType */
  ts_type: number
  /** The start and the end of a custom range, -1 for an open side; any other `ts_type` ignores them. */
  ts: number[]
  /** An eOrderFilter */
  status: number
}

declare module '@/core/server/contract' {
  interface Commands {
    /** The totals follow the filter, the three counts don't. */
    cmdMyDistributorFilter: Reading<
      OrderFilter & { anchor: string; page_size: number; buyer_id: string },
      {
        list: DistributorOrder[]
        anchor: string
        total_count: number
        total_income: number
        count_settle: number
        count_finish: number
        count_error?: number
      }
    >
    cmdDistributorRrderDetails: Reading<{ order_id: string }, DistributorOrderDetail>
  }
}
