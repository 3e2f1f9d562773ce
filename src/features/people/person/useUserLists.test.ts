/*
 * Checks the lists of a user's page together: which one an address opens, how sorting restarts it,
 * and how deletion or failure in one list leaves the others alone. `open` waits for the first list
 * to settle; after a switch or a new order a test must call `loaded` again, as loading starts
 * anew.
 */
import { expect, test, vi } from 'vitest'
import { noteGone } from '@/core/client/gone'
import { fakeServer, offline } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { threadEntry } from '@/testing/threads'
import { actAs } from '@/testing/user'
import { useUserLists } from './useUserLists'

/**
 * The total of 12 is larger than the entries given, so a changed total can be told from a mere
 * count of the items.
 */
const pageOf = (...ids: string[]) => ({ list: ids.map((id) => threadEntry(id)), anchor: '1', total_count: 12 })

const serve = () =>
  fakeServer({
    cmdMyContentList: pageOf('t1', 't2'),
    // Questions and answers come from one command and differ by `type`, so the fake has to answer
    // by it.
    cmdMyAskAnswerList: ({ type }) => (type === 1 ? pageOf('q1') : pageOf('s1', 's2')),
    getMyDiaryBook: { list: [threadEntry('d1')], anchor: '0', count: 1 },
    cmdMyReplyList: { list: [{ replyId: 'r1' }], anchor: '0', total_count: 1 },
  })

async function open(tabType?: string) {
  actAs()
  const lists = useOnPage(() => useUserLists(() => 'u1', tabType))
  // `current` is read anew at each try, so this waits for the list that is shown now, not the one
  // shown at the start.
  const loaded = () => vi.waitFor(() => expect(lists.current.value.counted.list.state).not.toBe('loading'))
  await loaded()
  return { ...lists, loaded }
}

// No `tabType` and the unknown '9' both fall back to the threads. The tab index is not the
// `tabType`: '4', the videos, lies in tab 0 beside the threads.
test.each([
  [undefined, 0, 'cmdMyContentList', { type: 1 }],
  ['9', 0, 'cmdMyContentList', { type: 1 }],
  ['4', 0, 'cmdMyContentList', { type: 2 }],
  ['3', 1, 'cmdMyAskAnswerList', { type: 1 }],
  ['1', 1, 'cmdMyAskAnswerList', { type: 2 }],
  ['5', 2, 'getMyDiaryBook', { sort_type: 'ts', ts: [], recommend: -1, text: '' }],
  ['2', 3, 'cmdMyReplyList', {}],
])('tabType %s opens tab %i and loads its list alone', async (tabType, tab, name, fields) => {
  const server = serve()
  const { tabIndex } = await open(tabType)
  expect(tabIndex.value).toBe(tab)
  // The array must match in length too, so a second request from a hidden list would fail the
  // test.
  expect(server.arrived).toMatchObject([{ name, data: { uid: 'u1', anchor: '', page_size: 5, sort: 1, ...fields } }])
})

// The option is a position, not an id. For the answers, position 2 is the third option, whose id 4
// is sent as `sort`.
test.each([
  ['1', 2, { sort: 4 }],
  ['5', 1, { sort_type: 'ts', sort: 0 }],
  ['5', 2, { sort_type: 'comment' }],
  ['5', 3, { sort_type: 'like' }],
])('list %s starts over in the order of its option %i', async (tabType, option, fields) => {
  const server = serve()
  const { current, loaded } = await open(tabType)
  current.value.sortBy(option)
  await loaded()
  // The empty anchor shows that the list starts from its first page again.
  expect(server.arrived.at(-1)?.data).toMatchObject({ anchor: '', ...fields })
})

test('what was deleted leaves its own list once, whichever list is shown', async () => {
  serve()
  const { tabs, current, loaded } = await open('1')
  // Kept before the switch, since `current` will then point to the questions.
  const answers = current.value.counted
  tabs[1]!.shown = tabs[1]!.lists[0]!
  await loaded()

  noteGone('s2')
  // One of the two answers is gone and the total falls from 12 to 11, although the list is hidden.
  // The questions keep their item and their 12.
  expect(answers).toMatchObject({ list: { items: [{ id: 's1' }] }, total: 11 })
  expect(current.value.counted).toMatchObject({ list: { items: [{ id: 'q1' }] }, total: 12 })
})

test('a list that failed holds up no other', async () => {
  // The failing answer is set before the page opens, so the very first load meets it. Tab 2, the
  // diary books, must then load as usual.
  serve().answer({ cmdMyContentList: offline })
  const { tabIndex, current, loaded } = await open()
  expect(current.value.counted.list.state).toBe('failed')
  tabIndex.value = 2
  await loaded()
  expect(current.value.counted.list.items).toMatchObject([{ id: 'd1' }])
})
