/*
 * Checks the two ways a picked line leaves the picker: bought at once, or put into the cart. Both
 * pass lines on through the temporary configuration, where cartSettlementList holds an immediate
 * purchase and orderToFillUp an order still being confirmed. Each test starts with one earlier
 * line in the latter, to show whether it was touched.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { errorCode } from '@/core/server/errorCode'
import { commitTemporaryConfig, getTemporaryConfig } from '@/core/session/temporaryConfig'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { openedPages } from '@/testing/opened'
import { testGoods, testShareCoupon } from '@/testing/testGoods'
import { actAs, toastText } from '@/testing/user'
import { readVisit } from '../visit'
import { addCartItem, buyProduct } from './handOver'

// Vitest hoists this above the imports, so handOver gets the mocked pages module.
vi.mock('@/kit/pages')

const line = { id: 'g1', type: 0, store_id: '1', supplier_id: 's1', count: 2, phone: '' }
/**
 * Its _id has the form of a cart key, item and SKU joined by a hyphen, which is what merging
 * compares.
 */
const earlier = { _id: 'g1-1', id: 'g1', type: 0, store_id: '1', supplier_id: 's1', count: 1 }
const toFillUp = () => getTemporaryConfig('orderToFillUp')

beforeEach(() => {
  actAs()
  commitTemporaryConfig('orderToFillUp', [earlier])
})

// Empty and zero keys are left out of the query, hence the bare path in the first case. A used or
// absent coupon drops share_coupon_id, but goodId stays because it depends only on the visit's
// coupon id.
test.each([
  [{}, {}, ''],
  [{ coupon_id: 'k1' }, { dis_coupon: testShareCoupon }, '?share_coupon_id=k1&goodId=g1&onlyBuy=1&onlyCoupon=1'],
  [{ coupon_id: 'k1' }, { dis_coupon: { ...testShareCoupon, is_used: 1 as const } }, '?goodId=g1&onlyBuy=1'],
  [{ coupon_id: 'k1' }, {}, '?goodId=g1&onlyBuy=1'],
  [
    { share_uid: 'u1', creator_uid: 'u2', page_id: 't7', share_id: 'h1' },
    { cashback: 3 },
    '?share_uid=u1&creator_uid=u2&page_id=t7&page_type=1&cashback=3&share_id=h1&onlyBuy=1&onlyCoupon=1',
  ],
])('bought at once from %j, the line is the whole order, and another one stays', (query, goods, handedOn) => {
  buyProduct(line, testGoods(goods), readVisit(query))
  expect(getTemporaryConfig('cartSettlementList')).toEqual([{ _id: '', ...line }])
  expect(toFillUp()).toEqual([earlier])
  expect(openedPages().at(-1)).toBe(`/mall-sub-pack/mall-product-multiple-order${handedOn}`)
})

test('from an add-on list, what the cart takes joins the order', async () => {
  const server = fakeServer({ addCartItem: { total: 3 } })
  const visit = readVisit({ isFromTogether: '1' })
  await addCartItem(line, visit)
  await addCartItem({ ...line, store_id: '2', supplier_id: 's2' }, visit)
  server.answer({ addCartItem: refusal(errorCode.ERR_CART_ITEM_COUNT_LIMIT) })
  // A refusal gives no cart key, so addCartItem stops before its success toast and before touching
  // the order.
  expect(await addCartItem(line, visit)).toBe(false)
  expect(toastText()).toBe('该商品已达到购买上限')
  server.answer({ addCartItem: refusal(2) })
  await addCartItem(line, visit)
  expect(toastText()).toBe('操作失败，请重试')
  // The first line merges to 1 + 2 = 3, and neither refused attempt adds its 2. The SKU '2' has a
  // new key, so it is appended with its own count and supplier.
  expect(toFillUp()).toEqual([
    { ...earlier, count: 3 },
    { ...earlier, _id: 'g1-2', store_id: '2', supplier_id: 's2', count: 2 },
  ])
})

test('otherwise what goes into the cart joins no order', async () => {
  fakeServer({ addCartItem: { total: 3 } })
  await addCartItem(line, readVisit({}))
  expect(toFillUp()).toEqual([earlier])
})
