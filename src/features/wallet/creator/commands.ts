import type { ContentBlock } from '@/core/content/blocks/contentText'
import type { ClaimWindow, GoldIncomeRecord, IncomeRecord } from '@/features/promotion'
import type { CreatorCenterInfo, CreatorLevelInfo, CreatorWork } from './records'

/** Blocks, or the same as JSON */
export type Tips = string | ContentBlock[]

export interface CreatorBill extends ClaimWindow {
  /** Of the last `day` days */
  all_income: number
  /** Rows of the kind that was asked for */
  list: (IncomeRecord | GoldIncomeRecord)[]
  /** Later rows are new. The server spells it so. */
  promot_ts: number
  /** The number of the next page; the first page has the number 0. */
  anchor: string
}

interface PageOfIncomes {
  /** An eCreatorIncome */
  income_type: number
  sort_value: number
  limit: number
  anchor: string
}

declare module '@/core/server/contract' {
  interface Commands {
    getMyCreatorCentor: Reading<Nothing, CreatorCenterInfo>
    /** `type` is an articleClass. */
    shareArticle: Command<{ id: string; type: number }>
    forwardArticle: Command<{ id: string; type: number }>
    getCreatorReferBill: Reading<Nothing, CreatorLevelInfo>
    /** `sort` is a WorkSort, and the `sort_value` 0 descending. The anchor "0" asks for the first page too. */
    getCreatorWorkList: Reading<PageOfIncomes & { sort: string }, { list: CreatorWork[]; anchor: string }>
    /** `status_filter` is an eBillFilter. With an `income_id` it answers the page that holds that row. */
    getCreatorBill: Reading<PageOfIncomes & { day: number; status_filter: number; income_id: string }, CreatorBill>
    /** `list` holds blocks as JSON. */
    getCreatorRulesTip: Reading<Nothing, { list: string }>
    getCreatorRulesLevelTip: Reading<Nothing, { tips: Tips }>
    getCreatorRulesIncomeTip: Reading<Nothing, { tips: Tips }>
  }
}
