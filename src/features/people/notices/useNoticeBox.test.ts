/*
 * Checks that a notice box skips empty pages while the anchors still lead on, and which times
 * count as new.
 */
import { expect, it, vi } from 'vitest'
import { markUserRestored } from '@/core/session/userInfo'
import { useOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import { useNoticeBox } from './useNoticeBox'

it('goes on past a page without rows, and ends only at the last anchor', async () => {
  actAs()
  markUserRestored()
  // The first load passes page 0 and stops at page 1 with 'a'. `more` passes page 2 and ends at
  // page 3, whose anchor is '0'.
  const pages = [[], ['a'], [], []]
  const { list, isNew } = useOnPage(() =>
    useNoticeBox(
      async (from) => ({ rows: pages[Number(from)]!, anchor: String((Number(from) + 1) % 4), last_time: 50 }),
      ({ rows }) => rows,
    ),
  )
  await vi.waitFor(() => expect(list.state).toBe('more'))
  await list.more()
  expect([list.items, list.state]).toEqual([['a'], 'ended'])
  // A notice as old as the last opening is not new.
  expect([50, 51].map(isNew)).toEqual([false, true])
})
