/*
 * Drives `useWorks` through taps on sorts and tabs. The first test compares the requests that go
 * out; the second lets answers overlap and looks at the rows that remain.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { fakeServer } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import { useWorks } from './useWorks'

const settle = () => vi.advanceTimersByTimeAsync(100)

beforeEach(() => {
  vi.useFakeTimers()
  actAs()
})

it('turns a sort around on a second tap, and begins each tab with the income of today', async () => {
  const server = fakeServer({ getCreatorWorkList: { list: [], anchor: '1' } })
  const { changeType, onSortChange } = useOnPage(useWorks)
  await settle()
  // The second tap on "all" must send `sort_value` 1. The second `changeType(1)` changes nothing
  // in the choice but still asks the server again.
  for (const tap of [() => onSortChange('all'), () => onSortChange('all'), () => changeType(1), () => changeType(1)]) {
    tap()
    await settle()
  }
  expect(server.sent('getCreatorWorkList')).toMatchObject([
    { income_type: 0, sort: 'today', sort_value: 0, anchor: '0', limit: 10 },
    { income_type: 0, sort: 'all', sort_value: 0, anchor: '' },
    { income_type: 0, sort: 'all', sort_value: 1, anchor: '' },
    { income_type: 1, sort: 'today', sort_value: 0, anchor: '' },
    { income_type: 1, sort: 'today', sort_value: 0, anchor: '' },
  ])
})

it('shows no late page of fen among the coins, and loads a page once', async () => {
  // Each title names the income type and the page, such as "1/0", so a row shows which request it
  // came from.
  fakeServer({
    getCreatorWorkList: ({ income_type, anchor }) => ({
      list: Array.from({ length: 10 }, () => ({ title: `${income_type}/${Number(anchor)}` })),
      anchor: String(Number(anchor) + 1),
    }),
  })
  const { list, changeType } = useOnPage(useWorks)
  await settle()
  // This page of cash is still on its way when the tab changes; none of its "0/1" rows may turn up
  // among the gold ones.
  void list.more()
  changeType(1)
  await settle()
  // Two calls in a row must bring page 1 once: 20 rows in the end, not 30.
  void list.more()
  void list.more()
  await settle()
  expect(list.items.map(({ title }) => title)).toEqual([...Array(10).fill('1/0'), ...Array(10).fill('1/1')])
})
