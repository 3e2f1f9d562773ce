/*
 * Drives usePurchase as an order screen would, with a fake server, a mocked payment app and mocked
 * page changes, and checks which commands go out and where the buyer ends up. open() sets the
 * query, the payment result and the answers, then runs usePurchase in the current effect scope.
 * Stopping that scope and making a new one stands for leaving the page and opening it again.
 * Records of lost and known orders outlive a scope within one test, and clearing localStorage
 * keeps them out of the next.
 */
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { effectScope } from 'vue'
import { eEventType, sendEvent } from '@/core/base/customEvent'
import { unixNow } from '@/core/format/time'
import { errorCode } from '@/core/server/errorCode'
import type { PaymentResult } from '@/kit/host'
import { writeStorage } from '@/kit/io/storage'
import { ask, showModal } from '@/kit/overlays'
import { currentLoading } from '@/kit/overlays/notices'
import { push, type Query, replace } from '@/kit/pages'
import { pay as paymentApp } from '@/kit/phone/payment'
import '@/testing/appPages'
import { type Answers, fakeServer, offline, pending, refusal } from '@/testing/fakeServer'
import { actAs, toastText } from '@/testing/user'
import { buyItemOf } from './buyItems'
import { noteShownOrders } from './lostOrders'
import type { BuyItem, BuyItemsRequest, SingleBuyRequest } from './records'
import { usePurchase } from './usePurchase'

/**
 * Vitest hoists vi.mock above the imports, so an object that the mocked modules hand out has to be
 * hoisted as well.
 */
const page = vi.hoisted(() => ({ options: {} }))
vi.mock('@/kit/phone/payment')
// The two dialogs alone are replaced; toasts and loading keep their real code, so tests can read
// them.
vi.mock('@/kit/overlays', async (original) => ({ ...(await original()), showModal: vi.fn(), ask: vi.fn() }))
vi.mock('@/kit/pages', async (original) => ({
  ...(await original()),
  // usePage and stack hand out the same object, whose options open() replaces.
  usePage: () => page,
  stack: () => [page],
  push: vi.fn(),
  replace: vi.fn(),
}))

let scope = effectScope()
beforeEach(() => {
  // This forgets calls but not implementations, so open() sets the payment result anew each time.
  vi.clearAllMocks()
  localStorage.clear()
  actAs()
  scope = effectScope()
})
// This reaches the current scope alone; a test that swaps scopes has to stop the earlier one
// itself.
afterEach(() => scope.stop())

/**
 * The single spec becomes attr1 ["颜色", "蓝"], and attr2 is left out.
 */
const ITEM = buyItemOf({ id: '7', store_id: '1', count: 1, modelList: [{ name: '颜色', text: '蓝' }] }, '')
const requestOf = (pay_money = 900): SingleBuyRequest => ({
  order_list: [{ supplier_id: '5', items: [ITEM], total_money: 900, pay_money, gold: 0, coupon_list: [] }],
  address_id: 'a1',
})
const OTHER = { ...ITEM, item_id: '8' }
/** Paid from the balance */
function requestFor(...items: BuyItem[]): SingleBuyRequest {
  // The amounts stay at 900 in total and 0 to pay, however many items are given.
  const { order_list, ...rest } = requestOf(0)
  return { ...rest, order_list: [{ ...order_list[0], items }] }
}
/**
 * One answer serves both pay ways: Alipay reads `package` alone, while WeChat takes the other
 * fields and gets "Sign=WXPay" as its package.
 */
const WX_ORDER = { appid: 'a', noncestr: 'n', partnerid: 'p', prepayid: 'i', timestamp: 17, sign: 's', package: 'ali' }
const detailOf = (id: string) => `/mine/order/order-detail/order-detail?orderId=${id}`
const DETAIL = detailOf('o1')

/**
 * Starts a purchase in the current scope. By default one order, o1, is created and needs a
 * payment; the given answers replace the defaults command by command. The query is set first, so
 * it is there when usePurchase runs.
 */
