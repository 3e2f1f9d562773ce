import type { BalanceRecord, GoldRecord } from './records'

declare module '@/core/server/contract' {
  interface Commands {
    /** `type` is an eMovementType and `way` an eIncomeWay; either may be UNFILTERED. */
    balanceRecordFilter: Command<
      { anchor: string; page_size: number; type: number; way: number },
      { list: BalanceRecord[]; anchor: string }
    >
    myGoldRecord: Command<{ anchor: string; page_size: number }, { list: GoldRecord[]; anchor: string }>
  }
}
