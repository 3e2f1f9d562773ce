/*
 * Runs the cart requests against a faked server and checks what callers get back. One answer is
 * followed through the split into buyable and invalid lines and the lookup of a single supplier;
 * the other cases tell a refusal from an answer that merely holds little.
 */
import { expect, it } from 'vitest'
import { errorCode } from '@/core/client/requests'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { testStore } from '@/testing/testGoods'
import { sendAddCartItem, sendGetCartList, sendGetSupplierCartList } from './cart'

const line = (item_id: string, item_status: number) => ({
  item_id,
  item_status,
  store_id: '1_2',
  store: testStore({ '1_2': {} }),
})

it('sets the lines that cannot be bought apart, and drops a supplier that has no others', async () => {
  // Only status 1 is buyable. Invalid lines come reversed within their supplier, so the result
  // runs c, a, then d.
  const list = [
    { supplier_id: '9', supplier_name: '童书', items: [line('a', 0), line('b', 1), line('c', 2)] },
    { supplier_id: '7', items: [line('d', 0)] },
  ]
  fakeServer({ getCartItemList: { list } })
  expect(await sendGetCartList()).toMatchObject({
    suppliers: [{ items: [{ item_id: 'b', supplier_name: '童书', desc: '红;XL;', invalid: false }] }],
    invalid: [{ item_id: 'c' }, { item_id: 'a' }, { item_id: 'd', supplier_id: '7' }],
  })
  // The number 9 finds supplier '9' because ids are compared as texts.
  expect(await sendGetSupplierCartList(9)).toMatchObject([{ item_id: 'b' }])
  expect(await sendGetSupplierCartList(7)).toEqual([])
})

it.each([
  [{}, { suppliers: [], invalid: [] }],
  [refusal(1), undefined],
])('tells an empty cart from one that did not load', async (getCartItemList, cart) => {
  fakeServer({ getCartItemList })
  expect(await sendGetCartList()).toEqual(cart)
})

// A total of 0 still gives the key; only a missing total withholds it.
it.each([
  [{ total: 0 }, 'a-1_2'],
  [{}, undefined],
  [refusal(errorCode.ERR_CART_ITEM_COUNT_LIMIT), undefined],
])('gives the cart key only for a change that was accepted: %j', async (addCartItem, key) => {
  fakeServer({ addCartItem })
  expect(await sendAddCartItem('a', '1_2', -1)).toBe(key)
})
