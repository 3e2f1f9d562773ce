import type { CouponDetail } from './coupons/records'

declare module '@/core/server/contract' {
  interface Commands {
    /** The balance is in fen. */
    getMyCoupons: Command<Nothing, { list: CouponDetail[]; gold: number; yuanbao: number; balance: number }>
  }
}
