import type { BalanceRecord, GoldRecord, MovementFilter } from './records'

declare module '@/core/server/contract' {
  interface Commands {
    balanceRecordFilter: Command<
      { anchor: string; page_size: number } & MovementFilter,
      { list: BalanceRecord[]; anchor: string }
    >
    myGoldRecord: Command<{ anchor: string; page_size: number }, { list: GoldRecord[]; anchor: string }>
  }
}