function open(result: PaymentResult = 'paid', answers: Answers = {}, options: Query = {}) {
  page.options = options
  vi.mocked(paymentApp).mockResolvedValue({ result, errMsg: '' })
  const server = fakeServer({
    shopBuyItems: { order_id_list: ['o1'], is_pay: 1 },
    shopOrder3rdPay: { wx_order: WX_ORDER },
    ...answers,
  })
  const hooks = { onCreated: vi.fn(), onRefused: vi.fn() }
  // Vue's run() answers undefined on a stopped scope, so the scope must still be active here.
  return { ...server, ...hooks, purchase: scope.run(() => usePurchase(hooks))! }
}

test.each([
  [
    1,
    'wxpay',
    '{"appid":"a","noncestr":"n","package":"Sign=WXPay","partnerid":"p","prepayid":"i","timestamp":"17","sign":"s"}',
  ],
  [2, 'alipay', 'ali'],
] as const)('a double tap on pay way %i orders once and pays all orders at once', async (way, provider, orderInfo) => {
  const { purchase, sent, onCreated } = open('paid', { shopBuyItems: { order_id_list: ['o1', 'o2'], is_pay: 1 } })
  await purchase.confirm(requestOf())
  expect(purchase.showPaySelection).toBe(true)

  // Both calls start before either has an answer, so the second has to notice that the first is
  // under way.
  await Promise.all([purchase.order(requestOf(), way), purchase.order(requestOf(), way)])
  // order() settles while the payment may still be running, so its outcome is polled.
  await expect.poll(() => purchase.buySuccess).toBe(true)
  expect(sent('shopBuyItems')).toEqual([requestOf()])
  expect(sent('shopOrder3rdPay')).toMatchObject([{ order_list: ['o1', 'o2'], pay_way: way, channel: 2 }])
  expect(paymentApp).toHaveBeenCalledExactlyOnceWith({ provider, orderInfo })
  expect(onCreated).toHaveBeenCalledOnce()

  void purchase.viewOrder()
  // Two orders share no detail page, so the link goes to the list, at tab 1 because they are paid.
  expect(push).toHaveBeenCalledWith('/mine/order/order?id=1')
})

test('with nothing to pay it orders without a picker or a payment', async () => {
  // With is_pay 0, sendBuyProduct sends the success event itself and never calls pay().
  const { purchase, arrived } = open('paid', { shopBuyItems: { order_id_list: ['o1'], is_pay: 0 } })
  await purchase.confirm(requestOf(0))
  expect(purchase).toMatchObject({ buySuccess: true, showPaySelection: false })
  expect(arrived.map(({ name }) => name)).toEqual(['shopBuyItems'])
})

// A missing Alipay app sends COMMODITY_PAY_FAIL, as a cancelled payment does; a missing WeChat app
// sends no event. One id leads to its detail page, two lead to tab 0, the unpaid orders.
test.each([
  ['cancelled', 1, ['o1'], DETAIL],
  ['missing', 2, ['o1', 'o2'], '/mine/order/order?id=0'],
] as const)('a payment that ends as %s with pay way %i leads to the unpaid orders', async (result, way, ids, link) => {
  const { purchase } = open(result, { shopBuyItems: { order_id_list: [...ids], is_pay: 1 } })
  await purchase.order(requestOf(), way)
  await expect.poll(() => vi.mocked(replace).mock.calls).toEqual([[link]])
})

// None of these endings sends a payment event: pay() returns after the toast, so the page stays
// open with an order that exists.
test.each<[string, Answers]>([
  ['微信未安装，请安装最新版本', {}],
  ['操作失败，请重试', { shopOrder3rdPay: refusal(errorCode.ERR_THIRD_SERVCIE) }],
  ['支付失败', { shopOrder3rdPay: {} }],
])('after "%s" the button leads to the order and makes no second one', async (message, answers) => {
  const { purchase, sent } = open('missing', answers)
  await purchase.order(requestOf(), 1)
  await expect.poll(toastText).toBe(message)
  // The next taps count only once the payment is over.
  await expect.poll(() => purchase.isPaying).toBe(false)
  expect(replace).not.toHaveBeenCalled()

  await purchase.confirm(requestOf())
  await purchase.order(requestOf(), 1)
  // o1 exists since the first call, so the button opens it instead of sending shopBuyItems again.
  expect(replace).toHaveBeenCalledWith(DETAIL)
  expect(sent('shopBuyItems')).toHaveLength(1)
})

