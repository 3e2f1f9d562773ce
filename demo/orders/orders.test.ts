/*
 * Drives seeded orders through payment, shipping, refunds and reviews, mostly by requests to the
 * demo server, and checks progress, times and purse. Each test starts from a cleared store and a
 * fresh sign-in of the first parent. Time passes only when a test moves the clock, and steps that
 * have fallen due must show up in the next read. Some tests change a stored order directly to
 * reach a state that the requests alone don't give.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { ALL_ORDERS, eOrderProgress } from '../../src/features/orders/records.ts'
import { server } from '../frame/server.ts'
import { forgetEverything } from '../frame/store.ts'
import { PARENT, send, signIn } from '../frame/testClient.ts'
import { purseOf } from '../wallet/purse.ts'
import { orderById } from './orders.ts'
import { refundLine, setRefundStatus } from './steps/refunds.ts'

const BUYER = '10001'
/**
 * Numbers count up from 8600152001 in the order of the seeds, so 8600152007 is the seventh order.
 * A seed added or moved in front of one of these shifts its number.
 */
const [TWO_BOOKS, IN_AFTER_SALE, UNPAID, PAID_EVERY_WAY] = ['8600152002', '8600152004', '8600152007', '8600152043']
const { toShip, toReceive, toReview, reviewed, refunding, refunded } = eOrderProgress

let token: string

beforeEach(async () => {
  // Only Date is faked. Real timers keep running, so awaited requests can still finish.
  vi.useFakeTimers({ toFake: ['Date'] })
  forgetEverything()
  token = await signIn(PARENT)
})
afterEach(() => vi.useRealTimers())

/**
 * Moves Date forward without firing any timer.
 */
const pass = (seconds: number) => vi.setSystemTime(Date.now() + seconds * 1000)
/**
 * Gives back the HTTP status: 200 for a step taken, 409 for one that isn't open.
 */
const move = async (id: string, to: string) => (await server.request(`/demo/order?id=${id}&to=${to}`)).status
const read = async (id: string) => (await send('getShopOrderDetail', { order_id_list: [id] }, token)).body.list[0]!
const parcel = (order_id: string) => send('getLogisticsInfo', { order_id }, token)

/**
 * The store_id is fixed at '1', so only lines with that SKU can be reviewed through this helper.
 */
const review = (order_id: string, item_id: string, content = '孩子很喜欢', pic: string[] = []) =>
  send('shopCommentAdd', { order_id, item_id, store_id: '1', content, pic }, token)

test('a paid order is shipped and delivered with time, each step bearing its own', async () => {
  await move(UNPAID, 'paid')
  // Shipping falls due 120 seconds after payment, so 119 is one second short. Ten more make 129:
  // the parcel is 9 seconds on its way, and the carrier's first entry comes only at 20.
  pass(119)
  expect((await parcel(UNPAID)).retcode).toBe(errorCode.ERR_NOT_FOUND_EXPRESS_ID)
  pass(10)
  expect((await parcel(UNPAID)).body.status).toBe('1')

  // One jump of an hour passes shipping and four track entries at once. Each must bear the time at
  // which it was due, not the time of this read.
  pass(3600)
  const { progress, pay_time, send_time } = await read(UNPAID)
  expect([progress, send_time - pay_time]).toEqual([toReceive, 120])
  expect(orderById(UNPAID)?.track.map(({ ts }) => ts - send_time)).toEqual([80, 60, 40, 20])
  expect((await parcel(UNPAID)).body.result?.deliverystatus).toBe('3')

  const notices = (await send('getNotifyOrder', { anchor: '' }, token)).body.list
  expect(notices.slice(0, 2)).toMatchObject([
    { order_id: UNPAID, param1: 2, time: send_time + 60 },
    { order_id: UNPAID, param1: 1, time: send_time },
  ])
})

test('seeded orders stay as they are, but for the unpaid one', async () => {
  const all = async () =>
    (await send('getShopOrders', { anchor: '', progress: ALL_ORDERS, page_size: 99 }, token)).body.list
  // The unpaid order is left out because it closes by itself within the day that passes below.
  const paid = async () => (await all()).filter(({ order_id }) => order_id !== UNPAID)
  const before = await paid()
  pass(86_400)
  expect(await paid()).toEqual(before)
  expect((await read(UNPAID)).progress).toBe(eOrderProgress.autoClosed)
})

test('a stopped clock ships nothing', async () => {
  await server.request('/demo/clock?on=0')
  await move(UNPAID, 'paid')
  // 600 seconds would be well past the 120 that shipping takes if the clock were running.
  pass(600)
  expect((await read(UNPAID)).progress).toBe(toShip)
})

test('the shop page links only the steps that are open, and no other can be taken', async () => {
  const page = await (await server.request('/demo/shop')).text()
  const linked = [...page.matchAll(new RegExp(`id=${UNPAID}&to=(\\w+)`, 'g'))].map(([, step]) => step)
  expect(linked).toEqual(['paying', 'paid', 'close'])
  // 'constructor' is a name that plain objects inherit, so it must be refused like any word that
  // isn't a step.
  expect([await move(UNPAID, 'ship'), await move(UNPAID, 'constructor')]).toEqual([409, 409])
})

