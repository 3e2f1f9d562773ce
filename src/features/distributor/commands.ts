import type { LoginResult } from '@/core/session/records'
import type { DirectDistributor, DirectDistributorOrder } from './records'

interface Application {
  invite_id: string
  phone: string
  verify_code: string
}

/** Some refusals sign the applicant in too. `cost` is what they have spent, `forbid_ts` the end of their ban. */
type ApplicationResult = Partial<LoginResult> & { cost?: number; forbid_ts?: number }

interface PageWanted {
  anchor: string
  page_size: number
}

/** What one goods has earned a distributor, in fen */
export interface GoodsProfit {
  item_id: string
  item_name: string
  income: number
}

declare module '@/core/server/contract' {
  interface Commands {
    /** Answers the name of the level at which the applicant would begin. */
    applyDistributorCheck: Reading<Application, { name: string }, { name: string }>
    applyDistributor: Command<Application, ApplicationResult, ApplicationResult>
    getDirtributorParam: Reading<{ id_list: number[] }, { list: { id: number; value: string }[] }>
    /** The whole team of the caller, and one member of it */
    getDistributorList: Reading<Nothing, { list: DirectDistributor[] }>
    getDistributorDetail: Reading<{ distributor_id: string }, DirectDistributor>
    /** The most profitable first */
    getGoodsProfitList: Reading<Nothing, { list: GoodsProfit[] }>
    /** `level` is the caller's own. Who joined after `prompt_ts` is new. */
    getDirectDistributorList: Reading<
      PageWanted,
      { list: DirectDistributor[]; anchor: string; level: number; prompt_ts: number }
    >
    getDirectDistributorDetail: Reading<
      PageWanted & { directly_uid: string },
      DirectDistributor & { list: DirectDistributorOrder[]; anchor: string }
    >
  }
}
