/*
 * Drives the paged list through a mounted component whose loads stay pending until the test
 * answers them, so that each test decides in which order replies arrive. Requests collect in one
 * array in the order they were made, and the assertions compare it with the state and rows of the
 * list. A call on the list needs a `settle()` after it before the effects that run in promises or
 * watchers can be read. The last test does without a component and calls the list directly.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { createApp, defineComponent, ref } from 'vue'
import { noteGone } from '@/core/client/gone'
import { USER_AUTH } from '@/core/session/userAuth'
import { markUserRestored } from '@/core/session/userInfo'
import { actAs } from '@/testing/user'
import { type ListPage, type PagedList, type PagedListOptions, usePagedList } from './usePagedList'

type Reply = ListPage<string> | undefined

/**
 * Moves the fake clock by nothing, but lets waiting promise callbacks run, and with them Vue's
 * watchers.
 */
const settle = () => vi.advanceTimersByTimeAsync(0)

beforeEach(() => {
  vi.useFakeTimers()
  markUserRestored()
  actAs()
})

/** A list in a component, whose pages arrive when the test hands them over. */
async function setUp(options: Partial<PagedListOptions<string>> = {}) {
  // Answered requests stay in here, so a test can answer `asked[2]` before `asked[1]`.
  const asked: { anchor: string; page: number; answer(reply: Reply): Promise<void>; fail(): Promise<void> }[] = []
  const load = (anchor: string, page: number) =>
    new Promise<Reply>((resolve, reject) => {
      // Settles after the reply, so that once `answer` or `fail` is awaited the list has taken it
      // in, and a request that follows from it is already in `asked`.
      const end = async (how: () => void) => {
        how()
        await settle()
      }
      asked.push({
        anchor,
        page,
        answer: (reply) => end(() => resolve(reply)),
        fail: () => end(() => reject({})),
      })
    })
  // Set in the setup function, which `mount` runs before it returns; hence the `!`.
  let list!: PagedList<string>
  const screen = defineComponent(() => {
    list = usePagedList({ load, ...options })
    return () => list.items.join()
  })
  // The list makes its first load in `onMounted`, so without mounting nothing would be asked for.
  createApp(screen).mount(document.createElement('div'))
  await settle()
  // `last` is a function because `asked` keeps growing: it has to look up the newest request at
  // each call.
  return { list, asked, last: () => asked.at(-1)! }
}

it('loads page after page until an empty one', async () => {
  const { list, asked, last } = await setUp()
  expect(list.state).toBe('loading')
  await last().answer({ items: ['a', 'b'], anchor: 7 })
  expect(list.state).toBe('more')

  // The first call sets the state to loading before it returns, so the second finds nothing to do,
  // and page 2 is asked for once.
  list.more()
  list.more()
  await settle()
  expect(asked.map(({ anchor, page }) => [anchor, page])).toEqual([
    ['', 1],
    ['7', 2],
  ])
  await last().answer({ items: ['c'], anchor: 8 })
  list.more()
  await settle()
  // The page size is 1 by default, so only a page with 0 rows is short. The state is ended rather
  // than empty because three rows are there.
  await last().answer({ items: [], anchor: 8 })
  expect([list.state, list.items]).toEqual(['ended', ['a', 'b', 'c']])

  list.more()
  await settle()
  expect(asked).toHaveLength(3)
})

// With a page size of 2, one row is short and ends the list, unless `ended` is given, which
// outweighs both the count and the anchor. The empty first page ends it too, but without rows the
// state reads as empty.
it.each([
  ['the anchor 0', { items: ['a', 'b'], anchor: '0' }, 'ended'],
  ['a short page', { items: ['a'], anchor: '5' }, 'ended'],
  ['a full page', { items: ['a', 'b'], anchor: '5' }, 'more'],
  ['a short page that the server calls unfinished', { items: ['a'], ended: false }, 'more'],
  ['a full page that the server calls the last', { items: ['a', 'b'], ended: true }, 'ended'],
  ['an empty first page', { items: [] }, 'empty'],
])('after %s', async (_, reply, state) => {
  const { list, last } = await setUp({ pageSize: 2 })
  await last().answer(reply)
  expect(list.state).toBe(state)
})

