/*
 * Runs purchases from the request to the paid or cancelled order and checks the money at each
 * step. buyer signs somebody in and sets a known purse, requestFor builds the order request, and
 * reportPaid plays the payment service. Most tests compare holdings before and after, which shows
 * in one object whether coins, balance, coupons or stock were touched. Sums are in fen, while
 * coupons are worth whole yuan.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { errorCode } from '../../src/core/server/errorCode.ts'
import type { MultipleBuyRequest, Payway } from '../../src/features/checkout/payment/records.ts'
import { eOrderProgress } from '../../src/features/orders/records.ts'
import { server } from '../frame/server.ts'
import { forgetEverything } from '../frame/store.ts'
import { PARENT, send, signIn } from '../frame/testClient.ts'
import { goodsById } from '../mall/goods.ts'
import { onOrderPaid, orderById } from '../orders/orders.ts'
import { movementsOf } from '../wallet/purse.ts'

const DISTRIBUTOR = '13800000003'
const { ERR_TATOL_MONEY_INCONFORMITY: WRONG_SUM, ERR_SHOP_COUPON_IS_INVALID: WRONG_COUPON } = errorCode

/**
 * Registered once for the whole run, so beforeEach clears the recorded calls instead of
 * registering it again.
 */
const announced = vi.fn()
onOrderPaid(announced)

beforeEach(() => {
  forgetEverything()
  announced.mockClear()
})
// Some tests replace the clock. Putting it back here works even when such a test fails halfway.
afterEach(() => vi.useRealTimers())

/** The pieces of each goods, by its id */
type Bought = Record<number, number>
type Figures = Partial<MultipleBuyRequest> & { link?: object }

/**
 * Looks at the first SKU only, which fits the store_id '1' that requestFor sends.
 */
const skuOf = (id: string | number) => goodsById(String(id))!.skus[0]!

/**
 * Splits the goods into one entry per supplier, as the request wants them. The figures are spread
 * last, so a test names just those that differ from a purchase with nothing taken off; link
 * overrides the origin of each item in the same way.
 */
function requestFor(bought: Bought, { link, ...figures }: Figures): MultipleBuyRequest {
  const origin = { share_uid: '', share_id: '', page_id: '', page_type: 0, cashback: 0, remark_list: [], ...link }
  const items = Object.entries(bought).map(([item_id, num]) => {
    return { item_id, store_id: '1', num, speical: { course_mobile: '' }, ...origin }
  })
  const order_list = [...new Set(items.map(({ item_id }) => skuOf(item_id).supplier_id))].map((supplier_id) => ({
    supplier_id,
    items: items.filter(({ item_id }) => skuOf(item_id).supplier_id === supplier_id),
  }))
  const nothingOff = { gold: 0, balance: 0, common_coupon: '', item_coupons: [], dis_coupon: '' }
  return { order_list, address_id: 'a1', total_money: 0, pay_money: 0, ...nothingOff, ...figures }
}

/**
 * With one argument nothing is taken off and the whole total is to be paid.
 */
const sums = (total_money: number, pay_money = total_money) => ({ total_money, pay_money })

async function buyer(phone = PARENT) {
  const token = await signIn(phone)
  // Sets the purse to fixed amounts, so that the sums below do not depend on the seeds. c6 is
  // handed out although it has been used already, for the test that tries to spend it.
  await server.request(`/demo/purse?phone=${phone}&gold=3000&balance=2000&coupons=A,B,C,D,E,F,G,H,c6`)
  const startPayment = (order_list: string[], pay_way: Payway = 1) =>
    send('shopOrder3rdPay', { order_list, pay_way, channel: 2, wx_code: '', param1: '', param2: '', param3: '' }, token)
  return {
    token,
    startPayment,
    buy: (bought: Bought, figures: Figures) => send('shopBuyItems', requestFor(bought, figures), token),
    orders: async (order_id_list: string[]) => (await send('getShopOrderDetail', { order_id_list }, token)).body.list,
    cancel: (order_id = '') => send('cancelShopOrder', { order_id }, token),
    // Coupons are reduced to the ids of the unused ones, strung together: a fresh purse gives
    // ABCDEFGH, without c6. The stock is that of goods 3004, whichever goods the test buys.
    async holdings() {
      const { gold, balance, list } = (await send('getMyCoupons', {}, token)).body
      const coupons = list.flatMap(({ id, status }) => (status === 0 ? id : [])).join('')
      return { gold, balance, coupons, stock: skuOf(3004).num }
    },
  }
}

