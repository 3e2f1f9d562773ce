import type { CouponDetail, Id } from './coupons/records'

declare module '@/core/server/contract' {
  interface Commands {
    /** The balance is in fen. */
    getMyCoupons: Command<Nothing, { list: CouponDetail[]; gold: number; yuanbao: number; balance: number }>
    getShopItemDetailList: Command<{ list: string[] }, { list: { id: string; store_list: { supplier_id: Id }[] }[] }>
  }
}
