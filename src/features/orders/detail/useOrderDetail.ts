import { computed, watch } from 'vue'
import { eEventType, useEvent } from '@/core/base/customEvent'
import { USER_AUTH } from '@/core/session/userAuth'
import { useCountdownTo } from '@/core/use/timers/useCountdown'
import { usePageTimers } from '@/core/use/timers/usePageTimers'
import { useRecord } from '@/core/use/useRecord'
import { noteShownOrders } from '@/features/checkout'
import { usePage } from '@/kit/pages'
import { getLogisticsInfo, getShopOrderDetail } from '../order/orderClient'
import { eOrderProgress, TIME_TO_PAY } from '../records'

/** One order, the time that is left to pay it, and its parcel once it is on its way. */
export function useOrderDetail(orderId: string) {
  const order = useRecord(() => getShopOrderDetail(orderId), { needs: USER_AUTH.AUTH_PHONE, everyShow: true })
  useEvent(eEventType.COMMODITY_PAY_SUCCESS, order.refresh)
  watch(
    () => order.value,
    (shown) => shown && noteShownOrders([shown]),
  )

  const parcel = useRecord(() => getLogisticsInfo(orderId), { auto: false })
  watch(
    () => order.value?.express_id,
    (waybill) => waybill && parcel.refresh(),
  )

  const { active } = usePage()
  const { after } = usePageTimers()
  const closesAt = computed(() =>
    active.value && order.value?.progress === eOrderProgress.unpaid ? order.value.create_time + TIME_TO_PAY : 0,
  )
  const secondsLeft = useCountdownTo(() => closesAt.value)
  // The page is still in sight while the payment app or the next page comes up over it.
  const secondsToPay = computed<number>((lastSeen = 0) => (active.value ? secondsLeft.value : lastSeen))

  function setProgress(progress: number) {
    if (order.value) order.value.progress = progress
  }

  // The server closes the order by itself, so it isn't told.
  watch(closesAt, (instant, _, onCleanup) => {
    if (instant) onCleanup(after(instant * 1000 - Date.now(), () => setProgress(eOrderProgress.autoClosed)))
  })

  return { order, parcel, secondsToPay, setProgress }
}