it('drops the answers of older loads', async () => {
  const { list, asked } = await setUp()
  await asked[0]!.answer({ items: ['old'], anchor: 1 })
  // `more` is load 2 and `refresh` is load 3. Only the latest number counts, so the reply to load
  // 2 is dropped even though it comes last, and the next anchor is 2 instead of 3.
  list.more()
  list.refresh()
  await settle()
  expect(list.items).toEqual(['old'])
  await asked[2]!.answer({ items: ['new'], anchor: 2 })
  await asked[1]!.answer({ items: ['late'], anchor: 3 })
  expect(list.items).toEqual(['new'])
  list.more()
  await settle()
  expect(asked[3]!.anchor).toBe('2')
})

it('asks again for a page that failed, and keeps the rows', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const { list, last } = await setUp()
  await last().fail()
  expect(list.state).toBe('failed')
  // After a failure `more` repeats the failed load, here the first page.
  list.more()
  await settle()
  await last().answer({ items: ['a'], anchor: 5 })

  list.more()
  await settle()
  // A reply of undefined counts as a failure just as an error does. The repeated load keeps its
  // own anchor and number, 5 and 2.
  await last().answer(undefined)
  expect([list.state, list.items]).toEqual(['failed', ['a']])
  list.more()
  await settle()
  expect(last()).toMatchObject({ anchor: '5', page: 2 })
})

it('repeats a refresh that failed, and does not go on from the old anchor', async () => {
  const { list, last } = await setUp()
  await last().answer({ items: ['old'], anchor: 5 })
  list.refresh()
  await settle()
  await last().answer(undefined)
  expect([list.state, list.items]).toEqual(['failed', ['old']])

  // The failed load was the first page of the refresh, so that is what is repeated; going on from
  // the anchor 5 would add page 2 to outdated rows.
  list.more()
  await settle()
  expect(last()).toMatchObject({ anchor: '', page: 1 })
  await last().answer({ items: ['new'], anchor: 9 })
  expect(list.items).toEqual(['new'])
})

it('refreshes all rows that the reader has reached, and shows them together', async () => {
  const { list, last } = await setUp()
  await last().answer({ items: ['a', 'b'], anchor: 2 })
  list.more()
  await settle()
  await last().answer({ items: ['c'], anchor: 3 })

  // Three rows are shown, so the refresh gathers until it has three. The first page gives two,
  // which stay hidden while page 2 is asked for.
  list.refresh()
  await settle()
  await last().answer({ items: ['new', 'a'], anchor: 2 })
  expect([last(), list.items]).toMatchObject([{ anchor: '2', page: 2 }, ['a', 'b', 'c']])
  await last().answer(undefined)
  expect(list.state).toBe('failed')
  // The repeated load still holds the gathered rows "new" and "a", so only page 2 is asked for
  // again; with "b" the count of 3 is reached and all are shown at once.
  list.more()
  await settle()
  await last().answer({ items: ['b'], anchor: 3 })
  expect([list.state, list.items]).toEqual(['more', ['new', 'a', 'b']])
})

it('ends a refresh at a page that only repeats rows, since a feed may never end', async () => {
  const { list, asked, last } = await setUp({ idOf: (row) => row })
  await last().answer({ items: ['a', 'b', 'gone'], anchor: 2 })
  // The refresh wants 3 rows. Page 1 gives 2 and page 2 adds none, as `idOf` finds both repeated,
  // so it stops there: one request to open the list and two for the refresh.
  list.refresh()
  await settle()
  await last().answer({ items: ['a', 'b'], anchor: 2 })
  await last().answer({ items: ['a', 'b'], anchor: 2 })
  expect([asked.length, list.state, list.items]).toEqual([3, 'more', ['a', 'b']])
})

