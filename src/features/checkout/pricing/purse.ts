import { requestBody } from '@/core/client/requests'
import { checkUserAuth, USER_AUTH } from '@/core/session/userAuth'
import type { CouponDetail } from '@/features/cart'

/** What a buyer has besides money. */
export interface Purse {
  coupons: CouponDetail[]
  /** Gold and yuanbao together */
  coins: number
  /** In fen */
  balance: number
}

export const EMPTY_PURSE: Purse = { coupons: [], coins: 0, balance: 0 }

/** Nothing after a failure; a visitor has none. Coupons that came with a share count only with `isOnlyCoupon`. */
export async function loadPurse(isOnlyCoupon = false): Promise<Purse | undefined> {
  if (!checkUserAuth(USER_AUTH.REGISTED)) return EMPTY_PURSE
  const mine = await requestBody('getMyCoupons', {})
  if (!mine) return
  if (!mine.list) return EMPTY_PURSE
  return {
    coupons: mine.list.filter(({ share_uid }) => isOnlyCoupon || !share_uid),
    coins: (mine.gold ?? 0) + (mine.yuanbao ?? 0),
    balance: mine.balance ?? 0,
  }
}
