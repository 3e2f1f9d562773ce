/*
 * Runs useCartStanding against a fake server, from the figures in the page's query through an add
 * to the line about free postage. The query's threshold is in yuan or pieces and its amount in
 * fen, while the reply's `short_value` is divided by 100 under either rule.
 */
import { expect, it } from 'vitest'
import { errorCode } from '@/core/client/requests'
import { fakeServer, offline, rawReply, refusal } from '@/testing/fakeServer'
import { toastText } from '@/testing/user'
import { useCartStanding } from './useCartStanding'

const LINE = { item_id: '3001', store_id: '1', count: 2 }

const open = (supplier_type = '2', supplier_value = '99', supplier_obj_price = '5000') =>
  useCartStanding({ supplier_type, supplier_value, supplier_obj_price, supplier_obj_num: '1' })

// One piece is in the cart throughout, so a threshold of 3 lacks 2. By amount, 9900 - 5000 fen
// gives 49.00; nothing missing (7990 - 7990) and less than nothing (9900 - 12000) both count as
// reached.
it.each([
  ['2', '99', '5000', '再购买49.00元免运费'],
  ['2', '79.9', '7990', '已免运费'],
  ['2', '99', '12000', '已免运费'],
  ['1', '3', '5000', '再购买2件免运费'],
  ['0', '0', '5000', ''],
])('starts under rule %s from %s with %s fen', (type, threshold, amount, shortfall) => {
  expect(open(type, threshold, amount).standing.value).toEqual({ amount: Number(amount), pieces: 1, shortfall })
})

it.each([
  [2, 1250, '再购买12.5元免运费'],
  [1, 100, '再购买1件免运费'],
  [2, 0, '已免运费'],
  [0, 0, ''],
])(
  'follows an add under rule %i that leaves %i, and sends a double tap once',
  async (together_type, short_value, shortfall) => {
    const addCartItem = { total: 1, supplier_item_price: 8650, supplier_item_num: 3, together_type, short_value }
    const { sent } = fakeServer({ addCartItem })
    const { standing, addToCart } = open()
    // Both calls start before an answer is there, so the second must be dropped rather than
    // queued.
    await Promise.all([addToCart(LINE), addToCart(LINE)])
    expect(sent('addCartItem')).toEqual([{ item_id: '3001', store_id: '1', num: 2 }])
    expect([standing.value, toastText()]).toEqual([{ amount: 8650, pieces: 3, shortfall }, '添加成功'])
  },
)

// The first two give no `change` but count as answered; without an answer changeCart fails, and
// the caller gets undefined instead of true.
it.each([
  ['a refusal', refusal(errorCode.ERR_NOT_FOUND_SUPPLIER), true, '该商品已达到购买上限'],
  ['a reply without a total', rawReply({ retcode: 0, body: {} }), true, '该商品已达到购买上限'],
  ['no answer', offline, undefined, '网络请求失败'],
])('keeps its figures after %s', async (_, addCartItem, isAnswered, message) => {
  fakeServer({ addCartItem })
  const { standing, addToCart } = open()
  expect(await addToCart(LINE)).toBe(isAnswered)
  expect(toastText()).toContain(message)
  expect(standing.value.amount).toBe(5000)
})