async function reportPaid({ body }: { body: object }) {
  // orderInfo is JSON text inside the JSON body, so it has to be turned into text twice.
  const init = { method: 'POST', body: JSON.stringify({ orderInfo: JSON.stringify(body) }) }
  return (await server.request('/demo/paid', init)).ok
}

// The sums can be followed by hand. Two pieces of 3001 cost 7980 and a flat 1000 postage, which
// makes 8980. Goods 3006 cost 800 and 600 postage: coupon C is worth 1000, but takes off no more
// than the 800, so 600 remain to pay.
test.each<[string, Bought, Figures]>([
  ['a flat fee below free postage', { 3001: 2 }, sums(8980)],
  ["each line's own postage", { 3002: 1, 3003: 1 }, sums(8100)],
  ['the postage of a province', { 3002: 1, 3003: 1 }, { ...sums(8300), address_id: 'a2' }],
  ['just enough pieces for free postage', { 3002: 2, 3003: 1 }, sums(9000)],
  ['coins and balance', { 3004: 1, 3005: 1 }, { ...sums(16000, 11500), gold: 2500, balance: 2000 }],
  ['coins up to the margin', { 3009: 1 }, { ...sums(6000, 5100), gold: 900 }],
  ['a coupon above the goods, which spares the postage', { 3006: 1 }, { ...sums(1400, 600), common_coupon: 'C' }],
  ['a coupon for each goods', { 3001: 1, 3002: 2 }, { ...sums(10590, 9390), item_coupons: ['D', 'E'] }],
  ["a supplier's coupon", { 3001: 3, 3005: 1 }, { ...sums(16970, 15470), common_coupon: 'F' }],
])('charges %s, and its orders add up', async (_, bought, figures) => {
  const { buy, orders } = await buyer()
  const { retcode, body } = await buy(bought, figures)
  expect({ retcode, is_pay: body.is_pay }).toEqual({ retcode: 0, is_pay: 1 })

  const made = await orders(body.order_id_list)
  // The request has one sum for several orders, so the shares of the orders must add up to it
  // without losing a fen to rounding.
  expect(made.reduce((sum, order) => sum + order.pay_money, 0)).toBe(figures.pay_money)
  for (const { total, pay_money, gold, balance, coupon_list } of made) {
    // Within an order, what was paid and what each kind of deduction covered must together give
    // its total.
    expect(coupon_list.reduce((sum, { use_value }) => sum + use_value, pay_money + gold + balance)).toBe(total)
  }
})

