/*
 * Runs `KsList` together with the real `usePagedList`, so that paging, end text, retry and refresh
 * are tested as one. The in-view directive is mocked to fire as soon as it mounts, which makes the
 * list ask for pages until something stops it. The tests differ in what stops it: an empty page, a
 * failure, repeated rows or `ended`.
 */
import { expect, it, vi } from 'vitest'
import { createApp, defineComponent, h, nextTick } from 'vue'
import { markUserRestored } from '@/core/session/userInfo'
import { type ListPage, usePagedList } from '@/core/use/lists/usePagedList'
import { onPullDown } from '@/kit/pages'
import KsList from './KsList.vue'

// Only `onPullDown` is replaced, to get hold of the handler that the list registers.
vi.mock('@/kit/pages', async (original) => ({ ...(await original<object>()), onPullDown: vi.fn() }))
// The end of the list is always in sight: the rows never fill the screen.
vi.mock('@/kit/browser/inView', () => ({ vInView: { mounted: (_: Element, { value }: { value(): void }) => value() } }))

type Load = (anchor: string, page: number) => Promise<ListPage<string> | undefined>

markUserRestored()

function show(load: Load) {
  const screen = defineComponent(() => {
    const list = usePagedList({ load, idOf: (item) => item })
    return () =>
      h(
        KsList<string>,
        { list, endFrom: 3 },
        { default: ({ items }: { items: string[] }) => items.map((item) => h('b', item)) },
      )
  })
  const root = document.createElement('div')
  createApp(screen).mount(root)
  return root
}

/**
 * A load passes through several promises and redraws, so one tick is not enough.
 */
const settle = async () => {
  for (let turn = 0; turn < 20; turn++) await nextTick()
}

it('loads pages until the screen is full or the list ends', async () => {
  const root = show(async (_, page) => ({ items: page < 4 ? [`${page}`] : [] }))
  expect(root.querySelector('.bone')).not.toBeNull()
  await settle()
  // Page 4 is empty and ends the list; its three rows just reach `endFrom`, so the end text shows.
  expect(root.textContent).toBe('123已经到底了')
})

it('does not repeat a failed page by itself, but when the user asks', async () => {
  const load = vi.fn<Load>(async (_, page) => (page === 1 ? { items: ['1'] } : undefined))
  const root = show(load)
  await settle()
  // Page 1 and the failed page 2. The end is still in sight, yet no third call follows.
  expect(load).toHaveBeenCalledTimes(2)
  load.mockResolvedValue({ items: [] })
  root.querySelector('button')?.click()
  await settle()
  expect(load).toHaveBeenCalledTimes(3)
  expect(root.textContent).toBe('1')
})

it('asks a server that only repeats its rows once a second', async () => {
  vi.useFakeTimers()
  const load = vi.fn<Load>(async () => ({ items: ['1'] }))
  show(load)
  await vi.advanceTimersByTimeAsync(3500)
  // Two calls at the start, then one at each of the seconds 1, 2 and 3.
  expect(load).toHaveBeenCalledTimes(5)
  vi.useRealTimers()
})

it('says when there is nothing, and refreshes with the page', async () => {
  const load = vi.fn<Load>(async () => ({ items: [] }))
  const root = show(load)
  await settle()
  expect(root.textContent).toContain('暂时没有内容')
  load.mockResolvedValue({ items: ['new'], ended: true })
  // Plays the user's pull by calling the handler registered last.
  await vi.mocked(onPullDown).mock.lastCall?.[0]()
  await settle()
  expect(root.textContent).toBe('new')
})