test('only its buyer confirms a shipped order, and earns its coins once', async () => {
  const confirm = async (as = token) => (await send('comfirmGoodsSuccess', { order_id: UNPAID }, as)).retcode
  const coins = purseOf(BUYER).gold
  await move(UNPAID, 'paid')
  expect(await confirm()).toBe(errorCode.ERR_ORDER_PROGRESS)
  await move(UNPAID, 'ship')
  expect(await confirm(await signIn('13800000004'))).toBe(errorCode.ERR_NOT_MY_THING)
  // The first call moves the order on, so the second fails on its progress and the purse grows by
  // 3 coins just once.
  expect([await confirm(), await confirm()]).toEqual([errorCode.OK, errorCode.ERR_ORDER_PROGRESS])
  expect(purseOf(BUYER).gold - coins).toBe(3)
})

test('an order that is all under refund is not shipped until the request is withdrawn', async () => {
  await move(UNPAID, 'paid')
  const order = orderById(UNPAID)!
  // The order's only line is now under refund, which makes the order itself refunding and holds
  // the parcel back.
  setRefundStatus(order, order.items[0]!, 1)
  pass(600)
  expect(await read(UNPAID)).toMatchObject({ progress: refunding, items: [{ support_refund: 0 }] })
  setRefundStatus(order, order.items[0]!, null)
  // Shipping was long due, yet it bears the moment of the withdrawal: 600 seconds after payment
  // instead of 120.
  expect(await read(UNPAID)).toMatchObject({ progress: toReceive, send_time: order.pay_time + 600 })
})

test('a refund gives back what came from the balance, once', async () => {
  const { balance } = purseOf(BUYER)
  expect([await move(PAID_EVERY_WAY, 'refund'), await move(PAID_EVERY_WAY, 'refund')]).toEqual([200, 409])
  // 5000 is the part of this order that was paid from the balance.
  expect(purseOf(BUYER).balance - balance).toBe(5000)
  expect((await read(PAID_EVERY_WAY)).progress).toBe(refunded)
})

test.each([
  ['before the receipt', ['paid', 'ship', 'refund']],
  ['after the receipt', ['paid', 'ship', 'confirm', 'refund']],
])('a refund %s leaves the buyer neither the cash back nor the purchase coins', async (_, steps) => {
  // The cash back must be set before the order is paid, because markPaid adds it to the balance at
  // that moment.
  orderById(UNPAID)!.shares[0]!.cashBack = 300
  const { balance, gold } = purseOf(BUYER)
  for (const step of steps) expect(await move(UNPAID, step)).toBe(200)
  expect(purseOf(BUYER)).toMatchObject({ balance, gold })
})

test('a line that was refunded on the way earns no coins with the receipt', async () => {
  const order = orderById(UNPAID)!
  // The added line costs 2500 and is the only one left to earn, which gives the 2 coins expected
  // below.
  order.items.push({ ...order.items[0]!, price: 2500, num: 1 })
  for (const step of ['paid', 'ship']) await move(UNPAID, step)
  const { gold } = purseOf(BUYER)
  refundLine(order, order.items[0]!, 100)
  await move(UNPAID, 'confirm')
  expect(purseOf(BUYER).gold - gold).toBe(2)
})

test('reviews earn by price and content, and the last one ends the order', async () => {
  const coins = purseOf(BUYER).gold
  // Text with a picture earns 10 here and text alone earns 2 for the other line, so the total is
  // 12. The repeated review in between adds nothing.
  expect((await review(TWO_BOOKS, '1002', '好看', ['a.png'])).body.gold).toBe(10)
  expect((await review(TWO_BOOKS, '1002')).retcode).toBe(errorCode.ERR_ORDER_BEEN_COMMENT)
  expect((await read(TWO_BOOKS)).progress).toBe(toReview)
  expect((await review(TWO_BOOKS, '2008')).body.gold).toBe(2)
  expect((await read(TWO_BOOKS)).progress).toBe(reviewed)
  expect(purseOf(BUYER).gold - coins).toBe(12)
})

// Each row breaks one rule and names the error it must meet. The content of a single space is
// trimmed to nothing, and no picture makes up for it.
test.each([
  ['under refund', IN_AFTER_SALE, '2012', '好', errorCode.ERR_SHOP_COMMENT_REFUND_ITEM],
  ['not received', UNPAID, '1005', '好', errorCode.ERR_ORDER_PROGRESS],
  ["of another's order", '8600152008', '2011', '好', errorCode.ERR_NOT_MY_THING],
  ['without a word', TWO_BOOKS, '1002', ' ', errorCode.ERR_MSG_PARAM],
  ['with a forbidden word', TWO_BOOKS, '1002', '违禁词', errorCode.ERR_WEIXIN_CONTENT_SECURITY],
])('a line %s takes no review', async (_, order, goods, content, code) => {
  expect((await review(order, goods, content)).retcode).toBe(code)
})
