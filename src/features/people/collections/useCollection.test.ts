/*
 * Mounts the collection on a page with a fake server behind it and checks which tabs show, with
 * what counts, as entries are removed, restored, deleted or fail to load. Tab names carry the
 * counts, so comparing names covers both. The setup serves two threads, no videos, three answers
 * over two pages and one diary book.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { noteGone } from '@/core/client/gone'
import { collectOperate } from '@/core/content/people/social'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import { threadEntry } from '@/testing/threads'
import { actAs } from '@/testing/user'
import { useCollection } from './useCollection'

const entries = (...ids: string[]) => ids.map((id) => threadEntry(id))
const NO_ANSWERS = { list: [], anchor: '0', total_count: 0 }

const serve = () =>
  fakeServer({
    // Threads and videos share this command and differ in type_list. The request that includes 2
    // is answered with nothing, which is why no video tab appears.
    myFavInfo: ({ type_list }) =>
      type_list.includes(2)
        ? { info_list: [], anchor: '0', total_count: 0 }
        : { info_list: entries('t1', 'f2'), anchor: '0', total_count: 2 },
    // The first request has an empty anchor and gets two answers with the anchor "on"; the second
    // sends that back and gets the last one with "0".
    myFavAnswer: ({ anchor }) => ({
      list: anchor ? entries('s3') : entries('s1', 's2'),
      anchor: anchor ? '0' : 'on',
      total_count: 3,
    }),
    myFavDiaryBook: { diary_book_list: entries('d1'), anchor: '0', total_count: 1 },
    collectOperate: { cur_state: 0 },
  })

async function open() {
  actAs()
  let collection!: ReturnType<typeof useCollection>
  const { close } = showOnPage({
    setup() {
      collection = useCollection()
      return () => null
    },
  })
  onTestFinished(close)
  await vi.waitFor(() => expect(collection.areTabsKnown.value).toBe(true))
  // Both waits are needed: firstPages can settle at the first kind with entries, while
  // areTabsKnown turns true after all have loaded.
  await vi.waitFor(() => expect(collection.firstPages.state).not.toBe('loading'))
  return { ...collection, names: () => collection.tabs.value.map(({ name }) => name) }
}

test('only kinds with entries get a tab, and the answers page on', async () => {
  serve()
  const { names, tabs } = await open()
  expect(names()).toEqual(['主题贴（2）', '回答（3）', '日记本（1）'])
  const { list } = tabs.value[1]!.counted
  await list.more()
  expect(list).toMatchObject({ items: [{ id: 's1' }, { id: 's2' }, { id: 's3' }], state: 'ended' })
})

test('what is taken out of the collection on its own page leaves it, for as long as the server agrees', async () => {
  const server = serve()
  const { names } = await open()
  await collectOperate('s1', 9, 0)
  expect(names()).toEqual(['主题贴（2）', '回答（2）', '日记本（1）'])
  server.answer({ collectOperate: refusal(99) })
  const outcome = collectOperate('d1', 13, 0)
  // The tab is gone before the reply is awaited, so the change shows at once. After the refusal
  // the diary book is back, as the last check of names proves.
  expect(names()).toEqual(['主题贴（2）', '回答（2）'])
  await outcome
  server.answer({ collectOperate: { cur_state: 1 } })
  await collectOperate('s1', 9, 1)
  expect(names()).toEqual(['主题贴（2）', '回答（3）', '日记本（1）'])
})

test('a tab that comes back empty from a pull leaves', async () => {
  const server = serve()
  const { names, tabs } = await open()
  server.answer({ myFavAnswer: NO_ANSWERS })
  await tabs.value[1]!.counted.list.refresh()
  expect(names()).toEqual(['主题贴（2）', '日记本（1）'])
})

test('a kind that failed keeps a tab and holds up no other; when all fail, the page has failed', async () => {
  const server = serve()
  server.answer({ myFavAnswer: offline })
  const { names, firstPages } = await open()
  // The failed kind has no total, so its name shows no number.
  expect(names()).toEqual(['主题贴（2）', '回答', '日记本（1）'])

  server.answer({ myFavInfo: offline, myFavDiaryBook: offline })
  await firstPages.restart()
  expect(firstPages.state).toBe('failed')
})

// What is deleted stays so for the tests behind this one.
test.each([
  ['t1', 1, ['主题贴（1）', '回答（3）', '日记本（1）'], '日记本'],
  ['s1', 9, ['主题贴（1）', '回答（2）', '日记本（1）'], '日记本'],
  ['d1', 13, ['主题贴（1）', '回答（2）'], '主题贴'],
  ['f2', 4, ['回答（2）'], '回答'],
])('the deleted %s leaves its own tab and the server’s collection, once', async (id, type, left, shown) => {
  const server = serve()
  const { names, chosen, current } = await open()
  chosen.value = '日记本'
  // Forgets the requests made while opening, so that the check below sees just what the deletions
  // cause. The first id isn't in the collection and the second is noted twice, yet one request is
  // expected.
  server.arrived.length = 0
  for (const deleted of ['d-entry-of-a-book', id, id]) noteGone(deleted)
  await vi.waitFor(() => expect(server.sent('collectOperate')).toEqual([{ id, type, operateType: 0 }]))
  expect(names()).toEqual(left)
  // When the chosen tab has gone, the first one left is shown: deleting d1 empties the diary
  // books, and the threads take over.
  expect(current.value?.label).toBe(shown)
})