test('while the payment is starting the page shows it, and the button does nothing', async () => {
  const start = pending<{ wx_order: typeof WX_ORDER }>()
  const { purchase } = open('paid', { shopOrder3rdPay: start.answer })
  await purchase.order(requestOf(), 1)
  expect(currentLoading.value).toEqual({ mask: true })
  // This tap falls into the open payment. If it counted, it would lead to the order page, which
  // the check on replace rules out.
  await purchase.confirm(requestOf())
  start.resolve({ wx_order: WX_ORDER })
  await expect.poll(() => purchase.buySuccess).toBe(true)
  expect(replace).not.toHaveBeenCalled()
  expect(currentLoading.value).toBeUndefined()
})

test('a refusal without a text of its own closes the picker, with a message', async () => {
  const { purchase, onRefused } = open('paid', { shopBuyItems: refusal(errorCode.ERR_GOLD_NOT_ENOUGH) })
  await purchase.confirm(requestOf())
  await purchase.order(requestOf(), 1)
  expect(toastText()).toBe('操作失败，请重试')
  expect(purchase).toMatchObject({ hasOrders: false, showPaySelection: false })
  expect(onRefused).toHaveBeenCalledOnce()
})

// In the first case the server's order holds 2 pieces where the request has 1, so madeBy finds no
// match. In the second the lines agree, and o9 is taken for the lost order. The link depends on
// the amount: 900 fen leads to the unpaid tab 0, 0 fen to tab 1.
test.each([
  [900, '/mine/order/order?id=0', [{ ...ITEM, num: 2 }], 0],
  [0, '/mine/order/order?id=1', [ITEM], 1],
])(
  'without an answer to an order of %i fen the buyer is led to where it would stand',
  async (fen, link, items, made) => {
    const list = [{ order_id: 'o9', create_time: unixNow(), items }]
    const { purchase, sent, onCreated } = open('paid', { shopBuyItems: offline, getShopOrders: { list } })
    await purchase.confirm(requestOf(fen))
    // With 0 fen confirm() has ordered already; with 900 it has opened the picker, and a pay way
    // is still to be chosen.
    if (purchase.showPaySelection) await purchase.order(requestOf(fen), 1)
    expect(purchase).toMatchObject({ hasOrders: false, showPaySelection: false })
    expect(onCreated).not.toHaveBeenCalled()
    expect(toastText()).toBe('')

    // The mocked dialog never answers by itself, so the test plays the buyer's tap by calling its
    // success callback.
    vi.mocked(showModal).mock.lastCall?.[0].success?.({ confirm: true, cancel: false })
    expect(push).toHaveBeenCalledExactlyOnceWith(link)
    await expect.poll(() => sent('getShopOrders')).toHaveLength(1)
    await expect.poll(() => onCreated.mock.calls).toHaveLength(made)
    expect(purchase.hasOrders).toBe(made === 1)
  },
)

// Progress 1 stands, so o3 counts as the lost order and no second request goes out. Progress 10 is
// in CLOSED, so findOrders drops o3 and the same goods are ordered again.
test.each([
  ['exists', 1, 1],
  ['was cancelled by the buyer', 10, 2],
])('an order that nobody could look for is looked for before the next one: it %s', async (_, progress, times) => {
  const { purchase, sent, answer } = open('paid', { shopBuyItems: offline, getShopOrders: offline })
  await purchase.confirm(requestOf(0))
  vi.mocked(showModal).mock.lastCall?.[0].success?.({ confirm: false, cancel: true })
  await purchase.confirm(requestOf(0))
  // A failed lookup is not the same as finding nothing: the first request may have made its order,
  // so no other may be sent yet.
  expect(sent('shopBuyItems')).toHaveLength(1)

  const list = [{ order_id: 'o3', create_time: unixNow(), progress, items: [ITEM] }]
  answer({ shopBuyItems: { order_id_list: ['o2'], is_pay: 0 }, getShopOrders: { list } })
  await purchase.confirm(requestOf(0))
  expect(sent('shopBuyItems')).toHaveLength(times)
  expect(vi.mocked(replace).mock.calls).toEqual(times === 1 ? [[detailOf('o3')]] : [])
})

