/*
 * Runs the whole order screen against a fake server and checks what it sends as well as what it
 * shows. openOrder answers for the server, hands the lines over as the cart would, and mounts a
 * page that does nothing but call useOrder; loadedOrder also waits until the record is ready. The
 * tests then change counts, sign users in and out or swap answers, and read the sent requests.
 * Much of it turns on one question: an order must neither go out twice nor be held back because
 * the cart missed a change.
 */
import { beforeEach, expect, onTestFinished, test } from 'vitest'
import { defineComponent } from 'vue'
import { eEventType, sendEvent } from '@/core/base/customEvent'
import { errorCode } from '@/core/client/requests'
import { unixNow } from '@/core/format/time'
import { commitTemporaryConfig, getTemporaryConfig } from '@/core/session/temporaryConfig'
import { USER_AUTH } from '@/core/session/userAuth'
import { eProductType, type Remark, type SettlementLine, type StoreItem } from '@/features/mall'
import { writeStorage } from '@/kit/io/storage'
import { currentLoading } from '@/kit/overlays/notices'
import { type Query, usePage } from '@/kit/pages'
import { type Answers, fakeServer, offline, pending, refusal } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import { testCoupon } from '@/testing/testCoupon'
import { testStore } from '@/testing/testGoods'
import { actAs, toastText } from '@/testing/user'
import { noteShownOrders } from '../payment/lostOrders'
import { ePayway } from '../payment/records'
import { useOrder } from './useOrder'

// What one test leaves in the storage, such as an order kept for the return from WeChat, must not
// reach the next.
beforeEach(() => localStorage.clear())

/**
 * The only SKU stands under store id 1, the one that line() gives by default. A line with store_id
 * '2' therefore finds none and counts as sold out.
 */
const goods = (id: string, sku: Partial<StoreItem> = {}, type = 0, remarks: Remark[] = []) => ({
  ...{ id, title: id, type, remarks },
  store: testStore({ 1: sku }),
})

/**
 * Pen and ink keep the supplier of testStore, which the first test expects as '12'. The three
 * courses share supplier '6' and so fall into one block when ordered together; chess alone has a
 * required remark.
 */
const SHOP = [
  goods('pen'),
  goods('ink'),
  goods('book', { supplier_id: '9', earning: 150 }),
  goods('loose', { supplier_id: '' }),
  goods('maths', { supplier_id: '6' }, eProductType.Course),
  goods('music', { supplier_id: '6' }, eProductType.Course),
  goods('chess', { supplier_id: '6' }, eProductType.Course, [{ name: '年级', is_required: 1 }]),
]

/**
 * The key is item id, dash, store id, as in 'pen-1', the same that addCartItem builds below. An
 * empty _id makes the line a direct purchase, which has nothing in the cart.
 */
const line = (id: string, count = 1, more: Partial<SettlementLine> = {}): SettlementLine => ({
  ...{ _id: `${id}-1`, id, store_id: '1', count, type: 0, supplier_id: '' },
  ...more,
})

/**
 * Its mobile also fills the phone field of an order, so a test that needs an unknown phone gives
 * an empty address list.
 */
const HOME = { address_id: 'home', mobile: '13800000001', province: '北京市', is_default: 1 } as const

