/*
 * Checks the add-on search and the category tree of a supplier through the commands themselves.
 * The search is followed page by page to its end, so a filter or an order that got lost after the
 * first page would show up as extra or misplaced goods.
 */
import { expect, test } from 'vitest'
import type { DataOf } from '../../src/core/server/contract.ts'
import { PARENT, send, signIn } from '../frame/testClient.ts'

/**
 * A negative category means no filter. Two goods a page make even three results need a second
 * request.
 */
const FIRST = {
  supplier_id: '12',
  sort: 0,
  is_desc: 0,
  item_name: '',
  big_cat: -1,
  sub_cat: -1,
  anchor: '',
  page_size: 2,
}

/** Follows the anchors to the empty page, and sends the search with the first page only. */
async function allPages(search: Partial<DataOf<'getShopItemTogetherList'>>) {
  const token = await signIn(PARENT)
  const found = []
  let { body } = await send('getShopItemTogetherList', { ...FIRST, ...search }, token)
  while (body.list.length) {
    found.push(...body.list)
    // FIRST puts the search fields back to their defaults, so what still narrows these pages can
    // come from the anchor alone.
    body = (await send('getShopItemTogetherList', { ...FIRST, anchor: body.anchor }, token)).body
  }
  return found
}

test('the anchor remembers the search text, the category and the order', async () => {
  expect((await allPages({ item_name: '安全 剪刀' })).map(({ id }) => id)).toEqual(['2018'])
  expect((await allPages({ big_cat: 13 })).map(({ id }) => id)).toEqual(['2016', '2024', '3011'])
  const prices = (await allPages({ sort: 3, is_desc: 1 })).map(({ price }) => price)
  expect(prices).toHaveLength(12)
  // The copy is needed because sort works in place and would otherwise change the list it is
  // compared with.
  expect(prices).toEqual([...prices].sort((one, other) => other - one))
})

test("a supplier's categories are those of its goods", async () => {
  const { body } = await send('shopSupplierCategory', { supplier_id: '9' }, await signIn(PARENT))
  expect(body.list?.map(({ name, children }) => [name, children?.map((child) => child.name)])).toEqual([
    ['图书绘本', ['科普百科', '儿童文学', '国学历史']],
  ])
})