test('who may not know that some of the goods are ordered already is asked, once, whether she wants another order', async () => {
  const THIRD = { ...ITEM, item_id: '9' }
  // Each round loses one request and its lookup, which leaves two unseen orders for the visits
  // below.
  for (const item of [ITEM, THIRD]) {
    scope = effectScope()
    const lost = open('paid', { shopBuyItems: offline, getShopOrders: offline })
    await lost.purchase.confirm(requestFor(item))
    vi.mocked(showModal).mock.lastCall?.[0].success?.({ confirm: false, cancel: true })
    await expect.poll(() => lost.sent('getShopOrders')).toHaveLength(1)
    scope.stop()
  }

  // These orders carry no progress; undefined is not in CLOSED, so they count as standing.
  const list = [
    { order_id: 'o4', create_time: unixNow(), items: [ITEM] },
    { order_id: 'o5', create_time: unixNow(), items: [THIRD] },
  ]
  // Opens a fresh page, buys these items and answers how many orders were sent: 0 when she chose
  // to look at the old one.
  async function buy(items: BuyItem[], looksAtIt?: boolean) {
    scope = effectScope()
    const { purchase, sent } = open('paid', {
      shopBuyItems: { order_id_list: ['o2'], is_pay: 0 },
      getShopOrders: { list },
    })
    vi.mocked(ask).mockResolvedValue(looksAtIt)
    await purchase.confirm(requestFor(...items))
    const made = sent('shopBuyItems').length
    await expect.poll(() => purchase.buySuccess).toBe(made === 1)
    scope.stop()
    return made
  }
  // OTHER is in neither lost order, so nothing is asked.
  expect(await buy([OTHER])).toBe(1)
  expect(await buy([ITEM, OTHER], true)).toBe(0)
  expect(push).toHaveBeenCalledExactlyOnceWith(detailOf('o4'))
  expect(await buy([ITEM, THIRD], false)).toBe(1)
  // Both lost orders have been dealt with by now, so ITEM raises no question: four purchases, two
  // questions.
  expect(await buy([ITEM])).toBe(1)
  expect(ask).toHaveBeenCalledTimes(2)
})

/** An order from the cart is lost, and its buyer settles some of it again, which never arrives. */
async function settleAgain(looksAtIt: boolean) {
  // Only Date is faked, so the timers behind expect.poll keep running.
  vi.useFakeTimers({ toFake: ['Date'] })
  onTestFinished(() => void vi.useRealTimers())
  const list = [{ order_id: 'lost', create_time: unixNow(), items: [ITEM, OTHER] }]
  const { sent } = fakeServer({ shopBuyItems: offline, getShopOrders: { list }, cartItemDel: {} })
  vi.mocked(ask).mockResolvedValue(looksAtIt)
  // Every line of the request counts as taken from the cart.
  const cartLinesOf = ({ order_list }: BuyItemsRequest) => order_list.flatMap(({ items }) => items)
  const openOrder = () => scope.run(() => usePurchase({ cartLinesOf }))!
  await openOrder().confirm(requestFor(ITEM, OTHER))
  scope.stop()
  scope = effectScope()
  // The second request must be later than the first, or the lost order could be taken for it.
  vi.advanceTimersByTime(5000)
  const purchase = openOrder()
  await purchase.confirm(requestFor(ITEM))
  return { purchase, sent }
}

test('who looks at a lost order from the cart leaves this page, as nothing of it is in the cart any more', async () => {
  const { sent } = await settleAgain(true)
  expect(replace).toHaveBeenCalledExactlyOnceWith(detailOf('lost'))
  expect(sent('shopBuyItems')).toHaveLength(1)
})

