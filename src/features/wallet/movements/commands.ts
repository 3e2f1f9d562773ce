/*
 * Adds the paged requests for balance and gold records to the shared Commands; only the one for
 * the balance takes a filter.
 */
import type { BalanceRecord, GoldRecord, MovementFilter } from './records'

declare module '@/core/server/contract' {
  interface Commands {
    balanceRecordFilter: Reading<
      { anchor: string; page_size: number } & MovementFilter,
      { list: BalanceRecord[]; anchor: string }
    >
    myGoldRecord: Reading<{ anchor: string; page_size: number }, { list: GoldRecord[]; anchor: string }>
  }
}
