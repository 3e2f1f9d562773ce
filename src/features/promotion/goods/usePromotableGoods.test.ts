/*
 * Runs the goods list on a test page against fixed answers and looks at the last query sent.
 * `openList` waits for the first page, so each case starts from a loaded list and can tell a list
 * that is emptied at once from one that keeps its items while loading.
 */
import { expect, test, vi } from 'vitest'
import { fakeServer, offline } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import { goodsSortList, goodsTypeList } from './filter'
import { usePromotableGoods } from './usePromotableGoods'

/**
 * The second category is the hidden one, and the subjects fail to load.
 */
const answers = {
  cmdShopGetParamUser: { list: { price_max: 500, distribute_profit_max: 50 } },
  cmdMarketPromotionItemQuery: { list: [{ id: 'g1' }], anchor: '1', prompt_ts: 7 },
  shopCateogryQuery: {
    categories: [
      { id: 11, name: '图书' },
      { id: 1587707607, name: '课程' },
    ],
  },
  getSubjectClassList: offline,
}

async function openList() {
  actAs()
  const server = fakeServer(answers)
  const list = useOnPage(usePromotableGoods)
  const settled = () => vi.waitFor(() => expect(list.goods.state).toBe('more'))
  await settled()
  return { ...list, settled, lastQuery: () => server.sent('cmdMarketPromotionItemQuery').at(-1) }
}

test('another type begins with all its categories and the first sort, and keeps the ranges on every page', async () => {
  const { filterBy, goods, categories, settled, lastQuery } = await openList()
  expect(lastQuery()).toMatchObject({ type: 0, big_cate: '', sort: 1, price_end: 500, earning_end: 50 })

  filterBy({ sort: goodsSortList[3], category: { id: '9', name: '' }, ranges: { price: [10, 20], income: [1, 2] } })
  // A change of sort, category or ranges keeps the old items until the new ones arrive; a change
  // of type clears them at once.
  expect(goods.items).toHaveLength(1)
  filterBy({ type: goodsTypeList[2] })
  expect(goods.items).toEqual([])
  await settled()
  await goods.more()
  // The sort and category chosen before are gone, but the ranges survive, also on the second page.
  expect(lastQuery()).toMatchObject({ type: 2, big_cate: '', sort: 1, price_start: 10, earning_end: 2, anchor: '1' })
  expect(categories.value).toEqual([{ id: '11', name: '图书' }])
})

test('subjects that cannot be loaded hold no list up', async () => {
  const { filterBy, categories, settled, lastQuery } = await openList()
  filterBy({ type: goodsTypeList[1] })
  await settled()
  await vi.waitFor(() => expect(categories.state).toBe('failed'))
  expect(lastQuery()).toMatchObject({ type: 1 })
})
