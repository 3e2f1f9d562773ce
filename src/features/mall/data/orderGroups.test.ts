/*
 * Checks how settlement lines are matched with fetched goods and split by the supplier of their
 * SKU. The faked answer set before each test holds goods a, with SKUs of supplier 10 and one
 * without a supplier, and goods b of supplier 9.
 */
import { beforeEach, expect, it } from 'vitest'
import { MISSING } from '@/core/use/useRecord'
import { fakeServer } from '@/testing/fakeServer'
import { testStore } from '@/testing/testGoods'
import { sendGetTypeOrderList } from './orderGroups'

const remarks = [{ name: '孩子年级', is_required: 1 as const }]
const line = (id: string, store_id: string, _id = `${id}-${store_id}`) => ({ _id, id, store_id, count: 2 })

beforeEach(() => {
  const list = [
    {
      id: 'a',
      remarks,
      store: testStore({ 1: { supplier_id: '' }, 2: { supplier_id: '10' }, 3: { supplier_id: '10' } }),
    },
    { id: 'b', store: testStore({ 1: { supplier_id: '9', supplier_name: '童书' } }) },
  ]
  fakeServer({ getShopItemDetailList: { list } })
})

// As texts '9' is above '10', so it comes first. Both groups carry the remarks of a, the first
// goods fetched, although b has none. Details keep the order of the lines: 3, then 2.
it('groups lines by supplier in falling text order, and keeps those without one single', async () => {
  const lines = [line('b', 'gone', ''), line('a', '3'), line('a', '1'), line('b', '1'), line('a', '2')]
  expect(await sendGetTypeOrderList(lines)).toMatchObject({
    groups: [
      { supplier_id: '9', remarks, details: [{ _id: 'b-1', count: 2, supplier_name: '童书' }] },
      { supplier_id: '10', remarks, details: [{ store_id: '3' }, { store_id: '2' }] },
    ],
    singles: [{ _id: 'a-1' }, { _id: '' }],
  })
})

it('gives no part of an order when one of its goods is gone', async () => {
  expect(await sendGetTypeOrderList([line('a', '2'), line('x', '1')])).toBe(MISSING)
})