test('who orders some of a lost order again finds the rest gone from the cart, and the new one is not taken for it', async () => {
  const { purchase, sent } = await settleAgain(false)
  // ITEM is being ordered again, so settleOrder keeps it in the cart and deletes item 8 alone.
  expect(sent('cartItemDel')).toEqual([{ list: [{ item_id: '8', store_id: '1' }] }])
  vi.mocked(showModal).mock.lastCall?.[0].success?.({ confirm: false, cancel: true })
  await purchase.confirm(requestFor(ITEM))
  expect(replace).not.toHaveBeenCalled()
  // The three are the lost order, the one that never arrived and this new try.
  expect(sent('shopBuyItems')).toHaveLength(3)
})

test('an order that she has seen in her list meanwhile keeps nobody from ordering the same again', async () => {
  await open('paid', { shopBuyItems: offline }).purchase.confirm(requestFor(ITEM))
  scope.stop()
  // Showing the list matches o5 with the unseen request and settles it, so the next purchase has
  // nothing to ask or look up.
  noteShownOrders([{ order_id: 'o5', create_time: unixNow(), items: [ITEM] }])
  scope = effectScope()
  const { purchase, sent } = open('paid', { shopBuyItems: { order_id_list: ['o6'], is_pay: 0 } })
  await purchase.confirm(requestFor(ITEM))
  expect(sent('shopBuyItems')).toHaveLength(1)
})

test("the order before isn't taken for one of the same goods that never arrived", async () => {
  vi.useFakeTimers({ toFake: ['Date'] })
  onTestFinished(() => void vi.useRealTimers())
  const list = [{ order_id: 'o7', create_time: unixNow(), items: [ITEM] }]
  await open('paid', { shopBuyItems: { order_id_list: ['o7'], is_pay: 0 } }).purchase.confirm(requestFor(ITEM))
  scope.stop()
  // If o7 is made and noted at 1000, the next request is sent at 1005. The clock allowance alone
  // would let o7 pass, as 1000 >= 1005 - 60, but it was known at 1000, before 1005, so madeBy
  // leaves it out.
  vi.advanceTimersByTime(5000)
  scope = effectScope()
  const { purchase, sent } = open('paid', { shopBuyItems: offline, getShopOrders: { list } })
  await purchase.confirm(requestFor(ITEM))
  vi.mocked(showModal).mock.lastCall?.[0].success?.({ confirm: false, cancel: true })
  await expect.poll(() => sent('getShopOrders')).toHaveLength(1)
  await expect.poll(() => purchase.isPaying).toBe(false)
  expect(purchase.hasOrders).toBe(false)
})

test("another screen's payment changes nothing", () => {
  const { purchase } = open()
  // This purchase has ordered nothing, so neither event can be its own.
  sendEvent(eEventType.COMMODITY_PAY_FAIL)
  sendEvent(eEventType.COMMODITY_PAY_SUCCESS)
  expect(purchase.buySuccess).toBe(false)
  expect(replace).not.toHaveBeenCalled()
})

test("WeChat's return sends the kept order with its state only, and once", async () => {
  writeStorage('wxH5PayInfo', { state: 'mine', request: requestOf() })
  // A state other than the kept one sends nothing, and the kept order must survive it for the real
  // return below.
  const forged = open('paid', {}, { code: 'c', state: 'guessed' })
  await forged.purchase.resumeWebOrder()
  expect(forged.arrived).toEqual([])
  expect(forged.purchase.isFromWeChat).toBe(false)

  const returned = open('paid', {}, { code: 'c', state: 'mine' })
  await returned.purchase.resumeWebOrder()
  await expect.poll(() => returned.purchase.buySuccess).toBe(true)
  // The code of the web authorisation travels in param1, while wx_code stays empty.
  expect(returned.sent('shopOrder3rdPay')).toMatchObject([{ pay_way: 1, param1: 'c', wx_code: '' }])
  expect(returned.purchase.isFromWeChat).toBe(true)

  // The same address is opened again, as by a reload; the kept order has been used, so no command
  // may go out.
  const reloaded = open('paid', {}, { code: 'c', state: 'mine' })
  await reloaded.purchase.resumeWebOrder()
  expect(reloaded.arrived).toEqual([])
})
