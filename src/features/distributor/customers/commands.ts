import type { CustomerAssess, CustomerIncomeRow, DistributorCustomer } from './records'

declare module '@/core/server/contract' {
  interface Commands {
    /** The dates bound the latest payment, and -1 leaves a side open. Who has paid after `prompt_ts` is new. */
    cmdShopDisCustomerList: Reading<
      { date_start: number; date_end: number; anchor: string; page_size: number },
      CustomerAssess & { customer_list: DistributorCustomer[]; anchor: string; total_num: number; prompt_ts: number }
    >
    cmdShopDisCustomerDetail: Reading<
      { uid: string; anchor: string; page_size: number },
      DistributorCustomer & { list: CustomerIncomeRow[]; anchor: string }
    >
    /** `cd` is the seconds until it may be sent again. */
    cmdShopInviteBecomeDis: Command<{ uid: string }, { cd: number }>
  }
}
