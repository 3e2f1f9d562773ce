/*
 * Drives the after-sale commands as a signed-in buyer and checks what the requests, order lines,
 * purse and notices hold afterwards. Only `Date` is faked, so a test moves the clock with `pass`,
 * and the seller's steps that fell due in between show in the next reply. A few tests play the
 * shop by hand through the /demo addresses. The seeds are restored before each test, and several
 * expectations lean on them.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { errorCode } from '../../../src/core/server/errorCode.ts'
import { eNewsType } from '../../../src/core/user/enums.ts'
import { eAfterSaleStatus, type SaleServiceClaim } from '../../../src/features/orders/after-sale/records.ts'
import { server } from '../../frame/server.ts'
import { forgetEverything } from '../../frame/store.ts'
import { PARENT, send, signIn } from '../../frame/testClient.ts'
import { noticesOf } from '../../people/notices/store.ts'
import { purseOf } from '../../wallet/purse.ts'
import { orderById } from '../orders.ts'

/**
 * No seeded request touches these two orders, so all their lines are free when a test starts.
 */
const [PAID_EVERY_WAY, UNSHIPPED] = ['8600152043', '8600152054']
/**
 * Passes the checks as it stands, so a test overrides just the fields it is about. Amounts are in
 * hundredths of a yuan: 100 asks for ￥1.00.
 */
const CLAIM = {
  type: 1,
  goods_status: 2,
  reason: 1,
  reason_other: '',
  refund_amount: 100,
  desc: '不要了',
  pics: [],
  phone: '',
}

let token: string

// The clock is faked before the sign-in, so the session and what follows take their times from the
// clock that `pass` moves. Other timers stay real, and awaited requests can't hang on them.
beforeEach(async () => {
  vi.useFakeTimers({ toFake: ['Date'] })
  forgetEverything()
  token = await signIn(PARENT)
})
afterEach(() => vi.useRealTimers())

/**
 * The faked date stands still between calls, so passes add up: 149 and then 600 make 749 seconds.
 */
const pass = (seconds: number) => vi.setSystemTime(Date.now() + seconds * 1000)
const read = async (apply_id: string) => (await send('cmdShopSaleServiceApplyDetail', { apply_id }, token)).body
const offer = async (order_id: string) => (await send('cmdShopSaleServiceApplyPage', { order_id }, token)).body
const cancel = async (apply_id: string, as = token) =>
  (await send('cmdShopSaleServiceApplyCancel', { apply_id }, as)).retcode
const firstLine = () => orderById(PAID_EVERY_WAY)!.items[0]!

/**
 * Sends the stored order items themselves. A refusal carries no ids, so `id` is then an empty
 * string.
 */
async function apply(order_id: string, places: number[], claim: Partial<SaleServiceClaim> = {}) {
  const item_array = places.map((place) => orderById(order_id)!.items[place]!)
  const { retcode, body } = await send('cmdShopSaleServiceApply', { order_id, item_array, ...CLAIM, ...claim }, token)
  const ids = body.apply_id_list ?? []
  return { retcode, ids, id: ids[0] ?? '' }
}

test('the seeded requests cover every status, lie in the past and stay as they are', async () => {
  const status_array = Object.values(eAfterSaleStatus)
  const all = async () =>
    (await send('cmdShopSaleServiceApplyList', { anchor: '', page_size: 99, status_array }, token)).body
  const before = await all()
  expect(new Set(before.list.map(({ status }) => status))).toEqual(new Set(status_array))
  for (const { apply_id } of before.list) expect((await read(apply_id)).list[0]?.ts).toBeLessThan(Date.now() / 1000)
  // Far longer than an audit. Seeded requests have no `due`, so the clock must leave them alone.
  pass(86_400)
  expect(await all()).toEqual(before)
})

test('a refund of all lines is split by their worth, and gives the balance back with time', async () => {
  const { balance } = purseOf('10001')
  const worths = (await offer(PAID_EVERY_WAY)).items.map((line) => line.refund_amount + line.refund_balance)
  const { ids, id } = await apply(PAID_EVERY_WAY, [0, 1], { refund_amount: worths[0]! + worths[1]! })
  expect((await Promise.all(ids.map(read))).map(({ refund_amount }) => refund_amount)).toEqual(worths)

  // The audit ends after 120 seconds and the refund follows 30 later, so at 149 the request is
  // approved and the purse untouched.
  pass(149)
  expect([(await read(id)).status, purseOf('10001').balance]).toEqual([2, balance])
  pass(600)
  // The newest entry comes first: submission wrote 1 and 2, approval 3, the refund 6 and 7.
  expect((await read(id)).list.map(({ status }) => status)).toEqual([7, 6, 3, 2, 1])
  expect([purseOf('10001').balance - balance, orderById(PAID_EVERY_WAY)?.progress]).toEqual([5000, 12])
  expect(await cancel(id)).toBe(errorCode.ERR_SHOP_RETURN_APPLY_SATUS)
})

