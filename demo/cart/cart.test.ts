/*
 * Checks the cart through its commands: adding and removing by difference, the distance to free
 * postage, refusals, and what a distributor sees. Each test starts from an emptied store and works
 * through buyer, which signs somebody in and binds the requests to that token.
 */
import { beforeEach, expect, test } from 'vitest'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { forgetEverything } from '../frame/store.ts'
import { PARENT, send, signIn } from '../frame/testClient.ts'

beforeEach(forgetEverything)

/** By default somebody whose cart is empty */
async function buyer(phone = '13800000002') {
  const token = await signIn(phone)
  const blocks = async () => (await send('getCartItemList', {}, token)).body.list ?? []
  return {
    token,
    blocks,
    items: async () => (await blocks()).flatMap(({ items }) => items),
    add: (item_id: string, num: number, store_id = '1') => send('addCartItem', { item_id, store_id, num }, token),
  }
}

test('a count is a difference: 0 creates no line, and taking all pieces out is accepted with a total of 0', async () => {
  const { add, items, blocks } = await buyer()
  // A difference of 0 for goods that are not in the cart must leave no line behind. After that 2 +
  // 3 + 0 pieces make the 5 that are expected.
  await add('3002', 0)
  await add('3001', 2)
  await add('3001', 3)
  await add('3001', 0)
  expect(await items()).toMatchObject([{ item_id: '3001', num: 5, price: 3990 }])

  expect((await add('3001', -5)).body).toMatchObject({ total: 0, supplier_item_num: 0 })
  expect(await blocks()).toEqual([])
})

// Amounts are in fen: two pieces at 3990 make 7980, which is 1920 short of 9900. Under a rule by
// pieces a missing piece counts as 100, so 1 of 3 pieces is 200 short.
test.each([
  ['short of 99 yuan', '3001', 2, { supplier_item_price: 7980, short_value: 1920, supplier_is_free_post: 0 }],
  ['above 99 yuan', '3001', 3, { together_type: 2, short_value: 0, supplier_is_free_post: 1 }],
  ['short of 3 pieces', '3002', 1, { together_type: 1, short_value: 200, supplier_is_free_post: 0 }],
  ['at just 3 pieces', '3002', 3, { supplier_item_num: 3, short_value: 0, supplier_is_free_post: 1 }],
  ['without a rule', '3004', 9, { together_type: 0, short_value: 0, supplier_is_free_post: 0 }],
])('free postage %s', async (_, goods, pieces, standing) => {
  const { add, blocks } = await buyer()
  // Goods of another supplier go in first. They must not count towards the standing, and they push
  // the block under test to index 1.
  await add('1002', 4)
  expect((await add(goods, pieces)).body).toMatchObject(standing)
  expect((await blocks())[1]?.post_already_free).toBe(standing.supplier_is_free_post)
})

test.each([
  ['a second piece of a course', '3010', 1, '1', errorCode.ERR_CART_ITEM_COUNT_LIMIT],
  ['more than 10000 pieces', '3001', 10_001, '1', errorCode.ERR_CART_ITEM_COUNT_LIMIT],
  ['half a piece', '3001', 0.5, '1', errorCode.ERR_MSG_PARAM],
  ['an SKU without a supplier', '3011', 1, '2_3', errorCode.ERR_ITEM_NOT_EXIST],
  ['a goods that is off the shelf', '1006', 1, '1', errorCode.ERR_ITEM_BEEN_REMOVE],
])('refuses %s', async (_, goods, pieces, storeId, retcode) => {
  const { add, items } = await buyer()
  // The course is held already, so adding one more asks for 2 pieces where the limit is 1. It is
  // also the line that has to survive each refusal unchanged.
  await add('3010', 1)
  expect(await add(goods, pieces, storeId)).toEqual({ retcode, body: {} })
  expect(await items()).toMatchObject([{ item_id: '3010', num: 1, limitBuyCount: 1 }])
})

test('an invalid line counts nothing towards free postage, and can still be taken out', async () => {
  const { add, items } = await buyer(PARENT)
  const invalid = async () => (await items()).filter(({ item_status }) => item_status !== 1)
  expect(await invalid()).toMatchObject([{ item_id: '1006' }])
  // Adding 0 to a held line changes nothing and returns the supplier's current standing. The piece
  // held is not counted, so the full 9900 fen are still missing.
  expect((await add('1006', 0)).body).toMatchObject({ supplier_item_price: 0, short_value: 9900 })

  await add('1006', -1)
  expect(await invalid()).toEqual([])
})

// The parent's seeded cart holds the same goods and SKU as the line deleted here, so a deletion
// that reached beyond the buyer's own cart would be noticed.
test("deleting takes the named SKU from the buyer's own cart only", async () => {
  const [parent, other] = [await buyer(PARENT), await buyer()]
  const before = await parent.items()
  await other.add('3011', 1, '1_1')
  await other.add('3011', 1, '1_2')
  await send('cartItemDel', { list: [{ item_id: '3011', store_id: '1_2' }] }, other.token)

  expect(await other.items()).toMatchObject([{ store_id: '1_1' }])
  expect(await parent.items()).toEqual(before)
})

// Both put in the same goods, so the difference in dis_income comes from the buyer and not from
// the SKU.
test('only a distributor is told a commission', async () => {
  const [distributor, parent] = [await buyer('13800000003'), await buyer()]
  await distributor.add('3004', 1)
  await parent.add('3004', 1)
  expect(await distributor.items()).toMatchObject([{ dis_income: 800 }])
  expect(await parent.items()).toMatchObject([{ dis_income: 0 }])
})
