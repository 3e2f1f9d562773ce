/*
 * Loads the lines that settlement holds, prices them with the address and the chosen deductions,
 * and builds the request from that price; without a price there is no request and nothing can be
 * ordered. A changed count goes into the loaded line at once, while its goods are looked up anew
 * and settlement passes it to the cart. Confirming waits for such changes before it hands the
 * request to the purchase, which in turn calls back here to check the cart, to clear it and to
 * reload after a refusal.
 */
import { computed, reactive, ref, shallowRef, watch } from 'vue'
import { formatPriceToPrice } from '@/core/format/money'
import { checkUserAuthAndJump, USER_AUTH } from '@/core/session/userAuth'
import { userRestored } from '@/core/session/userInfo'
import { getTextById } from '@/core/tables/dataMgr'
import { keepTyped } from '@/core/use/keepTyped'
import { MISSING, useRecord } from '@/core/use/useRecord'
import { ask, hideLoading, showLoading, toast } from '@/kit/overlays'
import { back, onShow, push, replace, usePage } from '@/kit/pages'
import { orderPageOf } from '../payment/orderPages'
import type { Payway } from '../payment/records'
import { usePurchase } from '../payment/usePurchase'
import { type BuyProductDetail, piecesOf } from '../pricing/lines'
import { type Deductions, priceOrder } from '../pricing/orderPrice'
import { isPurseAwaited } from '../pricing/purse'
import { loadOrder, refreshLine } from './loadOrder'
import { cashbackOf, orderRequestOf } from './orderRequest'
import { openSettlement } from './settlement'
import { useContact } from './useContact'
import { useEarning } from './useEarning'

/** An order of one or more goods, from its lines to its payment. The screen and the request read the same `price`. */
export function useOrder() {
  const { options: query, active } = usePage()
  const settlement = openSettlement(query)
  const cashback = cashbackOf(query)

  const record = useRecord(initOrderList, { isForm: true })
  const blocks = computed(() => record.value?.blocks ?? [])
  const lines = computed(() => blocks.value.flatMap((block) => block.lines))
  const contact = useContact(() => blocks.value)

  /** Until the buyer makes one, the larger saving is chosen. */
  const choice = shallowRef<Deductions>()
  keepTyped('deductions', reactive({ choice }))
  const price = computed(
    () =>
      record.value &&
      priceOrder({ ...record.value, province: contact.address?.province, choice: choice.value, cashback }),
  )
  const request = computed(
    () =>
      price.value &&
      orderRequestOf({
        blocks: blocks.value,
        amounts: price.value.amounts,
        addressId: contact.address?.address_id,
        phone: contact.inputPhone,
        remarks: contact.remarks,
        query,
      }),
  )
  const earning = useEarning(
    () => price.value,
    () => request.value,
  )

  const { cartLinesOf, clearCart } = settlement
  const purchase = usePurchase({ mayOrder, cartLinesOf, onCreated: clearCart, onRefused: record.restart })
  void userRestored.then(purchase.resumeWebOrder)

  const isInputting = ref(false)
  const countsUnderWay = ref(0)
  /** Ends when the last count is known. A tap on "提交订单" that leaves its field waits for it. */
  let counted: Promise<unknown> | undefined
  const isWaiting = computed(
    () => isInputting.value || countsUnderWay.value > 0 || purchase.isPaying || isPurseAwaited(record.value?.purse),
  )

  onShow(() => {
    // True once per visit to the add-on list. What was picked there needs a load to get its price.
    if (settlement.takeFromAddOnList()) void record.restart()
  })

  // Goods found missing while another page lies on top are reported once this one shows again.
  // After an order was made the screen stays, whatever a load finds.
  watch(
    () => record.state === 'missing' && active.value && !purchase.hasOrders,
    async (hasToLeave) => {
      if (!hasToLeave) return
      toast({ title: await getTextById('goods_down') })
      await back()
    },
  )

  async function initOrderList() {
    const stored = settlement.lines()
    // Both must end before the fields are prepared, as a phone that the line doesn't know is taken
    // from the address.
    const [order] = await Promise.all([loadOrder(stored, query), contact.loadAddress()])
    if (order && order !== MISSING) contact.prepareFields(order.remarks, stored[0]?.phone)
    return order
  }

  async function changeCount(line: BuyProductDetail, count: number) {
    isInputting.value = false
    if (count === line.count) return
    line.count = count
    // A count, not a flag: with two changes under way the first to end leaves 1, and the overlay
    // stays until the second makes it 0.
    countsUnderWay.value++
    showLoading({ title: '加载中', mask: true })
    // Includes the earlier changes, so waiting for the last one waits for all. It never rejects,
    // so a lost network can't leave the overlay open.
    counted = Promise.allSettled([counted, refreshLine(line), settlement.updateCartSettlementList(line)])
    await counted
    if (--countsUnderWay.value === 0) hideLoading()
  }

  function choose(change: Partial<Deductions>) {
    // Starts from the deductions now in the price, so changing one keeps the others even where
    // they were chosen automatically.
    if (price.value) choice.value = { ...price.value.deductions, ...change }
  }

  function gotoTogether(supplierId: string) {
    settlement.handToAddOnList()
    void push('/mall-sub-pack/mall-product-together-list', { supplierId })
  }

  async function mayOrder() {
    const isStillInCart = await settlement.isStillInCart()
    if (isStillInCart === false) void tellChangedCart()
    // An unknown state of the cart stops the order as well, but without the question, which would
    // claim a change that nobody has seen.
    return isStillInCart === true
  }

  async function tellChangedCart() {
    const question = '购物车里的这些商品已有变动，可能已经下过单。请先查看订单，避免重复购买。'
    if (await ask(question, '查看订单')) await replace(orderPageOf([], 'all'))
  }

  async function onConfirmBuy() {
    // The request is read after this wait, as a late count or price changes its sums.
    await counted
    if (!request.value || isWaiting.value || !checkUserAuthAndJump(USER_AUTH.REGISTED)) return
    const complaint = contact.complaint()
    if (complaint) toast({ title: complaint })
    else if (record.value?.soldOut.length) toast({ title: await getTextById('goods_sold_out') })
    else await purchase.confirm(request.value)
  }

  return {
    record,
    contact,
    purchase,
    price,
    earning,
    isInputting,
    isWaiting,
    /** Postage is known only with an address. A cash back is counted for every piece, so no other goods may join. */
    offersAddOns: computed(() => Boolean(contact.address?.province) && !cashback),
    /** In yuan */
    totalCashback: computed(() => (formatPriceToPrice(cashback) * piecesOf(lines.value)) / 100),
    changeCount,
    choose,
    gotoTogether,
    onConfirmBuy,
    handleBuyProduct: (payway: Payway) => request.value && purchase.order(request.value, payway),
  }
}