test('the refund of one line is told with that line and the amount that came back', async () => {
  const { id } = await apply(PAID_EVERY_WAY, [1], { refund_amount: 1234 })
  // No command runs in between, so both the approval due at 120 and the refund due at 150 have to
  // be caught up at once.
  pass(150)
  const [notice] = (await send('getNotifyOrder', { anchor: '' }, token)).body.list
  expect(notice).toMatchObject({ order_id: PAID_EVERY_WAY, param1: 3, total: 1234, items: [{ refund_id: id }] })
  const results = noticesOf('10001', eNewsType.systemNotice).map(({ facts }) => facts.parame_list?.[0])
  expect(results.slice(0, 2)).toEqual(['my_shouhou_message3', 'my_shouhou_message6'])
})

test('a return waits for its waybill, and can still be rejected once it has arrived', async () => {
  const { id } = await apply(PAID_EVERY_WAY, [0], { type: 2 })
  const sendBack = async () =>
    (await send('cmdShopSaleServiceBuyerSend', { apply_id: id, express_no: '7' }, token)).retcode
  // The request is still in its audit, and a waybill is accepted only after the approval.
  expect(await sendBack()).toBe(errorCode.ERR_SHOP_RETURN_APPLY_SATUS)
  // An approved return has no step for the clock, so even an hour later it still waits for the
  // buyer.
  pass(3600)
  expect(await sendBack()).toBe(errorCode.OK)
  // The parcel arrives 30 seconds after the waybill. The clock would refund another 30 seconds
  // later, so the rejection by hand has to come before that.
  pass(30)
  await server.request(`/demo/case?id=${id}&to=reject`)
  expect([(await read(id)).status, firstLine().refund_status]).toEqual([20, 4])
})

test('one change starts the audit anew, and the reason "其他" is rejected', async () => {
  const { id } = await apply(PAID_EVERY_WAY, [0])
  const change = async (refund_amount: number) =>
    (await send('cmdShopSaleServiceApplyModify', { apply_id: id, ...CLAIM, reason: 20, refund_amount }, token)).retcode
  pass(100)
  // Run in this order: an amount above the line's price is refused and doesn't use up the change,
  // the next one is accepted, and a second change is too many.
  expect([await change(firstLine().actual_price + 1), await change(1), await change(1)]).toEqual([10261, 0, 10257])
  // 100 of the 120 seconds had gone by, so a full countdown shows that the change restarted it.
  expect((await read(id)).audit_countdown).toBe(120)
  pass(120)
  expect([(await read(id)).status, firstLine().refund_status]).toEqual([20, 3])
})

test('only its buyer cancels a request, which frees the line', async () => {
  const { id } = await apply(PAID_EVERY_WAY, [0])
  // The stranger's attempt comes first and must leave the request open, or the owner's
  // cancellation would fail.
  expect([await cancel(id, await signIn('13800000004')), await cancel(id)]).toEqual([errorCode.ERR_NOT_MY_THING, 0])
  expect([firstLine().refund_status, (await offer(PAID_EVERY_WAY)).items.length]).toEqual([null, 2])
})

test("an order's postage is offered once, however its lines are asked back", async () => {
  // The server reads this same stored order, so what is written here counts for the commands
  // below.
  const order = Object.assign(orderById(UNSHIPPED)!, { post_fee: 800 })
  for (const [place, item] of order.items.entries()) item.post_fee = place ? 0 : 800
  // The second request is made after the first and takes the last free line, and it is the one
  // that carries the postage of 800.
  const [first, second] = [await apply(UNSHIPPED, [0]), await apply(UNSHIPPED, [1])]
  expect([(await read(first.id)).refund_fee, (await read(second.id)).refund_fee]).toEqual([0, 800])
  // The second request still holds the 800, so the freed first line must not bring it up again.
  await cancel(first.id)
  expect((await offer(UNSHIPPED)).post_fee).toBe(0)
})

test('a refund that the shop makes unasked leaves a request to rate', async () => {
  // The buyer has asked for nothing, so the request found on the line comes from the shop's
  // refund. Its oldest entry is 9 instead of a submission.
  await server.request(`/demo/order?id=${PAID_EVERY_WAY}&to=refund`)
  expect(await read(firstLine().refund_id!)).toMatchObject({
    status: 5,
    list: [{ status: 7 }, { status: 6 }, { status: 9 }],
  })
})

test.each([
  ['for nothing', PAID_EVERY_WAY, [0], { refund_amount: 0 }, 10261],
  ['for too much', PAID_EVERY_WAY, [0], { refund_amount: 1_000_000 }, 10261],
  ['that names a line twice', PAID_EVERY_WAY, [0, 0], {}, 10260],
  ['for a line that has one', '8600152004', [0], {}, 10260],
  ['for an unpaid order', '8600152007', [0], {}, 10258],
  ['for a gift', '8600152045', [0], {}, 10258],
  ['past the period', '8600152001', [0], {}, 10259],
  ["for another's order", '8600152008', [0], {}, 10238],
  ['with a forbidden word', PAID_EVERY_WAY, [0], { desc: '违禁词' }, 10062],
])('a request %s is refused', async (_, order, places, claim, code) => {
  expect((await apply(order, places, claim)).retcode).toBe(code)
})
