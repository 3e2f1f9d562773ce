import type { CouponDetail } from './coupons/records'

declare module '@/core/server/contract' {
  interface Commands {
    /** The balance is in fen. */
    getMyCoupons: Reading<Nothing, { list: CouponDetail[]; gold: number; yuanbao: number; balance: number }>
  }
}
