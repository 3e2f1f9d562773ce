import type { ProofEntry, ProofRef, SettlementApply, SettlementQuota } from './records'

interface Paging {
  anchor: string
  page_size: number
}

declare module '@/core/server/contract' {
  interface Commands {
    shopIncomeApplyAmount: Reading<Nothing, SettlementQuota>
    shopIncomApplySend: Command<{ apply_amount: number; pic_list: string[]; article_list: ProofRef[] }>
    shopIncomApplyList: Reading<Paging, { list: SettlementApply[]; anchor: string }>
    shopIncomApplyDetail: Reading<
      { apply_id: string },
      SettlementApply & { pic_list: string[]; article_list: ProofEntry[] }
    >
    /** The user's works from the time between the first and the last order that is claimed */
    shopIncomApplyArticle: Reading<Paging, { list: ProofEntry[]; anchor: string; begin_ts: number; end_ts: number }>
  }
}