/** Every SKU costs 20 yuan, and the balance pays for everything. */
function openOrder(lines: SettlementLine[], answers: Answers = {}, query: Query = {}, isVisitor = false) {
  // The pieces in the pretended cart. They start equal to the counts of the lines and change only
  // through addCartItem.
  const cart = new Map(lines.map(({ _id, count }) => [_id, count]))
  // The answers of a test are spread in last and take the place of these defaults.
  const server = fakeServer({
    getShopItemDetailList: ({ list }) => ({ list: list.flatMap((id) => SHOP.filter((one) => one.id === id)) }),
    getMyCoupons: { list: [], balance: 100_000 },
    shopAddressList: { list: [HOME] },
    checkIsDistrobitor: { is_dis: 0 },
    shopBuyItems: { order_id_list: ['o1'], is_pay: 0 },
    // A function, so that each reading shows the pieces held at that moment and not those at the
    // start.
    getCartItemList: () => ({
      list: [{ items: lines.map(({ _id, id, store_id }) => ({ item_id: id, store_id, num: cart.get(_id) })) }],
    }),
    // Takes a difference, not a total: with 2 pieces held, a num of 3 makes 5, and a following -1
    // makes 4.
    addCartItem({ item_id, store_id, num }) {
      const key = `${item_id}-${store_id}`
      cart.set(key, (cart.get(key) ?? 0) + num)
      return { total: 1 }
    },
    cartItemDel: {},
    ...answers,
  })
  if (isVisitor) actAs(USER_AUTH.VISTOR, 'visitor')
  else actAs()
  // An address chosen in an earlier test would otherwise count as the choice for this order.
  commitTemporaryConfig('currSelectAddress', null)
  commitTemporaryConfig('currDefaultAddress', null)
  // Has to be there before the screen opens, as settlement takes its lines over with the first
  // look.
  commitTemporaryConfig(query.fromType ? 'supplierTogetherList' : 'cartSettlementList', lines)

  const opened: ReturnType<typeof useOrder>[] = []
  const screen = defineComponent(() => {
    // The query must be in place before useOrder runs, since that reads fromType, code and
    // cashback from it at once.
    Object.assign(usePage().options, query)
    opened.push(useOrder())
    return () => null
  })
  onTestFinished(showOnPage(screen).close)
  return { server, order: opened[0]! }
}

/**
 * Takes the arguments of openOrder. The tests that use firstLine open an order of a single line,
 * so the order of the blocks doesn't matter to them.
 */
async function loadedOrder(...given: Parameters<typeof openOrder>) {
  const { server, order } = openOrder(...given)
  await expect.poll(() => order.record.state).toBe('ready')
  return { server, order, firstLine: order.record.value!.blocks[0]!.lines[0]! }
}

test('the request holds the lines without a supplier first, and on each line how the buyer came to it', async () => {
  const query = { page_id: 't123', page_type: '1', cashback: '0.1', share_uid: 'friend' }
  const lines = [line('pen', 3), line('book'), line('ink'), line('loose', 2, { _id: '' })]
  const { server, order } = await loadedOrder(
    lines,
    { getMyCoupons: { list: [testCoupon('C', 10)], balance: 20_000 } },
    query,
  )
  await order.onConfirmBuy()

  const [request] = server.sent('shopBuyItems')
  const origin = { page_id: 't123', page_type: 1, cashback: 0.1, share_uid: 'friend', share_id: '' }
  // Seven pieces at 2000 fen make 14,000. The balance of 20,000 covers that, so nothing is left to
  // pay and the coupon stays unused.
  expect(request).toMatchObject({
    order_list: [
      { supplier_id: '', items: [{ item_id: 'loose', num: 2, ...origin }] },
      { supplier_id: '9', items: [{ item_id: 'book', attr1: ['颜色', '红'], ...origin }] },
      { supplier_id: '12', items: [{ item_id: 'pen', num: 3 }, { item_id: 'ink' }] },
    ],
    ...{ address_id: 'home', total_money: 14_000, pay_money: 0, balance: 14_000, common_coupon: '' },
  })
  // 0.1 yuan for each of 3 + 1 + 1 + 2 pieces.
  expect(order.totalCashback.value).toBe(0.7)
  // The loose goods have no cart key, so three of the four lines are taken out, in the order in
  // which they were given.
  await expect
    .poll(() => server.sent('cartItemDel')[0]?.list.map(({ item_id }) => item_id))
    .toEqual(['pen', 'book', 'ink'])
  expect(getTemporaryConfig('cartSettlementList')).toBeNull()
})

