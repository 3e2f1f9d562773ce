/*
 * Runs useSupplierGoods on a page against a fake server and checks what it asks for as well as
 * what it lists. Order, category and search text shape the first page, the anchor leads to later
 * ones, and the categories follow once goods have come.
 */
import { expect, it } from 'vitest'
import { errorCode } from '@/core/client/requests'
import { type Answers, fakeServer, refusal } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { useSupplierGoods } from './useSupplierGoods'
import { sortTabs } from './useSupplierSort'

/**
 * The tabs are those of a distributor, since commission is needed too; the second one is skipped.
 */
const [SALES, , PRICE, COMMISSION] = sortTabs(true)
const BOOKS = { id: 11, name: '图书', children: [{ id: 1101, name: '绘本' }] }
const LIVING = { id: 13, name: '生活', children: [] }

const page = (ids: string[], anchor = 'next') => ({ list: ids.map((id) => ({ id })), anchor })

async function openList(answers: Answers = {}) {
  // Answers given by a test replace the defaults, as they are spread last.
  const server = fakeServer({ getShopItemTogetherList: page(['a', 'b']), shopSupplierCategory: {}, ...answers })
  const goods = useOnPage(() => useSupplierGoods('12'))
  // The first page loads by itself; waiting until it has settled, even with a refusal, keeps its
  // request apart from those that the test causes.
  await expect.poll(() => goods.list.state).not.toBe('loading')
  return { ...server, ...goods, asked: () => server.sent('getShopItemTogetherList').at(-1) }
}

it('turns price and commission around with each further tap, and remembers the direction of each', async () => {
  const { sortBy, asked } = await openList()
  const orders = []
  // Price starts at 3/0 and the second tap turns it to 3/1. Sales is one-way and stays 1/0. Coming
  // back to price from commission only restores 3/1; the tap after that turns it to 3/0.
  for (const tab of [PRICE, PRICE, SALES, SALES, COMMISSION, PRICE, PRICE]) {
    await sortBy(tab!)
    orders.push(`${asked()?.sort}/${asked()?.is_desc}`)
  }
  expect(orders).toEqual(['3/0', '3/1', '1/0', '1/0', '4/0', '3/1', '3/0'])
})

it('searches all categories, keeps the category for the next order, and asks for later pages by the anchor', async () => {
  const { list, narrowTo, search, sortBy, asked } = await openList()
  await narrowTo({ big_cat: 11, sub_cat: 1101 }, '绘本')
  await search(' 铅笔 ')
  expect(asked()).toMatchObject({ item_name: '铅笔', big_cat: -1, sub_cat: -1, anchor: '' })
  await sortBy(PRICE!)
  // Sorting starts from the stored category, which the search left alone, so the text goes and
  // 11/1101 returns.
  expect(asked()).toMatchObject({ item_name: '', big_cat: 11, sub_cat: 1101, sort: 3 })
  await list.more()
  // A later page sends -1 for both categories although the list is narrowed, because the anchor
  // stands for the filter; the order is still sent.
  expect(asked()).toMatchObject({ anchor: 'next', big_cat: -1, sub_cat: -1, sort: 3 })
})

// The list holds a and b beforehand. Whether it ends depends on the page as received, not on what
// is left after repeats are dropped.
it.each([
  ['goes on after a page that only repeats goods', page(['b']), 'ab', 'more'],
  ['lists a repeated goods at its first place', page(['c', 'a']), 'abc', 'more'],
  ['ends with an empty page', page([]), 'ab', 'ended'],
  ['ends where no anchor leads on', page(['c'], ''), 'abc', 'ended'],
])('%s', async (_, next, ids, state) => {
  const { list, answer } = await openList()
  answer({ getShopItemTogetherList: next })
  await list.more()
  expect([list.items.map(({ id }) => id).join(''), list.state]).toEqual([ids, state])
})

it.each([
  [{ list: [BOOKS, LIVING] }, ['全部', '图书', '生活']],
  [{ list: [LIVING, BOOKS] }, []],
])(
  'offers categories only when the first has children, and asks once the goods have come: %#',
  async (found, names) => {
    // A refused first page returns before the categories are asked for.
    const { list, categories, answer, sent } = await openList({
      getShopItemTogetherList: refusal(errorCode.ERR_NOT_FOUND_SUPPLIER),
    })
    expect(sent('shopSupplierCategory')).toEqual([])

    answer({ getShopItemTogetherList: page(['a']), shopSupplierCategory: found })
    await list.more()
    // The second page must not ask again, even where the answer led to no menu.
    await list.more()
    expect(sent('shopSupplierCategory')).toEqual([{ supplier_id: '12' }])
    expect(categories.value.map(({ name }) => name)).toEqual(names)
  },
)

it('asks for the categories again with the next page when they failed to load', async () => {
  const { list, categories, answer } = await openList({ shopSupplierCategory: refusal(1) })
  answer({ shopSupplierCategory: { list: [BOOKS] } })
  await list.more()
  // Loading goods doesn't wait for the categories, so they may come after `more` has finished.
  await expect.poll(() => categories.value.map(({ name }) => name)).toEqual(['全部', '图书'])
})
