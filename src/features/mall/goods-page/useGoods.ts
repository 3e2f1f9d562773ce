import { onScopeDispose, watch } from 'vue'
import { eEventType, useEvent } from '@/core/base/customEvent'
import { commitTemporaryConfig, getTemporaryConfig } from '@/core/session/temporaryConfig'
import { checkUserAuth, USER_AUTH } from '@/core/session/userAuth'
import { getTextById } from '@/core/tables/dataMgr'
import { useCountdown } from '@/core/use/timers/useCountdown'
import { usePageTimers } from '@/core/use/timers/usePageTimers'
import { useRecord } from '@/core/use/useRecord'
import { toast } from '@/kit/overlays'
import { back, onShow, stack, switchTab, usePage } from '@/kit/pages'
import { queryProductDetail } from '../data/goods'
import { shareCouponReceiver } from './share/shareCoupon'
import type { Visit } from './visit'

const FAREWELL = 1000

/** The goods of the page. It is loaded anew each time the page shows, and the page is left when the goods is gone. */
export function useGoods(visit: Visit) {
  const { productId, share_uid, share_id, share_coupon_id } = visit
  const { active } = usePage()
  const timers = usePageTimers()

  let is_view = 1
  const goods = useRecord(() => queryProductDetail(productId, { is_view, share_uid, share_id, share_coupon_id }), {
    auto: false,
  })

  function reload({ countsAsView = false } = {}) {
    is_view = Number(countsAsView)
    return goods.refresh()
  }

  const clearSkipMark = () => commitTemporaryConfig('isNoNeedRefreshShopDetail', null)

  function show() {
    // The mark may be meant for a goods page further down, while this one has nothing to show yet.
    if (goods.value && getTemporaryConfig('isNoNeedRefreshShopDetail')) clearSkipMark()
    else void reload({ countsAsView: true })
  }
  onShow(show)
  useEvent(eEventType.LOGIN_SUCCESS, () => active.value && goods.state !== 'loading' && show())
  onScopeDispose(clearSkipMark)

  const receiveShareCoupon = shareCouponReceiver(visit)
  watch(
    () => goods.value,
    (arrived) => arrived && receiveShareCoupon(arrived),
  )
  // She may order before the goods has been loaded anew for her, and the order asks for her coupons once.
  watch(
    () => checkUserAuth(USER_AUTH.AUTH_PHONE),
    (hasPhone) => hasPhone && goods.value && receiveShareCoupon(goods.value, { isOfVisitor: true }),
  )

  const couponRunsFor = useCountdown(() => goods.value?.dis_coupon?.countdown ?? 0)
  watch(couponRunsFor, (seconds) => {
    if (seconds === 0 && goods.value && !goods.value.dis_coupon?.is_used) goods.value.dis_coupon = undefined
  })

  async function leave() {
    if (visit.openFromShare || stack().length === 1) {
      timers.after(FAREWELL, () => switchTab('/pages/mall-hall/mall-hall'))
      toast({ title: await getTextById('goods_down'), mask: true })
    } else {
      commitTemporaryConfig('deletProduct', { id: productId })
      await back()
    }
  }
  watch(() => goods.state === 'missing' && active.value, leave, { once: true })

  return { goods, reload }
}
