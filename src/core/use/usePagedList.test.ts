/*
 * Mounts a list in a small component and settles its loads by hand, so that a test decides when
 * and in what order the pages arrive. `setUp` files each load in `asked` with its anchor, its page
 * number and the functions that end it. The tests then read the list's state and rows, and what
 * the next load asks for.
 */
import { expect, it, vi } from 'vitest'
import { createApp, defineComponent, nextTick } from 'vue'
import { type ListPage, type PagedList, type PagedListOptions, usePagedList } from './usePagedList'

type Reply = ListPage<string> | undefined

/** A list in a component, whose pages arrive when the test hands them over. */
function setUp(options: Partial<PagedListOptions<string>> = {}) {
  const asked: { anchor: string; page: number; answer(reply: Reply): Promise<void>; fail(): Promise<void> }[] = []
  const load = (anchor: string, page: number) =>
    new Promise<Reply>((resolve, reject) => {
      // Waits for a macrotask after the promise has settled, so that the list's own continuations
      // have run before the test looks.
      const settle = (end: () => void) => {
        end()
        return new Promise<void>((done) => setTimeout(done))
      }
      asked.push({
        anchor,
        page,
        answer: (reply) => settle(() => resolve(reply)),
        fail: () => settle(() => reject({})),
      })
    })
  // Assigned in the component's setup, which `mount` runs synchronously, so it is there when
  // `setUp` returns.
  let list!: PagedList<string>
  const screen = defineComponent(() => {
    list = usePagedList({ load, ...options })
    return () => list.items.join()
  })
  createApp(screen).mount(document.createElement('div'))
  return { list, asked, last: () => asked.at(-1)! }
}

it('loads page after page until an empty one', async () => {
  const { list, asked, last } = setUp()
  expect(list.state).toBe('loading')
  await last().answer({ items: ['a', 'b'], anchor: 7 })
  expect(list.state).toBe('more')

  // The second call comes while page 2 is under way and asks for nothing more. The numeric anchor
  // 7 goes out as the text '7'.
  list.more()
  list.more()
  expect(asked.map(({ anchor, page }) => [anchor, page])).toEqual([
    ['', 1],
    ['7', 2],
  ])
  await last().answer({ items: ['c'], anchor: 8 })
  list.more()
  await last().answer({ items: [], anchor: 8 })
  expect([list.state, list.items]).toEqual(['ended', ['a', 'b', 'c']])

  list.more()
  expect(asked).toHaveLength(3)
})

it.each([
  ['the anchor 0', { items: ['a', 'b'], anchor: '0' }, 'ended'],
  ['a short page', { items: ['a'], anchor: '5' }, 'ended'],
  ['a full page', { items: ['a', 'b'], anchor: '5' }, 'more'],
  ['a short page that the server calls unfinished', { items: ['a'], ended: false }, 'more'],
  ['a full page that the server calls the last', { items: ['a', 'b'], ended: true }, 'ended'],
  ['an empty first page', { items: [] }, 'empty'],
])('after %s', async (_, reply, state) => {
  // With a page size of 2, one row is a short page and two are a full one. `ended` outweighs that
  // count, and the anchor '0' ends even a full page.
  const { list, last } = setUp({ pageSize: 2 })
  await last().answer(reply)
  expect(list.state).toBe(state)
})

it('drops the answers of older loads', async () => {
  const { list, asked } = setUp()
  await asked[0]!.answer({ items: ['old'], anchor: 1 })
  list.more()
  // Load 0 was the first page, load 1 comes from `more` and load 2 from this refresh. Load 1 is
  // answered last, yet neither its row nor its anchor 3 is taken.
  list.refresh()
  expect(list.items).toEqual(['old'])
  await asked[2]!.answer({ items: ['new'], anchor: 2 })
  await asked[1]!.answer({ items: ['late'], anchor: 3 })
  expect(list.items).toEqual(['new'])
  list.more()
  expect(asked[3]!.anchor).toBe('2')
})

it('asks again for a page that failed, and keeps the rows', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const { list, last } = setUp()
  await last().fail()
  expect(list.state).toBe('failed')
  // `more` repeats the page that failed: page 1 here, and further down page 2 with the anchor '5',
  // where the answer `undefined` is a failure too.
  list.more()
  await last().answer({ items: ['a'], anchor: 5 })

  list.more()
  await last().answer(undefined)
  expect([list.state, list.items]).toEqual(['failed', ['a']])
  list.more()
  expect(last()).toMatchObject({ anchor: '5', page: 2 })
})

it('starts over without rows for another filter', async () => {
  const { list, last } = setUp()
  await last().answer({ items: ['a'], anchor: 5 })
  // Unlike `refresh`, this empties the rows at once, and it goes back to page 1 without an anchor.
  list.restart()
  expect([list.state, list.items]).toEqual(['loading', []])
  expect(last()).toMatchObject({ anchor: '', page: 1 })
})

it('loads the next page when the screen removes the last row', async () => {
  const { list, last } = setUp()
  await last().answer({ items: ['a'], anchor: 5 })
  // Changes the array directly, without a call to the list, which asks for page 2 by the next
  // tick.
  list.items.splice(0, 1)
  await nextTick()
  expect(last().page).toBe(2)
  await last().answer({ items: [] })
  expect(list.state).toBe('empty')
})

it('leaves the first page to the screen if told so', () => {
  const { list, asked } = setUp({ auto: false })
  list.more()
  expect(asked).toHaveLength(0)
  list.refresh()
  expect(asked).toHaveLength(1)
})
