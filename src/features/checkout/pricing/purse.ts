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
  isVisitors?: boolean
}

export const EMPTY_PURSE: Purse = { coupons: [], coins: 0, balance: 0 }

/** Until her own has come, a buyer who has just signed in sees what a visitor would pay. */
export const isPurseAwaited = (purse?: Pick<Purse, 'isVisitors'>) =>
  Boolean(purse?.isVisitors) && checkUserAuth(USER_AUTH.REGISTED)

/** Nothing after a failure; a visitor has none. Coupons that came with a share count only with `isOnlyCoupon`. */
export async function loadPurse(isOnlyCoupon = false): Promise<Purse | undefined> {
  if (!checkUserAuth(USER_AUTH.REGISTED)) return { ...EMPTY_PURSE, isVisitors: true }
  const mine = await requestBody('getMyCoupons', {})
  if (!mine) return
  if (!mine.list) return EMPTY_PURSE
  return {
    coupons: mine.list.filter(({ share_uid }) => isOnlyCoupon || !share_uid),
    coins: (mine.gold ?? 0) + (mine.yuanbao ?? 0),
    balance: mine.balance ?? 0,
  }
}
