import { computed, reactive, ref, shallowRef } from 'vue'
import { eEventType, useEvent } from '@/core/base/customEvent'
import { warnOfUnknownOutcome } from '@/core/client/unknownOutcome'
import { unixNow } from '@/core/format/time'
import { oneAtATime } from '@/core/use/oneAtATime'
import { push, replace, stack, usePage } from '@/kit/pages'
import { type PlacedOrders, sendBuyProduct } from './buyItems'
import { findOrders } from './lostOrders'
import { orderPageOf } from './orderPages'
import { type BuyItemsRequest, ePayway, type Payway } from './records'
import { takeWebPayment } from './webPayment'

interface Options {
  /** The orders exist now, paid or not. */
  onCreated?: (request: BuyItemsRequest) => void
  /** The server has refused and the buyer was told. Prices or stock may have changed. */
  onRefused?: () => void
  /** Whether a payment that another screen made counts as this one's success too */
  takesAnyPayment?: boolean
}

const payMoneyOf = (request: BuyItemsRequest) => ('pay_money' in request ? request : request.order_list[0]).pay_money

/**
 * An order screen's way from "提交订单" to the success panel. It creates orders once at most: after that the button
 * leads to them.
 */
export function usePurchase({ onCreated, onRefused, takesAnyPayment = false }: Options = {}) {
  const { options } = usePage()
  const created = shallowRef<Pick<PlacedOrders, 'order_id_list' | 'payment'>>()
  const orderIds = computed(() => created.value?.order_id_list ?? [])
  const showPaySelection = ref(false)
  const buySuccess = ref(false)
  const isPaying = ref(false)
  const isFromWeChat = ref(false)
  let isCreating = false

  const openUnpaidOrders = () => replace(orderPageOf(orderIds.value, 'unpaid'))

  const warnOfLostReply = (request: BuyItemsRequest, sentAt: number) => {
    const tab = payMoneyOf(request) > 0 ? 'unpaid' : 'toShip'
    return warnOfUnknownOutcome({
      title: '订单可能已提交',
      advice: '请先查看订单，避免重复下单。',
      confirmText: '查看订单',
      open: () => push(orderPageOf([], tab)),
      async onRead() {
        const order_id_list = await findOrders(request, sentAt, tab)
        if (!order_id_list.length || created.value) return
        created.value = { order_id_list }
        onCreated?.(request)
      },
    })
  }

  const order = oneAtATime(async (request: BuyItemsRequest, payway: Payway = ePayway.wechat, wxCode?: string) => {
    if (created.value) return
    isCreating = true
    const sentAt = unixNow()
    try {
      created.value = await sendBuyProduct(request, payway, wxCode)
    } catch (error) {
      return warnOfLostReply(request, sentAt)(error)
    } finally {
      isCreating = false
      showPaySelection.value = false
    }
    if (!created.value) return onRefused?.()
    void followPayment(created.value)
    onCreated?.(request)
  })

  async function followPayment({ payment }: Pick<PlacedOrders, 'payment'>) {
    isPaying.value = true
    await Promise.allSettled([payment])
    isPaying.value = false
  }

  useEvent(eEventType.COMMODITY_PAY_SUCCESS, () => {
    if (isCreating || created.value || takesAnyPayment) buySuccess.value = true
  })
  useEvent(eEventType.COMMODITY_PAY_FAIL, () => {
    // Not whether the page is shown: the outcome may arrive while the payment app still covers it.
    const isOnTop = stack().at(-1)?.options === options
    if (isOnTop && created.value && !buySuccess.value) void openUnpaidOrders()
  })

  return reactive({
    hasOrders: computed(() => Boolean(created.value)),
    showPaySelection,
    buySuccess,
    isPaying,
    /** Only the kept request knows what was ordered, so the screen has no goods to show. */
    isFromWeChat,
    order,
    openUnpaidOrders,

    /** "提交订单" once the screen's own checks have passed. Where nothing is to be paid, no pay way is asked for. */
    async confirm(request: BuyItemsRequest) {
      // The button lies under the picker's "立即支付", so the second tap of a double tap may reach it.
      if (isPaying.value) return
      if (created.value) await openUnpaidOrders()
      else if (payMoneyOf(request) === 0) await order(request)
      else showPaySelection.value = true
    },

    /** Sends the order that the web edition kept, when the page was opened by WeChat's return from it. */
    async resumeWebOrder() {
      const request = takeWebPayment(options)?.request
      if (!request) return
      isFromWeChat.value = true
      await order(request, ePayway.wechat, options.code)
      isFromWeChat.value = Boolean(created.value)
    },

    viewOrder: () => push(orderPageOf(orderIds.value, 'toShip')),
  })
}
