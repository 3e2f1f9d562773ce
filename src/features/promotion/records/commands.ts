import type { ShareRecord, ShareRecordVisitor } from './records'

interface Paging {
  anchor: string
  page_size: number
}

declare module '@/core/server/contract' {
  interface Commands {
    /** `type` is an eRecordType and `sort` an eRecordSort. */
    cmdMarketShareRecordFilter: Reading<
      Paging & { type: number; sort: number; is_desc: number; extra: Nothing },
      { list: ShareRecord[]; anchor: string }
    >
    /** `type` is an eVisitorType. */
    cmdMarketShareRecordDetail: Reading<
      Paging & { id: string; is_pay: number; type: number },
      {
        list: ShareRecordVisitor[]
        anchor: string
        total_num: number
        /** Rows with a later `ts` are new. */
        prompt_ts: number
        /** Whether somebody new is among those who have paid, and among those who haven't */
        prompt_is_pay: Flag
        prompt_is_reg: Flag
      }
    >
  }
}