// Each row should fail for its own reason alone, so the other figures fit. Four pieces of 3004
// cost 40000 and pass the threshold of c6, leaving its status as the reason. For coupon G the
// goods make 6500 and only postage lifts them past 8000. The rows with a coupon error and no sums
// also show that coupons are checked before the total.
test.each<[string, Bought, Figures, number]>([
  ['a fen too little', { 3004: 1 }, sums(11000, 10999), WRONG_SUM],
  ['coins above the cap', { 3009: 1 }, { ...sums(6000, 5000), gold: 1000 }, WRONG_SUM],
  ['coins beside a coupon', { 3009: 1 }, { ...sums(6000, 4600), gold: 900, common_coupon: 'B' }, WRONG_SUM],
  ['coins that are not there', { 3004: 2 }, { ...sums(21000, 17000), gold: 4000 }, errorCode.ERR_GOLD_NOT_ENOUGH],
  ['balance that is not there', { 3005: 1 }, { ...sums(5000, 0), balance: 5000 }, errorCode.ERR_BALANCE_NOT_ENOUGH],
  ['a threshold met by postage', { 3002: 1, 3003: 1 }, { common_coupon: 'G' }, errorCode.ERR_SHOP_COUPON_MONEY_LIMIT],
  ['a coupon of tomorrow', { 3005: 1 }, { common_coupon: 'H' }, errorCode.ERR_SHOP_COUPON_TIME_LIMIT],
  ['a used coupon', { 3004: 4 }, { common_coupon: 'c6' }, WRONG_COUPON],
  ['a coupon that the buyer lacks', { 3004: 4 }, { common_coupon: 'c1' }, WRONG_COUPON],
  ['a coupon for other goods', { 3005: 1 }, { item_coupons: ['D'] }, WRONG_COUPON],
  ['one coupon twice', { 3001: 1 }, { item_coupons: ['D', 'D'] }, WRONG_COUPON],
  ['coupons of two kinds', { 3001: 1 }, { common_coupon: 'B', item_coupons: ['D'] }, WRONG_COUPON],
  ["somebody else's address", { 3005: 1 }, { ...sums(5000), address_id: 'a3' }, errorCode.ERR_TARGET_NOT_EXISTS],
  ['a parcel without an address', { 3005: 1 }, { ...sums(5000), address_id: '' }, errorCode.ERR_TARGET_NOT_EXISTS],
  ['a course without a phone', { 3010: 1 }, sums(6000), errorCode.ERR_COURSE_PHONE],
  ['more than the stock', { 3005: 121 }, sums(605_000), errorCode.ERR_INSUFFICIENT_STOCK],
  ['a count below 1', { 3004: 1, 3005: -1 }, sums(6000), errorCode.ERR_MSG_PARAM],
  ['half a piece', { 3005: 0.5 }, sums(2500), errorCode.ERR_MSG_PARAM],
])('refuses %s, and takes nothing', async (_, bought, figures, retcode) => {
  const { buy, holdings } = await buyer()
  // Compared as a whole afterwards: a refusal must come before coins, balance, coupon or stock are
  // taken.
  const before = await holdings()
  expect((await buy(bought, figures)).retcode).toBe(retcode)
  expect(await holdings()).toEqual(before)
})

test('tells what an order would cost at an address, and makes none', async () => {
  const { token, holdings } = await buyer()
  const before = await holdings()
  const { order_list } = requestFor({ 3002: 1, 3003: 1 }, {})
  const calc = async (address_id: string) => (await send('shopOrderCalc', { order_list, address_id }, token)).body
  // The goods are 2500 and 4000, and each line adds its own postage, 1600 together. The second
  // address costs 200 more.
  expect(await calc('a1')).toEqual({ goods: 6500, postage: 1600, total_money: 8100 })
  expect(await calc('a2')).toMatchObject({ total_money: 8300 })
  expect(await holdings()).toEqual(before)
})

test('takes the single form too', async () => {
  const { token, holdings } = await buyer()
  const [entry] = requestFor({ 3004: 1 }, {}).order_list
  // In this form the sums and coupons stand inside the single entry, and coupons are a plain list.
  // Coupon A takes 2000 off 11000.
  const only = { ...entry!, ...sums(11000, 9000), gold: 0, coupon_list: ['A'] }
  expect((await send('shopBuyItems', { order_list: [only], address_id: 'a1' }, token)).retcode).toBe(0)
  expect(await holdings()).toMatchObject({ coupons: 'BCDEFGH', stock: 119 })
})

test('takes no figure that stands beside the entry of the single form', async () => {
  const { token, holdings } = await buyer()
  const [entry] = requestFor({ 3004: 1 }, {}).order_list
  const only = { ...entry!, ...sums(11000), gold: 0, coupon_list: [] }
  // Had the -5000 been used, the purse would hold 8000 coins afterwards. The stock of 119 shows
  // that the order was still made, from the figures inside the entry.
  const forged = { gold: -5000, pay_money: 16000 }
  await send('shopBuyItems', { order_list: [only], address_id: 'a1', ...forged }, token)
  expect(await holdings()).toMatchObject({ gold: 3000, stock: 119 })
})

test('a coupon whose time is over is no longer offered, nor taken', async () => {
  // Only Date is replaced. Real timers go on running, so the awaited requests can finish.
  vi.useFakeTimers({ toFake: ['Date'] })
  const { buy, holdings } = await buyer()
  // The coupons run for 27 days from when they are made, so 28 days later they are over.
  vi.advanceTimersByTime(28 * 86_400_000)
  expect((await holdings()).coupons).toBe('')
  expect((await buy({ 3005: 1 }, { ...sums(5000, 4500), common_coupon: 'B' })).retcode).toBe(WRONG_COUPON)
})