test("nothing is ordered before the price stands, and another screen's payment is not this one's", async () => {
  const purse = pending<{ list: []; balance: number }>()
  const { server, order } = openOrder([line('pen')], { getMyCoupons: purse.answer })
  // The purse is still on its way, so there is no price and hence no request to send.
  await order.onConfirmBuy()
  purse.resolve({ list: [], balance: 5000 })
  await expect.poll(() => order.record.state).toBe('ready')
  // Now the price stands, but a count field that is being typed in holds the order back just the
  // same.
  order.isInputting.value = true
  await order.onConfirmBuy()
  sendEvent(eEventType.COMMODITY_PAY_SUCCESS)

  expect(server.sent('shopBuyItems')).toEqual([])
  expect(order.purchase.buySuccess).toBe(false)
})

test('a visitor who signs in on the order pays with her balance, not what it showed before', async () => {
  const purse = pending<{ list: []; balance: number }>()
  const { server, order } = openOrder([line('maths')], { getMyCoupons: purse.answer }, {}, true)
  order.contact.inputPhone = '13912345678'
  // A visitor has no balance to set against the 2000 fen.
  await expect.poll(() => order.price.value?.toPay).toBe(2000)
  actAs()
  // She is signed in, yet her purse is still awaited. Offering the ways to pay now would charge
  // her the full 2000.
  await order.onConfirmBuy()
  expect(order.purchase.showPaySelection).toBe(false)
  purse.resolve({ list: [], balance: 5000 })
  await expect.poll(() => order.price.value?.toPay).toBe(0)
  await order.onConfirmBuy()
  expect(server.sent('shopBuyItems')).toMatchObject([{ balance: 2000 }])
})

// Each case leaves one gap. Courses need no address, so the third is asked for the phone although
// the address list is empty; in the last two the phone comes from HOME, which leaves the remark as
// the first complaint.
test.each([
  ['an SKU that is gone', [line('pen'), line('ink', 1, { store_id: '2' })], [HOME], '商品库存不足，请重新选择'],
  ['goods without an address', [line('pen')], [], '请填写收货信息'],
  ['a course without a phone', [line('maths')], [], '请填写正确的手机号'],
  ['a blank remark', [line('chess')], [HOME], '请填写年级'],
  ['a blank remark of a later line', [line('pen'), line('chess')], [HOME], '请填写年级'],
])('%s is not ordered', async (_, lines, list, message) => {
  const { server, order } = await loadedOrder(lines, { shopAddressList: { list } })
  await order.onConfirmBuy()
  expect(toastText()).toBe(message)
  expect(server.sent('shopBuyItems')).toEqual([])
})

// Two courses form one block of two lines, so no block with a single line can take the fields.
// They then go to the last block, but only where the phone was missing at loading or a remark is
// required.
test.each([
  ['a course beside a pen', ['pen', 'maths'], [HOME], ['maths']],
  ['courses without a known phone', ['maths', 'music'], [], ['maths', 'music']],
  ['courses with a required remark', ['maths', 'chess'], [HOME], ['maths', 'chess']],
  ['courses of which all is known', ['maths', 'music'], [HOME], undefined],
])('phone and remarks are asked at one place, and only if needed: %s', async (_, ids, list, asking) => {
  const { order } = await loadedOrder(
    ids.map((id) => line(id)),
    { shopAddressList: { list } },
  )
  // Typing a valid phone must not make the fields vanish: that it was missing at loading is
  // remembered.
  order.contact.inputPhone = '13912345678'
  expect(order.contact.blockWithFields?.lines.map(({ id }) => id)).toEqual(asking)
})

