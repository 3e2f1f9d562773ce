/*
 * Checks the rules for ranking, grouping and picking coupons. Sorting feeds the groups, and the
 * groups feed the best choice for an order, which compares `cost` in fen. The best coupon for one
 * goods goes its own way: it asks the server for the user's coupons and compares `value`.
 */
import { describe, expect, test } from 'vitest'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { getCouponTypeList, getGoodsMaxCoupon, getMaxCouponList, sortCouponList } from './coupons'
import type { CouponDetail } from './records'

/**
 * Whole seconds, the unit of `begin_time`.
 */
const now = Math.floor(Date.now() / 1000)

/** A coupon for any goods that the order reaches. */
const coupon = (id: number, changes: Partial<CouponDetail> = {}): CouponDetail => ({
  id,
  name: '',
  value: 5,
  use_limit: 0,
  status: 0,
  is_valid: 1,
  time_limit: 1,
  begin_time: 0,
  end_time: 0,
  item_limit: 0,
  is_arrival_price: true,
  cost: '5.00',
  ...changes,
})
const forGoods = (id: number, goods: number | string, cost = '5.00') =>
  coupon(id, { item_limit: 1, item_scope: goods, cost, goods_name: `goods ${goods}` })

const idsOf = (coupons: CouponDetail[]) => coupons.map(({ id }) => id)

test('usable coupons come first, then the larger ones', () => {
  const coupons = [
    coupon(11),
    coupon(2),
    coupon(3, { value: 50, status: 2 }),
    coupon(4, { value: 8 }),
    coupon(5, { value: 9, is_arrival_price: false }),
    coupon(6, { value: 20, time_limit: 0, begin_time: now + 90000 }),
  ]
  // Coupons 2 and 11 tie at 5 and are ordered by id as numbers, which as text would put 11 first.
  // The last three are used up, not yet begun or not reached, and follow by value: 50, 20, 9.
  expect(idsOf(sortCouponList(coupons))).toEqual([4, 2, 11, 3, 6, 5])
  // The caller's array keeps its order, since a copy is sorted.
  expect(coupons[0]?.id).toBe(11)
})

test('groups hold every coupon once, the goods in rising order', () => {
  const coupons = [
    forGoods(1, 70),
    forGoods(2, 8),
    forGoods(3, 70),
    coupon(4, { item_limit: 2, item_scope: 's1' }),
    coupon(5, { item_limit: 3 }),
  ]
  // The extra coupon repeats the id 5. The later object wins, so the one in `coupons` never gets a
  // `goods_id`, which is the undefined below.
  const groups = getCouponTypeList([...coupons, coupon(5, { item_limit: 3 })])
  expect(groups.map(({ id, name, list }) => [id, name, idsOf(list)])).toEqual([
    ['0', '', [5]],
    ['1', '', [4]],
    ['8', 'goods 8', [2]],
    ['70', 'goods 70', [1, 3]],
  ])
  // Grouping writes the key into the coupons passed in, not into copies.
  expect(coupons.map(({ goods_id }) => goods_id)).toEqual([70, 8, 70, 1, undefined])
  expect(getCouponTypeList([])).toEqual([])
})

describe('the best choice for an order', () => {
  // Only one of the three kinds can win. Two goods at 600 fen each make 1200 against 1000 for the
  // common coupon; at 500 each it is a draw, which goes to the common one because it is compared
  // first. Where nothing counts, every kind saves 0 and the choice is empty.
  test.each([
    [
      'coupons of two goods beat a common one',
      [coupon(1, { cost: '10.00' }), forGoods(2, 7, '6.00'), forGoods(3, 8, '6.00')],
      1200,
      [2, 3],
    ],
    ['a common one wins a draw', [coupon(1, { cost: '10.00' }), forGoods(2, 7), forGoods(3, 8)], 1000, [1]],
    ['one goods takes one coupon', [forGoods(1, 7, '4.00'), forGoods(2, 7, '6.00')], 600, [2]],
    [
      'a used or unreached one does not count',
      [coupon(1, { status: 1 }), coupon(2, { is_arrival_price: false })],
      0,
      [],
    ],
    ['nor does one for next week', [coupon(1, { time_limit: 0, begin_time: now + 600000 })], 0, []],
  ])('%s', (_, coupons, fen, ids) => {
    const { maxValue, maxCouponList } = getMaxCouponList(coupons)
    expect([maxValue, idsOf(maxCouponList)]).toEqual([fen, ids])
  })
})

describe('the best coupon for one goods', () => {
  const coupons = [
    coupon(1, { value: 3 }),
    coupon(2, { value: 30, use_limit: 100 }),
    coupon(3, { value: 6, item_limit: 2, item_scope: 77 }),
    coupon(4, { value: 40, item_limit: 2, item_scope: 78 }),
    coupon(5, { value: 9, item_limit: 1, item_scope: 'g1', use_limit: 20 }),
    coupon(6, { value: 50, item_limit: 1, item_scope: 'g2' }),
  ]

  // Goods g1 belongs to supplier 77. Without a price `use_limit` is ignored and the 30 wins; at 20
  // that one needs 100, while coupon 5 just reaches its limit. A price of 0 is a real price,
  // leaving 3 and 6. For a supplier alone, common and goods coupons are left out, so 79 finds
  // none.
  test.each<[string, Parameters<typeof getGoodsMaxCoupon>, number | undefined]>([
    ['without a price', ['g1'], 2],
    ['at a price', ['g1', 20], 5],
    ['at the price 0', ['g1', 0], 3],
    ['of a supplier', ['', undefined, true, '78'], 4],
    ['of another supplier', ['', undefined, true, '79'], undefined],
  ])('%s', async (_, args, id) => {
    fakeServer({
      getMyCoupons: { list: coupons },
      getShopItemDetailList: { list: [{ store_list: [{ supplier_id: '77' }] }] },
    })
    expect((await getGoodsMaxCoupon(...args))?.id).toBe(id)
  })

  // Without a supplier the search stops early, so even the common coupons aren't offered.
  test('there is none when the goods has gone', async () => {
    fakeServer({ getMyCoupons: { list: coupons }, getShopItemDetailList: refusal(1) })
    expect(await getGoodsMaxCoupon('g1')).toBeUndefined()
  })
})
