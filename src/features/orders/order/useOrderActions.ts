import { checkRsp, sendRequest } from '@/core/client/requests'
import { oneAtATime } from '@/core/use/oneAtATime'
import { type Payway, pay } from '@/features/checkout'
import { ask } from '@/kit/overlays'
import { push } from '@/kit/pages'
import { eOrderProgress, type ShopOrder } from '../records'
import { isOutOfDate, tellShopRefusal } from '../refusals'

interface Host {
  onProgress(progress: number): void
  /** The order has moved on at the server, so it has to be loaded again. */
  onOutOfDate(): void
}

/** What a buyer does to move an order on. */
export function useOrderActions(order: () => ShopOrder, { onProgress, onOutOfDate }: Host) {
  const isAccepted = oneAtATime(async (command: 'cancelShopOrder' | 'comfirmGoodsSuccess') => {
    const reply = await sendRequest(command, { order_id: order().order_id })
    if (checkRsp(reply)) return true
    await onRefused(reply.retcode)
  })

  async function onRefused(code: number) {
    await tellShopRefusal(code)
    if (isOutOfDate(code)) onOutOfDate()
  }

  async function cancel() {
    if (!(await ask('确定取消该订单？'))) return
    if (await isAccepted('cancelShopOrder')) onProgress(eOrderProgress.cancelled)
  }

  async function confirmReceipt() {
    if (!(await ask('确定已收到购买的商品？', '确认', '取消'))) return
    if (!(await isAccepted('comfirmGoodsSuccess'))) return
    onProgress(eOrderProgress.toReview)
    const { order_id, items } = order()
    const { item_id, price, num } = items[0] ?? {}
    await push('/mine/order/goods-success/goods-success', { order_id, item_id, price, num })
  }

  const payBy = oneAtATime(
    async (payway: Payway) => {
      // The payment service also turns down what was paid or closed meanwhile.
      if ((await pay([order().order_id], payway, { onRefused })) === 'failed') onOutOfDate()
    },
    { isQuiet: true },
  )

  return { cancel, confirmReceipt, payBy }
}
