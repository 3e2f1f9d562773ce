/*
 * Runs the goods list inside a mounted page against a fake server, and checks the search it sends,
 * the subcategories it offers and how its items and anchor develop. Each test starts from
 * openList, which returns once the first page has arrived, and may then change the server's answer
 * before it restarts the list or asks for more.
 */
import { expect, it, vi } from 'vitest'
import { userInfo } from '@/core/session/userInfo'
import type { Query } from '@/kit/pages'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import { sortTabs } from './sorts'
import { useGoodsList } from './useGoodsList'

const page = (subCategories: number) => ({
  item_list: [{ id: 'lamp', type: 0 }],
  anchor: 'next',
  cat_list: Array.from({ length: subCategories }, (_, id) => ({ id })),
})

/**
 * The composable is called in the setup of a page, which runs during mounting, so goods is
 * assigned before the poll reads it. The state "more" follows from the anchor "next" of the first
 * page.
 */
async function openList(query: Query, subCategories = 3) {
  const server = fakeServer({ shopItemSearch: page(subCategories) })
  let goods!: ReturnType<typeof useGoodsList>
  showOnPage({
    setup() {
      goods = useGoodsList(query)
      return () => null
    },
  })
  await expect.poll(() => goods.list.state).toBe('more')
  // The latest search only, so a test sees the effect of its last step.
  return { ...server, ...goods, asked: () => server.sent('shopItemSearch').at(-1) }
}

// Numbers arrive as text in the address. A category that is no number, or is left out, is sent as
// -1, and search type 3 starts with the sort by ts ascending.
it.each([
  [{ category: '12', secondaryId: '1201' }, 3, { search_type: 0, category: 12, sub_cate: 1201, sort: '' }, 0],
  [{ category: '0', secondaryId: '2', searchType: '5' }, 3, { search_type: 5, category: 0, sub_cate: 2 }, 3],
  [{ category: '-2', secondaryId: '-1', searchType: '3' }, 2, { search_type: 3, sort: 'ts', is_desc: 0 }, 0],
  [{ category: 'x' }, 3, { search_type: 0, category: -1, sub_cate: -1 }, 0],
])('asks for the goods of %o', async (query, given, search, offered) => {
  const { asked, subCategories } = await openList(query, given)
  expect(asked()).toMatchObject(search)
  expect(subCategories.value).toHaveLength(offered)
})

it('offers no hidden category while an app store checks the app', async () => {
  vi.spyOn(userInfo, 'isIosReview', 'get').mockReturnValue(true)
  const { subCategories, list, answer } = await openList({ searchType: '2' })
  const cat_list = ['全部', '图书绘本', '视频课程', '学习用品'].map((name, id) => ({ id, name }))
  answer({ shopItemSearch: { ...page(0), cat_list } })
  // The categories come with the answer to a search, so the list has to be fetched again to see
  // the new ones.
  await list.restart()
  expect(subCategories.value.map(({ name }) => name)).toEqual(['全部', '图书绘本', '学习用品'])
})

it('passes over pages of nothing but courses while an app store checks the app', async () => {
  vi.spyOn(userInfo, 'isIosReview', 'get').mockReturnValue(true)
  const { list, answer } = await openList({})
  const pages = [[1], [3], [1, 0], [2]].map((types) => types.map((type) => ({ id: `of type ${type}`, type })))
  // The page is taken off before the anchor is chosen, so the fourth and last page carries "0",
  // which ends the list.
  answer({ shopItemSearch: () => ({ item_list: pages.shift(), anchor: pages.length ? 'next' : '0' }) })
  await list.restart()
  // One restart reads three pages: the first two have nothing to show, and the third keeps only
  // its item of type 0. The next call reads the last page, which adds nothing.
  expect([list.state, list.items.map(({ id }) => id)]).toEqual(['more', ['of type 0']])
  await list.more()
  expect([list.state, list.items.map(({ id }) => id)]).toEqual(['ended', ['of type 0']])
})

it('begins anew for another order, with the best sellers first', async () => {
  const { list, sortBy, asked } = await openList({})
  // A second page is loaded first, so that the empty anchor and the single item afterwards prove a
  // fresh start.
  await list.more()
  sortBy(sortTabs(false)[0]!, 0)
  await expect.poll(asked).toMatchObject({ sort: 'sell', is_desc: 1, anchor: '' })
  await expect.poll(() => list.items).toHaveLength(1)
})

it('keeps its anchor through a refusal', async () => {
  const { list, answer, asked } = await openList({})
  answer({ shopItemSearch: refusal(1) })
  await list.more()
  answer({ shopItemSearch: page(3) })
  await list.more()
  // The refused request added nothing and the next one still sends "next", so there are two items:
  // one from the first page and one from the repeated request.
  expect([asked()?.anchor, list.items.length]).toEqual(['next', 2])
})