test('an order holds coins, balance and stock until it is cancelled, and its coupon until the last of a purchase is', async () => {
  const { buy, holdings, cancel } = await buyer()
  const before = await holdings()
  const byCoins = await buy({ 3004: 1 }, { ...sums(11000, 6000), gold: 3000, balance: 2000 })
  // Goods of two suppliers make two orders that share coupon A, which is what the cancelling below
  // depends on.
  const byCoupon = await buy({ 3004: 1, 3005: 1 }, { ...sums(16000, 14000), common_coupon: 'A' })
  expect(await holdings()).toEqual({ gold: 0, balance: 0, coupons: 'BCDEFGH', stock: 118 })

  const [first, second] = byCoupon.body.order_id_list
  await cancel(byCoins.body.order_id_list[0])
  await cancel(first)
  // Coins, balance and stock are back, but coupon A is still held by the second order.
  expect(await holdings()).toEqual({ ...before, coupons: 'BCDEFGH' })
  await cancel(second)
  // A second cancelling must be refused, or the stock would be given back twice.
  expect((await cancel(first)).retcode).toBe(errorCode.ERR_ORDER_PROGRESS)
  expect(await holdings()).toEqual(before)
  // The last four movements are the coins and balance taken and then returned. The purchase with
  // the coupon moved neither, so it leaves no entry.
  expect(movementsOf('10001').map(({ amount }) => amount)).toEqual([320, -126_650, -3000, -2000, 3000, 2000])
})

test('after half an hour unpaid an order is closed, gives all back and can no longer be paid', async () => {
  vi.useFakeTimers({ toFake: ['Date'] })
  const { buy, holdings, startPayment } = await buyer()
  const before = await holdings()
  const { order_id_list } = (await buy({ 3004: 1 }, { ...sums(11000, 7000), common_coupon: 'A', balance: 2000 })).body
  // One second short of half an hour: a payment can still be started, but the report arrives when
  // the time is up.
  vi.advanceTimersByTime(1_799_000)
  const payment = await startPayment(order_id_list)
  expect(payment.retcode).toBe(0)

  vi.advanceTimersByTime(1000)
  // The payment was begun in time, yet the report is turned down because the order has closed
  // meanwhile. Otherwise goods that are back in stock would count as sold.
  expect(await reportPaid(payment)).toBe(false)
  expect(await holdings()).toEqual(before)
  expect((await startPayment(order_id_list)).retcode).toBe(errorCode.ERR_ORDER_PAY_OVERTIME)
})

test.each<Payway>([1, 2])('pay way %i: one payment pays all orders once, when the service reports it', async (way) => {
  const { buy, orders, startPayment, token } = await buyer()
  const { order_id_list } = (await buy({ 3004: 1, 3005: 1 }, sums(16000))).body
  // Two payments for the same orders, as when a buyer starts over. Whichever is reported first
  // settles them, and the other must then change nothing.
  const [payment, another] = [await startPayment(order_id_list, way), await startPayment(order_id_list, way)]
  // The two new orders join one that was already waiting, and that one is still unpaid at the end.
  expect((await send('heartBeat', {}, token)).body.to_pay).toBe(3)

  expect([await reportPaid(payment), await reportPaid(payment), await reportPaid(another)]).toEqual([
    true,
    false,
    false,
  ])
  expect((await orders(order_id_list)).map(({ progress }) => progress)).toEqual([1, 1])
  // One call per order, in the order of the purchase. The repeated reports added none.
  expect(announced.mock.calls.map(([order]) => order.order_id)).toEqual(order_id_list)
  expect((await send('heartBeat', {}, token)).body.to_pay).toBe(1)
})

test('an order that the balance covers is paid at once', async () => {
  const { buy, orders } = await buyer()
  const { body } = await buy({ 3006: 1 }, { ...sums(1400, 0), balance: 1400 })
  // With nothing left to pay there is no payment to report, so the order must move on and be
  // announced within the purchase itself.
  expect(body.is_pay).toBe(0)
  expect(await orders(body.order_id_list)).toMatchObject([{ progress: eOrderProgress.toShip }])
  expect(announced).toHaveBeenCalledOnce()
})

