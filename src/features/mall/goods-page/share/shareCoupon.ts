import { isAccountFault } from '@/core/client/errorText'
import { sendOnce } from '@/core/client/once'
import { errorCode, ignoreNoAnswer } from '@/core/client/requests'
import { checkUserAuth, USER_AUTH } from '@/core/session/userAuth'
import { toast } from '@/kit/overlays'
import type { ProductDetail } from '../../records'
import type { Visit } from '../visit'

const OUTCOMES: Partial<Record<number, string>> = {
  [errorCode.OK]: '领取优惠券成功',
  [errorCode.ERR_DISTRIBUTOR_COUPON_OVERTIME]: '优惠券超时了',
  [errorCode.ERR_DISTRIBUTOR_COUPON_GET_OVER]: '优惠券领超了（只能领一张）',
  [errorCode.ERR_DISTRIBUTOR_COUPON_NUM_OVER]: '优惠券领光了',
}

interface Situation {
  /** The user has just signed in, and the record doesn't know yet whether she has the coupon. */
  isOfVisitor?: boolean
}

/**
 * Answers a function for every record that arrives, and for the login. It takes the link's coupon for the user, once in a
 * visit. A coupon that can't be had is struck from the record, so that the page promises no price which the order would
 * not keep.
 */
export function shareCouponReceiver({ share_coupon_id: coupon_id, share_uid }: Visit) {
  let hasAsked = false
  let wasRefused = false
  let wasUsed = false
  let latest: ProductDetail

  function strikeLostCoupon() {
    const coupon = latest.dis_coupon
    if (!coupon || coupon.is_used) return
    if (coupon.countdown <= 0 || (wasRefused && !coupon.is_get)) latest.dis_coupon = undefined
  }

  async function receive(isOfVisitor: boolean) {
    hasAsked = true
    const once = { codes: [errorCode.ERR_DISTRIBUTOR_COUPON_GET_OVER] }
    const reply = await sendOnce('marketCouponGet', { coupon_id, share_uid }, once).catch(ignoreNoAnswer)
    const hadItBefore = isOfVisitor && reply?.retcode === errorCode.ERR_DISTRIBUTOR_COUPON_GET_OVER
    if (!reply || hadItBefore || isAccountFault(reply.retcode)) hasAsked = false
    else wasRefused = reply.retcode !== errorCode.OK
    strikeLostCoupon()
    const title = reply && !hadItBefore && OUTCOMES[reply.retcode]
    if (title) toast({ title })
  }

  return async (goods: ProductDetail, { isOfVisitor = false }: Situation = {}) => {
    const coupon = goods.dis_coupon
    latest = goods
    strikeLostCoupon()
    const isUsed = Boolean(coupon?.is_used)
    if (isUsed && !wasUsed) toast({ title: '您已使用过优惠券了' })
    wasUsed = isUsed
    if (coupon && !coupon.is_get && !isUsed && !hasAsked && checkUserAuth(USER_AUTH.AUTH_PHONE))
      await receive(isOfVisitor)
  }
}
