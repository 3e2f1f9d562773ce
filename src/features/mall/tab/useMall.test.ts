/*
 * Runs the state of the mall tab against a fake server. `openMall` mounts it on a test page with
 * default answers that a test may replace, starts the loading and waits until the first goods list
 * has settled. The tests then turn pages, hide and show the screen or swap the answers, and
 * compare what is shown with what was sent.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { userInfo } from '@/core/session/userInfo'
import { usePage } from '@/kit/pages'
import { type Answers, fakeServer, refusal } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { useMall } from './useMall'

const goods = (...ids: string[]) => ids.map((id) => ({ id, type: id.startsWith('course') ? 1 : 0 }))
const tiles = (count: number) => Array.from({ length: count }, (_, id) => ({ id, title: `分类${id}` }))
/**
 * Two categories share a title, and review mode must drop 8 yet keep 12, so a filter by title
 * would fail.
 */
const primaries = [
  { id: 7, title: '七个' },
  { id: 8, title: '视频课程' },
  { id: 12, title: '视频课程' },
]

/** Each primary category has as many tiles as its id says. */
const answers: Answers = {
  shopCateogryQuery: ({ parent_id }) => ({ categories: parent_id ? tiles(parent_id) : primaries }),
  shopItemSearch: ({ anchor }) => ({ item_list: anchor ? [] : goods('course', 'a', 'b'), anchor: '0' }),
}

async function openMall(changes: Answers = {}) {
  const server = fakeServer({ ...answers, ...changes })
  const mall = useOnPage(() => ({ page: usePage(), ...useMall() }))
  // The goods list doesn't load by itself; this call opens the first page.
  mall.loadMissing()
  await vi.waitFor(() => expect(mall.current.value.goods.state).not.toBe('loading'))
  // Boils each shelf down to `retry`, or to its joined ids and whether it leads on.
  const shelves = () =>
    mall.shelves.value.map(({ goods, hasMore, retry }) =>
      retry ? 'retry' : [goods?.map(({ id }) => id).join(), hasMore],
    )
  return { ...server, ...mall, shelves }
}

const setReviewMode = (isOn: boolean) => vi.spyOn(userInfo, 'isIosReview', 'get').mockReturnValue(isOn)
// Otherwise the review mode of one test would still hold in the next.
afterEach(() => void vi.restoreAllMocks())

// Two built-in pages come first, so index 2 is category 7. Seven tiles just fit; 8 and 12 are both
// cut to seven and the tile that leads to the rest.
it.each([
  [2, 7, '分类6'],
  [3, 8, '更多'],
  [4, 8, '更多'],
])('page %i has %i tiles, the last one "%s"', async (index, count, last) => {
  const { turnTo, current } = await openMall()
  turnTo(index)
  await expect.poll(() => current.value.tiles.value?.length).toBe(count)
  expect(current.value.tiles.value?.at(-1)?.title).toBe(last)
})

it('renews the shelves at each show, and asks nothing for a page that was seen before', async () => {
  const { turnTo, current, page, shelves, answer, arrived } = await openMall()
  turnTo(2)
  await expect.poll(() => current.value.goods.state).toBe('ended')
  answer({ shopItemSearch: { item_list: goods('w', 'x', 'y', 'z') } })
  // Forgets the earlier requests, so the last check proves that the show caused just two, one for
  // each collection.
  arrived.length = 0

  page.hide()
  page.show()
  turnTo(0)
  turnTo(2)
  await expect.poll(shelves).toEqual([
    ['w,x,y', true],
    ['w,x,y', true],
  ])
  expect(arrived.map(({ data }) => data)).toMatchObject([
    { search_type: 2, category: -2, sort: 'ts', is_desc: 1 },
    { search_type: 3, category: -2, sort: 'ts', is_desc: 0 },
  ])
})

it('keeps courses from the review of the app store', async () => {
  setReviewMode(true)
  const { pages, shelves } = await openMall()
  expect(pages.value.map(({ id }) => id)).toEqual([-1, 7, 12])
  // Three goods were found and the course was taken out. The second shelf doesn't lead on, because
  // 3 isn't more than its three places; the newest goods do so at any count.
  expect(shelves()).toEqual([
    ['a,b', true],
    ['a,b', false],
  ])
})

it('asks again from the last anchor at the bottom of a list that has ended', async () => {
  const { current, answer, sent } = await openMall()
  answer({ shopItemSearch: { item_list: goods('late'), anchor: '0' } })
  await current.value.askPastEnd()
  expect(sent('shopItemSearch').at(-1)).toMatchObject({ search_type: 4, anchor: '0' })
  expect(current.value.goods.items.map(({ id }) => id)).toEqual(['course', 'a', 'b', 'late'])
})

// Search type 4 is the goods list itself. Once that fails too, the shelves give way to its button.
it.each([
  ['the newest goods', [2], ['retry', ['a', false]]],
  ['both collections', [2, 3], ['retry', 'retry']],
  ['any goods', [2, 3, 4], []],
])('without %s it has a retry in their place, or only that of the list', async (_, lost, expected) => {
  const { shelves } = await openMall({
    shopItemSearch: ({ search_type }) => (lost.includes(search_type) ? refusal(1) : { item_list: goods('a') }),
  })
  await expect.poll(shelves).toEqual(expected)
})

it('brings the shelves back too when the goods are retried', async () => {
  const { current, answer, shelves } = await openMall({ shopItemSearch: refusal(1) })
  answer(answers)
  // Only the goods are retried here; their recovery makes `useMall` refresh the failed shelves.
  await current.value.goods.more()
  await expect.poll(shelves).toHaveLength(2)
})