test.each([
  ['a cart line', 'pen-1', {}, [3, -1]],
  ['a line of a limited offer', 'pen-1', { fromType: '3' }, [3, -1]],
  ['a direct purchase', '', {}, []],
])('the changed count of %s outlives a refusal', async (_, _id, query, added) => {
  const lines = [line('pen', 2, { _id, phone: '13912345678' })]
  const { server, order, firstLine } = await loadedOrder(lines, { shopBuyItems: refusal(10087) }, query)
  // Both start at once from 2 pieces. The cart gets them one after the other as differences: 5 - 2
  // = 3, then 4 - 5 = -1.
  await Promise.all([order.changeCount(firstLine, 5), order.changeCount(firstLine, 4)])
  await order.onConfirmBuy()

  // The refusal loads the record anew, and settlement still has the count of 4: 4 × 2000.
  await expect.poll(() => order.price.value?.goods).toBe(8000)
  // Once for the first load and once for the one after the refusal; a changed count doesn't ask
  // for the purse again.
  expect(server.sent('getMyCoupons')).toHaveLength(2)
  expect(server.sent('addCartItem').map(({ num }) => num)).toEqual(added)
  expect(server.sent('cartItemDel')).toEqual([])
})

const cartWith = (num: number) => ({ list: [{ items: [{ item_id: 'pen', store_id: '1', num }] }] })

// The line always orders 2 pieces. Only whether the cart has its key decides, not whether it holds
// 1 or 3; no answer counts as a no; and without a key the cart isn't read at all.
test.each<[string, Answers['getCartItemList'], string, number]>([
  ['that were ordered elsewhere', { list: [] }, 'pen-1', 0],
  ['of which the cart holds fewer pieces, as the last "+" was lost', cartWith(1), 'pen-1', 1],
  ['of which the cart holds more by now', cartWith(3), 'pen-1', 1],
  ['about which the cart gives no answer', offline, 'pen-1', 0],
  ['that never were in the cart', { list: [] }, '', 1],
])('goods %s are ordered only if that is no second time', async (_, getCartItemList, _id, times) => {
  const { server, order } = await loadedOrder([line('pen', 2, { _id })], { getCartItemList } as Answers)
  await order.onConfirmBuy()
  expect(server.sent('shopBuyItems')).toHaveLength(times)
})

test("the empty cart of the visitor who stands in for the buyer isn't taken for hers", async () => {
  const { server, order } = await loadedOrder([line('pen')], { getCartItemList: { list: [] } })
  actAs(USER_AUTH.VISTOR, 'visitor')
  // Goes past onConfirmBuy, which would stop at the login, so that the look into the cart is
  // reached with a visitor's session.
  await order.handleBuyProduct(ePayway.wechat)
  expect(server.sent('shopBuyItems')).toHaveLength(1)
})

// The cart still holds 1 piece while the order has 3. The key is there, and that is enough.
test('pieces that were added here and have not reached the cart are ordered too', async () => {
  const { server, order, firstLine } = await loadedOrder([line('pen')], { addCartItem: offline })
  await order.changeCount(firstLine, 3)
  await order.onConfirmBuy()
  expect(server.sent('shopBuyItems')).toHaveLength(1)
})

// In the first case the cart still holds 1, which a reading shows to be the wanted count, so
// nothing more is sent. A blind -1 would empty it, and the order would look as if placed
// elsewhere. In the second the reading finds 2, and -1 leaves 1.
test.each([
  ['"+" that never reached the cart', [1, 2, 1], false],
  ['"−" that reached it, though its reply was lost', [3, 2, 1], true],
])('after a %s the next "−" leaves the last piece there, and the order goes out', async (_, counts, arrives) => {
  let [held = 0, ...changes] = counts
  let isLost = true
  const { server, order, firstLine } = await loadedOrder([line('pen', held)], {
    getCartItemList: () => ({ list: [{ items: held > 0 ? [{ item_id: 'pen', store_id: '1', num: held }] : [] }] }),
    // The first change alone loses its reply; whether its pieces arrive depends on the case.
    addCartItem({ num }) {
      if (arrives || !isLost) held += num
      if (!isLost) return { total: 1 }
      isLost = false
      return offline()
    },
  })
  await Promise.all(changes.map((count) => order.changeCount(firstLine, count)))
  await order.onConfirmBuy()
  expect(server.sent('shopBuyItems')).toHaveLength(1)
  expect(held).toBe(1)
})

