import { computed, reactive, ref, watch } from 'vue'
import { eEventType, useEvent } from '@/core/base/customEvent'
import { tellUnknownOutcome, warnOfUnknownOutcome } from '@/core/client/unknownOutcome'
import { NotSent } from '@/core/server/noAnswer'
import { userRestored } from '@/core/session/userInfo'
import { keepTyped } from '@/core/use/keepTyped'
import { oneAtATime } from '@/core/use/oneAtATime'
import type { CartLineId } from '@/features/mall'
import { ask, hideLoading, showLoading } from '@/kit/overlays'
import { push, replace, stack, usePage } from '@/kit/pages'
import { type PlacedOrders, sendBuyProduct } from './buyItems'
import { findOrders, findStanding, noteOrders, type StandingOrder, settleOrder } from './lostOrders'
import { type OrderTab, orderPageOf } from './orderPages'
import { type BuyItemsRequest, ePayway, type Payway } from './records'
import { findUnseenOrders, forgetOrder, newOrder, rememberOrder, type SentOrder } from './sentOrders'
import { takeWebPayment } from './webPayment'

interface Options {
  /** Has the last word before the orders are created, and tells the buyer why not. */
  mayOrder?: () => Promise<boolean>
  /** What the order takes out of the cart */
  cartLinesOf?: (request: BuyItemsRequest) => CartLineId[]
  /** The orders exist now, paid or not. */
  onCreated?: (order: SentOrder) => unknown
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
export function usePurchase(options: Options = {}) {
  const { mayOrder, cartLinesOf = () => [], onCreated, onRefused, takesAnyPayment = false } = options
  const { options: query } = usePage()
  /** Those of the orders, once they exist */
  const orderIds = ref<string[] | null>(null)
  const buySuccess = ref(false)
  /** The order of which the buyer hasn't seen yet what has become of it */
  const sent = ref<SentOrder | null>(null)
  // Whoever leaves this page before that, or the app, must not pay for the same goods twice.
  watch(
    sent,
    (order, before) => {
      const isUnseen = !before || forgetOrder(before)
      if (order && isUnseen) rememberOrder(order)
    },
    { flush: 'sync' },
  )
  /** The buyer has read that its orders may exist. She may go on, and they are looked for before she orders again. */
  const isWarned = ref(false)
  // Without them the buyer would order a second time.
  keepTyped('purchase', reactive({ orderIds, buySuccess, sent }))
  const hasOrders = computed(() => orderIds.value !== null)
  const showPaySelection = ref(false)
  const isFromWeChat = ref(false)
  const isPaymentOpen = ref(false)
  const isUnknown = () => sent.value !== null && !hasOrders.value
  const isPaying = computed(() => isPaymentOpen.value || (isUnknown() && !isWarned.value))

  // Not whether the page is shown: it may still be covered by the payment app.
  const isOnTop = () => stack().at(-1)?.options === query

  async function openOrders(tab: OrderTab) {
    if (!isOnTop()) return
    sent.value = null
    await replace(orderPageOf(orderIds.value ?? [], tab))
  }

  async function keepOrders(ids: string[], order: SentOrder) {
    orderIds.value = ids
    noteOrders(ids)
    if (sent.value) sent.value = { ...sent.value, cartLines: [] } // What she adds from now on is another wish.
    await onCreated?.(order)
  }

  const tabOf = ({ request }: SentOrder) => (payMoneyOf(request) > 0 ? 'unpaid' : 'toShip')

  /** Answers whether it is known now what has become of the request. */
  async function findLost(lost: SentOrder) {
    const ids = await findOrders(lost)
    if (ids?.length && !hasOrders.value) await keepOrders(ids, lost)
    return ids !== undefined
  }

  async function settleLost() {
    const lost = sent.value
    if (lost && (await findLost(lost)) && !hasOrders.value && sent.value === lost) sent.value = null
  }
  const settleMasked = oneAtATime(settleLost)

  const findStandingMasked = oneAtATime(findStanding)

  /** She may not know that she has ordered some of these goods already. Answers whether she wants another order. */
  async function isAnotherWish(request: BuyItemsRequest): Promise<boolean> {
    const unseen = findUnseenOrders(request)
    const standing = unseen.length ? await findStandingMasked(unseen) : []
    if (!standing) return false
    if (!standing.length) return true
    const question = '您已经提交过含有这些商品的订单。请先查看，避免重复购买。'
    const wantsToLook = await ask(question, '查看订单', '继续购买')
    if (wantsToLook) await lookAt(standing)
    if (wantsToLook !== false) return false
    for (const { order } of standing) settleOrder(order, cartLinesOf(request))
    return true
  }

  async function lookAt(standing: StandingOrder[]) {
    const ids = new Set(standing.flatMap(({ ids }) => ids))
    // What a lost order took leaves the cart once she sees it, and can't be ordered on this page any more.
    const open = standing.some(({ order }) => order.cartLines.length) ? replace : push
    await open(orderPageOf([...ids], 'all'))
  }

  const lossOf = (lost: SentOrder) => ({
    title: '订单可能已提交',
    advice: '请先查看订单，避免重复下单。',
    confirmText: '查看订单',
    open: () => push(orderPageOf([], tabOf(lost))),
    async onRead() {
      isWarned.value = true
      await settleLost()
      if (hasOrders.value) await openOrders(tabOf(lost))
    },
  })

  const order = oneAtATime(
    async (request: BuyItemsRequest, payway: Payway = ePayway.wechat, wxCode?: string) => {
      if (hasOrders.value || sent.value) return
      showLoading({ mask: true })
      let placed: PlacedOrders | undefined
      try {
        placed = await create(request, payway, wxCode)
      } finally {
        showPaySelection.value = false
        // Else the payment has taken over the indicator, until its app comes.
        if (!placed?.payment) hideLoading()
      }
      if (placed) void followPayment(placed)
    },
    { isQuiet: true },
  )

  async function create(request: BuyItemsRequest, payway: Payway, wxCode?: string) {
    if (mayOrder && !(await mayOrder())) return
    const order = newOrder(request, cartLinesOf(request))
    sent.value = order
    isWarned.value = false
    try {
      const placed = await sendBuyProduct(request, payway, wxCode)
      if (placed) void keepOrders(placed.order_id_list, order)
      else sent.value = null
      if (!placed) onRefused?.()
      return placed
    } catch (error) {
      // Else it stays until the buyer has read the warning, for which a reload may leave no time.
      if (error instanceof NotSent) sent.value = null
      warnOfUnknownOutcome(lossOf(order))(error)
    }
  }

  async function followPayment({ payment }: PlacedOrders) {
    isPaymentOpen.value = true
    await Promise.allSettled([payment])
    isPaymentOpen.value = false
  }

  /** Goes on where a reload has broken off. The orders may have been paid meanwhile. */
  async function resume() {
    const lost = sent.value
    if (lost && orderIds.value) void keepOrders(orderIds.value, lost)
    else if (lost) await findLost(lost)
    if (lost && !hasOrders.value) tellUnknownOutcome(lossOf(lost))
    else if (!buySuccess.value) await openOrders('all')
  }
  if (hasOrders.value || sent.value) void userRestored.then(resume)

  useEvent(eEventType.COMMODITY_PAY_SUCCESS, () => {
    const isOwn = hasOrders.value || isPaying.value
    if (isOwn) sent.value = null
    if (isOwn || takesAnyPayment) buySuccess.value = true
  })
  useEvent(eEventType.COMMODITY_PAY_FAIL, () => {
    if (hasOrders.value && !buySuccess.value) void openOrders('unpaid')
  })

  return reactive({
    hasOrders,
    showPaySelection,
    buySuccess,
    /** The order or its payment is under way, or the buyer hasn't read yet that its reply was lost. */
    isPaying,
    /** Only the kept request knows what was ordered, so the screen has no goods to show. */
    isFromWeChat,
    order,
    openUnpaidOrders: () => openOrders('unpaid'),

    /** "提交订单" once the screen's own checks have passed. Where nothing is to be paid, no pay way is asked for. */
    async confirm(request: BuyItemsRequest) {
      // The button lies under the picker's "立即支付", so the second tap of a double tap may reach it.
      if (isPaying.value) return
      const wasUnknown = isUnknown()
      if (wasUnknown) await settleMasked()
      if (hasOrders.value) await openOrders(wasUnknown ? 'all' : 'unpaid')
      else if (isUnknown() || !(await isAnotherWish(request))) return
      else if (payMoneyOf(request) === 0) await order(request)
      else showPaySelection.value = true
    },

    /** Sends the order that the web edition kept, when the page was opened by WeChat's return from it. */
    async resumeWebOrder() {
      const request = takeWebPayment(query)?.request
      if (!request) return
      isFromWeChat.value = true
      await order(request, ePayway.wechat, query.code)
      isFromWeChat.value = hasOrders.value
    },

    viewOrder: () => push(orderPageOf(orderIds.value ?? [], 'toShip')),
  })
}
