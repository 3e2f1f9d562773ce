/*
 * Runs useCart against a fake server whose map of cart keys to counts is the truth, so that a test
 * can compare what the page shows with what the server holds. openCart builds that server, loads
 * the list once and returns the page's members with shortcuts to the first supplier and its first
 * line. The tests then swap single answers for refusals, lost connections or slow lists, and look
 * at the requests sent, the toasts and the pieces left.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { errorCode } from '@/core/client/requests'
import { getTemporaryConfig } from '@/core/session/temporaryConfig'
import { ask } from '@/kit/overlays'
import { currentLoading } from '@/kit/overlays/notices'
import { push } from '@/kit/pages'
import { fakeServer, offline, pending, refusal } from '@/testing/fakeServer'
import { testStore } from '@/testing/testGoods'
import { actAs, toastText } from '@/testing/user'
import { postageOffer } from './lines'
import { useCart } from './useCart'

vi.mock('@/kit/pages')
// Only the question is replaced. The rest of the module stays real, so that toasts and the loading
// notice can be checked.
vi.mock('@/kit/overlays', async (original) => ({ ...(await original()), ask: vi.fn() }))

beforeEach(() => {
  actAs()
  // The mock is shared by the tests, and the one about settling counts its calls exactly.
  vi.mocked(push).mockClear()
})

/**
 * The most pieces that the fake server lets one line hold: 7 and 2 more are fine, 7 and 4 more are
 * refused.
 */
const MOST = 10
const GOODS = { price: 1990, item_status: 1, item_type: 0, dis_income: 150, store: testStore({ 1: {}, 2: {} }) }

/** A loaded cart of one supplier, over a server that keeps the pieces by cart key. */
async function openCart(pieces: Record<string, number>, supplier = {}) {
  const held = new Map(Object.entries(pieces))
  // Reads the ids by position, 'a-1' being item a and store 1, so both ids must be a single
  // character.
  const items = () => [...held].map(([key, num]) => ({ ...GOODS, item_id: key[0], store_id: key[2], num }))
  const list = () => ({ list: [{ supplier_id: '12', ...supplier, items: items() }] })
  const server = fakeServer({
    getCartItemList: list,
    addCartItem({ item_id, store_id, num }) {
      // num is a difference, not a new count: 0 leaves a held line as it is, and a line that isn't
      // held yet starts from 0.
      const sum = (held.get(`${item_id}-${store_id}`) ?? 0) + num
      if (sum > MOST) return refusal(errorCode.ERR_CART_ITEM_COUNT_LIMIT)
      held.set(`${item_id}-${store_id}`, sum)
      return { total: held.size }
    },
    cartItemDel({ list }) {
      for (const { item_id, store_id } of list) held.delete(`${item_id}-${store_id}`)
      return {}
    },
  })
  const page = useCart()
  // This first load counts among the getCartItemList requests that the tests expect.
  await page.cart.refresh()
  const block = () => page.supplierGoodsList.value[0]!
  // A function rather than a value, because a reload can replace the lines and a kept reference
  // would go on showing the old one.
  const first = () => block().items[0]!
  const setFirst = (count: number) => page.changeCount(block(), first(), count)
  return { ...page, server, list, block, first, setFirst, held: () => Object.fromEntries(held) }
}

test('a count change sends the difference, and 0 for the other lines of the supplier', async () => {
  const { server, setFirst } = await openCart({ 'a-1': 2, 'b-1': 1, 'c-1': 4 })
  await setFirst(3)
  expect(server.sent('addCartItem').map(({ num }) => num)).toEqual([1, 0, 0])
  // changeCount asks for a reload per line, three here. With the first load that would make four
  // requests if they weren't joined.
  expect(server.sent('getCartItemList'), 'and one reload for them all').toHaveLength(2)
})

