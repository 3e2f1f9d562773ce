import type { BalanceInfo } from './records'

declare module '@/core/server/contract' {
  interface Commands {
    baclanceInfo: Reading<{ anchor: string; page_size: number }, BalanceInfo>
    /** `money` is in fen with the fee still in it, `code` is the Alipay account. */
    balanceCashOut: Command<
      { money: number; platform: number; code: string; h5_type: number },
      Nothing,
      { error_desc?: string }
    >
  }
}