test.each([
  ['from the cart takes its lines out of it', 'pen-1', [{ list: [{ item_id: 'pen', store_id: '1' }] }]],
  ['of a direct purchase leaves the cart as it is', '', []],
])('a lost order that its buyer finds in her list: one %s', async (_, _id, deletions) => {
  const { server, order } = await loadedOrder([line('pen', 1, { _id })], { shopBuyItems: offline })
  await order.onConfirmBuy()
  const items = [{ item_id: 'pen', store_id: '1', num: 1 }]
  // The list is shown twice, but the lines may be taken out of the cart only once.
  for (const _ of ['first', 'next']) noteShownOrders([{ order_id: 'lost', create_time: unixNow(), items }])
  await order.changeCount(order.record.value!.blocks[0]!.lines[0]!, 2) // goes out after all that came before
  expect(server.sent('cartItemDel')).toEqual(deletions)
})

test('an order that waits for its payment leaves alone what its buyer puts into the cart afterwards', async () => {
  const { server, order } = await loadedOrder([line('pen')], {
    shopBuyItems: { order_id_list: ['unpaid'], is_pay: 1 },
    shopOrder3rdPay: refusal(1),
  })
  await order.handleBuyProduct(ePayway.wechat)
  await expect.poll(() => order.purchase.isPaying).toBe(false)
  // The lines leave the cart when the order is made, although its payment was refused.
  expect(server.sent('cartItemDel')).toHaveLength(1)
  const items = [{ item_id: 'pen', store_id: '1', num: 1 }]
  // Finding the same order in the list must not delete again: the pen may be in the cart anew.
  noteShownOrders([{ order_id: 'unpaid', create_time: unixNow(), items }])
  await order.changeCount(order.record.value!.blocks[0]!.lines[0]!, 2) // goes out after all that came before
  expect(server.sent('cartItemDel')).toHaveLength(1)
})

test('a count change takes the new price, and ends without a network too', async () => {
  const { server, order, firstLine } = await loadedOrder([line('pen')])
  server.answer({ getShopItemDetailList: { list: [goods('pen', { price: 1500 })] } })
  await order.changeCount(firstLine, 2)
  // Both pieces take the new price: 2 × 1500.
  expect(order.price.value?.goods).toBe(3000)

  server.answer({ getShopItemDetailList: offline, addCartItem: offline })
  order.isInputting.value = true
  await order.changeCount(firstLine, 3)
  // The last known price goes on to count, 3 × 1500, and neither the typing flag nor the loading
  // overlay is left behind.
  expect([order.price.value?.goods, order.isWaiting.value, currentLoading.value]).toEqual([4500, false, undefined])
})

test('the address follows the choice of the buyer alone, also over a new load', async () => {
  const { order } = await loadedOrder([line('pen')])
  // Stored without the event, as another screen does when it puts the default address there. The
  // restart keeps the address that it already has.
  commitTemporaryConfig('currSelectAddress', { ...order.contact.address!, address_id: 'office' })
  await order.record.restart()
  expect(order.contact.address?.address_id).toBe('home')
  sendEvent(eEventType.UPDATE_CUR_SELECTION_ADDRESS)
  expect(order.contact.address?.address_id).toBe('office')
})

test.each<[string, Answers, Query]>([
  ['the purse', { getMyCoupons: offline }, {}],
  ['the coupon of a share', { shopItemDetail: refusal(1) }, { goodId: 'pen', share_coupon_id: 'friend' }],
])('nobody pays more because %s failed to load', async (_, answers, query) => {
  const coupons = { list: [testCoupon('C', 15)], balance: 100 }
  // The failing answers come last and win; the query of the second case makes the order ask for
  // the coupon of the share too.
  const { server, order } = openOrder([line('pen')], { getMyCoupons: coupons, ...answers }, query)
  await expect.poll(() => order.record.state).toBe('failed')
  server.answer({ getMyCoupons: coupons, shopItemDetail: { dis_coupon: { id: 'C' } } })
  await order.record.refresh()
  // 2000 less the coupon of 1500 and the balance of 100. A price shown without either would have
  // been higher, so the record has to fail instead.
  expect(order.price.value?.toPay).toBe(400)
})