test("nobody reads, pays or cancels another's order", async () => {
  const { order_id_list } = (await (await buyer()).buy({ 3005: 1 }, sums(5000))).body
  // A second sign-in with its own token, which knows the order id but does not own the order.
  const { startPayment, cancel, token } = await buyer(DISTRIBUTOR)
  const replies = [
    await send('getShopOrderDetail', { order_id_list }, token),
    await startPayment(order_id_list),
    await cancel(order_id_list[0]),
  ]
  expect(replies.map(({ retcode }) => retcode)).toEqual(Array(3).fill(errorCode.ERR_NOT_MY_THING))
})

// The first link promises 300 fen for each piece, so two pieces bring 600, although the request
// claims 50. A link that does not belong to the named sharer brings nothing, but the purchase
// still goes through.
test.each([
  ['what the link promises, whatever the phone says', { share_uid: '10003', share_id: 'cash', cashback: 50 }, 600],
  ['nothing for a link that nobody made', { share_uid: '10003', share_id: 'mine', cashback: 3 }, 0],
  ["nothing for another's link", { share_uid: '10002', share_id: 'cash', cashback: 3 }, 0],
])('pays back %s', async (_, link, fen) => {
  const { buy, startPayment, holdings } = await buyer()
  const { order_id_list } = (await buy({ 1001: 2 }, { ...sums(53800), link })).body
  // Nothing is paid back for an order that is merely placed; the amount arrives once the payment
  // is reported.
  expect((await holdings()).balance).toBe(2000)
  await reportPaid(await startPayment(order_id_list))
  expect((await holdings()).balance).toBe(2000 + fen)
})

test("a distributor's own link pays nothing back and names no sharer", async () => {
  const { buy, token } = await buyer(DISTRIBUTOR)
  // The address a1 of requestFor belongs to another user and would be refused, so the buyer's own
  // first address is used.
  const address_id = (await send('shopAddressList', {}, token)).body.list?.[0]?.address_id
  const link = { share_uid: '10003', share_id: 'cash', cashback: 3 }
  const [orderId = ''] = (await buy({ 1001: 1 }, { ...sums(26900), address_id, link })).body.order_id_list
  // The buyer is user 10003, the sharer named in the link, so the order keeps neither a sharer nor
  // a cash back.
  expect(orderById(orderId)?.shares).toMatchObject([{ sharer: '', cashBack: 0 }])
})

test('takes no coupon beside a cash back', async () => {
  const link = { share_uid: '10003', share_id: 'cash', cashback: 3 }
  // Coupon B has no threshold and the sum is right, 26900 less 500, so the cash back is the reason
  // left for refusing.
  const { retcode } = await (await buyer()).buy({ 1001: 1 }, { ...sums(26900, 26400), common_coupon: 'B', link })
  expect(retcode).toBe(WRONG_COUPON)
})

// Goods 3004 earn 800 a piece, so two pieces make 1600 for a distributor. Anybody else is told 0.
test.each([
  [DISTRIBUTOR, 1600],
  [PARENT, 0],
])('tells %s a commission of %i, without an order', async (phone, total_earning) => {
  const { token, holdings } = await buyer(phone)
  expect((await send('cmdShopbuyItemEarning', requestFor({ 3004: 2 }, {}), token)).body).toEqual({ total_earning })
  expect((await holdings()).stock).toBe(120)
})

test('balance is bought for what it costs, and credited once when it has been paid', async () => {
  const { token, startPayment, holdings } = await buyer()
  // Asking for 900 of balance at a price of 1 is refused, so what is credited cannot exceed what
  // is paid.
  expect((await send('shopBuyBalance', { pay_money: 1, balance: 900 }, token)).retcode).not.toBe(0)
  const { order_id } = (await send('shopBuyBalance', { pay_money: 350, balance: 350 }, token)).body
  const payment = await startPayment([order_id])
  // Starting the payment credits nothing yet.
  expect((await holdings()).balance).toBe(2000)
  await reportPaid(payment)
  // The same report again must not credit a second time: 2000 and 350 stay 2350.
  await reportPaid(payment)
  expect((await holdings()).balance).toBe(2350)
})
