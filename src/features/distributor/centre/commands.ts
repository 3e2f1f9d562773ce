import type { MarketCenterInfo } from './records'

declare module '@/core/server/contract' {
  interface Commands {
    cmdMarketCenter: Reading<Nothing, MarketCenterInfo>
    cmdNoticRead: Command<{ type: number; id_list: string[] }>
    /** Clears the marks on the centre's three counts and on the promotion records. */
    cmdPromptDistributorShare: Command
  }
}