test('where others have taken the coupon of a share, the buyer pays with her own', async () => {
  const answers = {
    getMyCoupons: { list: [testCoupon('C', 15)], balance: 100 },
    shopItemDetail: { dis_coupon: { id: 'friend', is_get: 0 as const } },
  }
  const { order } = openOrder([line('pen')], answers, { goodId: 'pen', share_coupon_id: 'friend' })
  // The shared coupon can't be had, but that is no failure: her own takes off 1500 and the balance
  // 100.
  await expect.poll(() => order.price.value?.toPay).toBe(400)
})

test('an address that failed to load is no missing one, and can be tried again', async () => {
  const { server, order } = await loadedOrder([line('pen')], { shopAddressList: offline })
  await order.onConfirmBuy()
  expect(toastText()).toBe('收货地址加载失败，请重试')
  // The failure left the address undefined, not null, which is why the message speaks of loading
  // and not of a missing address.
  server.answer({ shopAddressList: { list: [HOME] } })
  await order.contact.retryAddress()
  expect(order.contact.address?.address_id).toBe('home')
})

test("a distributor sees the server's commission until the totals change, and the preview orders nothing", async () => {
  const { server, order, firstLine } = await loadedOrder([line('book')], {
    checkIsDistrobitor: { is_dis: 1 },
    cmdShopbuyItemEarning: { total_earning: 180 },
  })
  await expect.poll(() => order.earning.value).toBe(180)
  server.answer({ cmdShopbuyItemEarning: refusal(1) })
  await order.changeCount(firstLine, 2)
  // The refused preview brings back the figure of the SKU, 2 × 150, in place of the 180 told for
  // one piece.
  expect(order.earning.value).toBe(300)
  expect(server.sent('shopBuyItems')).toEqual([])
})

test('a lost session leaves the order as it is', async () => {
  const { server, order } = await loadedOrder([line('pen', 2), line('maths')])
  order.contact.inputPhone = '13912345678'
  actAs(USER_AUTH.VISTOR, 'visitor')
  server.answer({ getMyCoupons: refusal(errorCode.ERR_MSG_USER_AUTH_LEVEL_LOW) })
  await order.record.restart()
  // Three pieces at 2000 are still shown, although the new load was refused.
  expect(order.price.value?.goods).toBe(6000)
  expect(order.contact).toMatchObject({ inputPhone: '13912345678', address: { address_id: 'home' } })
})

test('the return from WeChat sends the kept order once, and takes its goods out of the cart', async () => {
  const item = { item_id: 'pen', store_id: '1' }
  const entry = { supplier_id: '12', total_money: 2000, pay_money: 2000, gold: 0, coupon_list: [] }
  const items = [{ ...item, num: 1, speical: { course_mobile: '' } }]
  writeStorage('wxH5PayInfo', { state: 's', request: { order_list: [{ ...entry, items }], address_id: 'home' } })
  const query = { code: 'c', state: 's' }

  // The stored line is ink while the kept request orders a pen. With a code in the query the
  // request alone tells what leaves the cart.
  const { server } = await loadedOrder([line('ink')], {}, query)
  await expect.poll(() => server.sent('cartItemDel')).toEqual([{ list: [item] }])
  expect(server.sent('shopBuyItems')).toHaveLength(1)

  // Same storage and same query as before, like a reload of the page, but a new server that has
  // counted nothing yet.
  const reloaded = await loadedOrder([line('ink')], {}, query)
  expect(reloaded.server.sent('shopBuyItems')).toEqual([])
})
