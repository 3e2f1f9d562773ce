/*
 * Buys a gift package in two steps: `order` creates the order on the server, then `pay` settles it
 * in the chosen way. The outcome arrives as an event, and `isPaying` decides whether it belongs to
 * this purchase.
 */
import { ref } from 'vue'
import { eEventType, useEvent } from '@/core/base/customEvent'
import { submit } from '@/core/client/requests'
import { oneAtATime } from '@/core/use/oneAtATime'
import { type Payway, pay } from '@/features/checkout'
import { toast } from '@/kit/overlays'
import type { GiftPackage } from './commands'

const PAY_FAILED = '支付失败'

/** Buys a package. The outcome of a payment goes to every screen, so it listens only while its own is under way. */
export function usePurchase({ id, price }: GiftPackage, onPaid: () => void) {
  const isChoosingPayway = ref(false)
  let isPaying = false

  const order = oneAtATime(() => submit('cmdFiftBuy', { gift_id: id, pay_money: price }, PAY_FAILED))

  const payWith = oneAtATime(
    async (payway: Payway) => {
      const body = await order()
      // Without an order nothing is paid, and the choice of payway stays open.
      if (!body) return
      isChoosingPayway.value = false
      // Set before `pay` starts, or an outcome sent during it would be ignored; `finally` clears
      // it after a failure too.
      isPaying = true
      await pay([body.order_id], payway).finally(() => (isPaying = false))
    },
    { isQuiet: true },
  )

  useEvent(eEventType.COMMODITY_PAY_SUCCESS, () => isPaying && onPaid())
  useEvent(eEventType.COMMODITY_PAY_FAIL, () => isPaying && toast({ title: PAY_FAILED, duration: 500 }))

  return { isChoosingPayway, payWith }
}