it('starts over without rows for another filter', async () => {
  const { list, last } = await setUp()
  await last().answer({ items: ['a'], anchor: 5 })
  // Emptying the rows also wakes the watcher that asks for more, but by then the state is loading,
  // so it adds no request.
  list.restart()
  await settle()
  expect([list.state, list.items]).toEqual(['loading', []])
  expect(last()).toMatchObject({ anchor: '', page: 1 })
})

it('shows the rows of the last filter until the next ones are there, but not when they have failed', async () => {
  const { list, asked, last } = await setUp()
  await last().answer({ items: ['a'], anchor: 5 })
  list.replace()
  await settle()
  expect(list.items).toEqual(['a'])
  // The failure removes the old rows, which wakes the watcher on the row count. It must not call
  // `more` here, or the failed load would be repeated at once: the count of 2 requests proves that
  // it doesn't.
  await last().answer(undefined)
  expect([list.state, list.items, asked.length]).toEqual(['failed', [], 2])
  list.more()
  await settle()
  await last().answer({ items: ['b'], anchor: 6 })
  expect([list.state, list.items]).toEqual(['more', ['b']])
})

// The last column holds the rows after the visitor has come, and then after the other account. No
// later request is answered, so a list that began anew stays empty.
it.each<[string, Partial<PagedListOptions<string>>, string[][]]>([
  ['begins anew for each', {}, [[], []]],
  ['stays if it is for everybody', { forEverybody: true }, [['a'], ['a']]],
  ['stays for the visitor who stands in if it is part of a form', { isForm: true }, [['a'], []]],
])('when other users come, a list %s', async (_, options, rows) => {
  const { list, last } = await setUp(options)
  await last().answer({ items: ['a'], anchor: 5 })
  const seen = []
  for (const [level, uid] of [
    [USER_AUTH.VISTOR, 'visitor'],
    [USER_AUTH.REGISTED, 'other'],
  ] as const) {
    actAs(level, uid)
    await settle()
    // A new start sets a new array instead of emptying this one, so the rows noted here don't
    // change afterwards.
    seen.push(list.items)
  }
  expect(seen).toEqual(rows)
})

it('asks once more for the next user if it is for everybody, but has failed', async () => {
  const { last, asked } = await setUp({ forEverybody: true })
  await last().answer(undefined)
  // A list for everybody ignores a change of user unless its state is failed; then it repeats the
  // failed load.
  actAs(USER_AUTH.VISTOR, 'visitor')
  await settle()
  expect(asked).toHaveLength(2)
})

it('loads the next page when the screen removes the last row', async () => {
  const { list, last } = await setUp()
  await last().answer({ items: ['a'], anchor: 5 })
  // As no row is left out, `items` is the array of loaded rows itself, and the splice changes the
  // list. Its length falls to 0, which makes the watcher ask for page 2.
  list.items.splice(0, 1)
  await settle()
  expect(last().page).toBe(2)
  await last().answer({ items: [] })
  expect(list.state).toBe('empty')
})

it('leaves the first page to the screen if told so', async () => {
  const { list, asked } = await setUp({ auto: false })
  // The state is loading from the start, even with no request under way, so `more` does nothing
  // until the screen calls `refresh`.
  list.more()
  await settle()
  expect(asked).toHaveLength(0)
  list.refresh()
  await settle()
  expect(asked).toHaveLength(1)
})

it('leaves out what the user deletes, and what is over for as long as it is', async () => {
  const over = ref('')
  // It can stand outside a component because `auto: false` leaves out the mount hook.
  const list = usePagedList({
    load: async () => ({ items: ['a', 'b', 'c'], ended: true }),
    idOf: (row) => row,
    isOver: (row) => row === over.value,
    auto: false,
  })
  void list.refresh()
  await settle()
  noteGone('b')
  // `isOver` reads this ref, so the rows are sorted out again without a load. "c" comes back once
  // the ref is cleared, while "b" stays out as deleted.
  over.value = 'c'
  expect([list.items, list.left]).toEqual([['a'], ['b', 'c']])
  over.value = ''
  expect(list.items).toEqual(['a', 'c'])
})