test('quick taps count once each, and a list that is older than the last tap is not shown', async () => {
  const { server, list, first, setFirst, held } = await openCart({ 'a-1': 2 })
  const slowList = pending<ReturnType<typeof list>>()
  // Holds back the list that the first tap asks for, so that the second tap falls between that
  // request and its answer.
  server.answer({ getCartItemList: slowList.answer })
  const firstTap = setFirst(3)
  await vi.waitFor(() => expect(server.sent('getCartItemList')).toHaveLength(2))

  const secondTap = setFirst(4)
  server.answer({ getCartItemList: list })
  // The second tap has asked for its own reload by now, so this answer comes too late to be shown.
  slowList.resolve(list())
  await firstTap
  // The count reads 4 here, so this tap asks for 5 and sends one more piece.
  await Promise.all([secondTap, setFirst(first().num + 1)])
  expect(server.sent('addCartItem').map(({ num }) => num)).toEqual([1, 1, 1])
  expect([first().num, held()]).toEqual([5, { 'a-1': 5 }])
})

// The refused case needs no answer of its own, since 11 pieces exceed MOST. sendCount has already
// raised the line by 9 when the failure arrives, and has to take those 9 off again.
test.each([
  ['refused', {}],
  ['without an answer', { addCartItem: offline, getCartItemList: offline }],
])('a count change that is %s leaves the old count and no loading', async (_, answers) => {
  const { server, first, setFirst } = await openCart({ 'a-1': 2 })
  server.answer(answers)
  await setFirst(MOST + 1)
  expect(first().num).toBe(2)
  expect(currentLoading.value).toBeUndefined()
})

// The cart holds 2 of a-1 and 7 of a-2. The same SKU only sends 3 - 2 = 1. A move of 2 pieces
// gives 7 + 2 = 9 and removes a-1. A move of 4 would give 11, so it is refused after a-1 was
// deleted, and a-1 has to be added back with its 2.
test.each([
  ['the same SKU gets the new count', '1', 3, { 'a-1': 3, 'a-2': 7 }, ''],
  ['another SKU adds up with its line', '2', 2, { 'a-2': 9 }, ''],
  ['a refused SKU leaves the old line', '2', 4, { 'a-1': 2, 'a-2': 7 }, '该商品已达到购买上限'],
])('in the spec picker %s', async (_, store_id, count, pieces, message) => {
  const { curProduct, changeSpec, first, held } = await openCart({ 'a-1': 2, 'a-2': 7 })
  curProduct.value = first()
  // Called twice as by a double tap, which oneAtATime has to turn into a single change.
  await Promise.all([changeSpec({ store_id, count }), changeSpec({ store_id, count })])
  expect([held(), toastText(), curProduct.value]).toEqual([pieces, message, undefined])
})

// Store 2 takes the path of moveToSku, which stops before the add when the delete fails. Store 1
// is the line's own SKU, so only a difference is sent and nothing is deleted.
test.each([
  ['the delete gets no answer', '2', { cartItemDel: offline }, '网络请求失败'],
  ['the delete is refused', '2', { cartItemDel: refusal(errorCode.ERR_NOT_FOUND_SUPPLIER) }, '操作失败'],
  ['the add gets no answer', '1', { addCartItem: offline }, '网络请求失败'],
])('when %s, a spec change leaves the cart as it was and says why', async (_, store_id, answers, message) => {
  const { server, curProduct, changeSpec, first, held } = await openCart({ 'a-1': 2 })
  server.answer(answers)
  curProduct.value = first()
  await changeSpec({ store_id, count: 3 })
  expect(held()).toEqual({ 'a-1': 2 })
  expect(toastText()).toContain(message)
})

test('a refused delete says so', async () => {
  const { server, onChangeAllSelect, deleteSelected } = await openCart({ 'a-1': 2 })
  server.answer({ cartItemDel: refusal(errorCode.ERR_NOT_FOUND_SUPPLIER) })
  onChangeAllSelect(true)
  vi.mocked(ask).mockResolvedValueOnce(true)
  await deleteSelected()
  expect(toastText()).toContain('操作失败')
})

