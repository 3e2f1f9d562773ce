import type { ClaimWindow, GoldIncomeRecord, IncomeRecord, IncomeSummary } from './records'

declare module '@/core/server/contract' {
  interface Commands {
    distributorIncomeInfo: Reading<Nothing, IncomeSummary>
    /** With a `target_order` it answers the page that holds that order. The anchor is the number of the next page. */
    distributorIncomeFilter: Reading<
      { anchor: string; page_size: number; filter: number; target_order: string },
      ClaimWindow & { list: IncomeRecord[]; anchor: string }
    >
    /** `rules` are blocks as JSON. */
    distributorGoldIncomeDetail: Reading<
      { limit: number; anchor: string },
      {
        thirty_days_gold_income: number
        income_list: GoldIncomeRecord[]
        rules: string
        prompt_ts: number
        anchor: string
      }
    >
  }
}
