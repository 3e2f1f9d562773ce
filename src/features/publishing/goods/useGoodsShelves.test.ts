/*
 * Runs the shelves on a test page against a fake server, following the list through changes of tab
 * and part. The goods are named after the category id they were requested with, so the ids shown
 * reveal which request filled the list.
 */
import { expect, it, vi } from 'vitest'
import { fakeServer, pending, refusal } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { useGoodsShelves } from './useGoodsShelves'

vi.mock('@/kit/overlays')

const goods = (id: string) => ({ id, title: id })

const answers = {
  // Parent 0 gives the tabs. Category 11 has two parts, while 13 has none and so falls back on
  // goods of its own.
  shopCateogryQuery: ({ parent_id }: { parent_id: number }) => ({
    categories:
      {
        0: [
          { id: 11, title: '图书' },
          { id: 13, title: '生活' },
        ],
        11: [{ id: 1101 }, { id: 1102 }],
      }[parent_id] ?? [],
  }),
  getShopSecondaryGoodsList: ({ sub_cat }: { sub_cat: number }) => ({ list: [goods(`of ${sub_cat}`)] }),
}

async function open() {
  const server = fakeServer(answers)
  const shelves = useOnPage(() => useGoodsShelves(async () => [goods('recommended')] as never))
  // The categories load after mounting; three tabs are the recommended one and the two from the
  // server.
  await vi.waitFor(() => expect(shelves.tabs.value).toHaveLength(3))
  const shown = () => shelves.goods.items.map(({ id }) => id)
  return { server, shelves, shown }
}

it('shows what is recommended, then the goods of a category and its parts', async () => {
  const { shelves, shown } = await open()
  expect(shown()).toEqual(['recommended'])
  const [recommended, books, home] = shelves.tabs.value
  await shelves.chooseTab(books!)
  expect(shown()).toEqual(['of 1101'])
  await shelves.choosePart(1)
  expect(shown()).toEqual(['of 1102'])
  await shelves.chooseTab(home!)
  expect(shown()).toEqual(['of 13'])
  await shelves.chooseTab(recommended!)
  expect(shown()).toEqual(['recommended'])
})

it('shows the tab that was tapped last, and can try again after a failure', async () => {
  const { server, shelves, shown } = await open()
  const [, books, home] = shelves.tabs.value
  const slow = pending<object>()
  server.answer({ getShopSecondaryGoodsList: refusal(1) })
  await shelves.chooseTab(home!)
  expect(shelves.goods.state).toBe('failed')
  server.answer({ getShopSecondaryGoodsList: slow.answer as never })
  // This retry for the home tab hangs until slow is resolved. By then books has been chosen, so
  // its late goods must not replace those of part 1101.
  const first = shelves.goods.more()
  server.answer(answers as never)
  const second = shelves.chooseTab(books!)
  slow.resolve({ list: [goods('late')] })
  await Promise.all([first, second])
  expect(shown()).toEqual(['of 1101'])
})