test('deleting asks first, ends the editing, and leaves the line that stays unticked', async () => {
  const cart = await openCart({ 'a-1': 1, 'b-1': 1, 'c-1': 1 })
  const { server, block, tick, totals, isEditting, deleteSelected, held } = cart
  isEditting.value = true
  tick([block().items[0]!, block().items[2]!], true)
  // The buyer first says no, then yes. The check between the two calls shows that a no sends
  // nothing.
  vi.mocked(ask).mockResolvedValueOnce(false).mockResolvedValueOnce(true)
  await deleteSelected()
  expect(server.sent('cartItemDel')).toEqual([])

  await deleteSelected()
  expect([held(), totals.value.pieces, isEditting.value]).toEqual([{ 'b-1': 1 }, 0, false])
})

test('a ticked line keeps its tick with another spec, and its neighbour gets none', async () => {
  const { first, tick, curProduct, changeSpec, onSettlement } = await openCart({ 'a-1': 2, 'b-1': 1 })
  tick([first()], true)
  curProduct.value = first()
  await changeSpec({ store_id: '2', count: 3 })
  await onSettlement()
  // The tick is tied to the key, which changes from a-1 to a-2. changeSpec ticks the new key
  // before it reloads, because the reload drops keys without a line.
  expect(getTemporaryConfig('cartSettlementList')).toMatchObject([{ _id: 'a-2', count: 3 }])
})

test('a line that joins a ticked cart is not ticked, and "全选" says so', async () => {
  const { server, cart, block, onChangeAllSelect, isAllSelected, totals } = await openCart({ 'a-1': 2 })
  onChangeAllSelect(true)
  expect(isAllSelected.value).toBe(true)

  server.answer({ getCartItemList: { list: [{ items: [...block().items, { ...GOODS, item_id: 'b', num: 1 }] }] } })
  await cart.refresh()
  // One of two lines is ticked, and the totals leave out the new one: 2 × 1990 = 3980 and 2 × 150
  // = 300.
  expect([isAllSelected.value, totals.value]).toEqual([false, { pieces: 2, amount: 3980, commission: 300 }])
})

test('settling hands the ticked lines over once, and wants at least one', async () => {
  const { block, tick, onSettlement } = await openCart({ 'a-1': 2, 'b-2': 3 })
  await onSettlement()
  expect(toastText()).toBe('请选择商品后再结算')

  tick(block().items.slice(1), true)
  await Promise.all([onSettlement(), onSettlement()])
  expect(getTemporaryConfig('cartSettlementList')).toEqual([
    { _id: 'b-2', id: 'b', store_id: '2', count: 3, type: 0, supplier_id: '12' },
  ])
  expect(push).toHaveBeenCalledExactlyOnceWith('/mall-sub-pack/mall-product-multiple-order')
})

// At 1990 fen a piece, 4 pieces make 7960 and miss 9900, while 7 make exactly 13930, which has to
// count as reached. Postage that is already free wins over a count that falls short, and a rule of
// another type promises nothing, however many pieces there are.
test.each([
  [{ together_type: 2, together_value: 99 }, 4, '满99.00元享包邮', true],
  // In floating point, 100 × 139.3 is a little more than 13930.
  [{ together_type: 2, together_value: 139.3 }, 7, '已享包邮', false],
  [{ together_type: 1, together_value: 3 }, 2, '满3件享包邮', true],
  [{ together_type: 1, together_value: 3 }, 3, '已享包邮', false],
  [{ together_type: 1, together_value: 3, post_already_free: 1 }, 1, '已享包邮', false],
  [{ together_type: 7, together_value: 3 }, 9, '', false],
])('under the rule %j, %i pieces at 19.90 read "%s"', async (rule, pieces, text, canAddOn) => {
  const { block } = await openCart({ 'a-1': pieces }, rule)
  expect(postageOffer(block())).toEqual({ text, canAddOn })
})
