/*
 * Runs a counted list against a fake loader of two pages to pin down how its total follows
 * deletions.
 */
import { expect, test } from 'vitest'
import { noteGone } from '@/core/client/gone'
import { markUserRestored } from '@/core/session/userInfo'
import { useCountedList } from './useCountedList'

test('the total falls with an entry that was deleted, and outlives an empty last page', async () => {
  markUserRestored()
  const counted = useCountedList(async (anchor) =>
    anchor ? { items: [], total: 0 } : { items: [{ id: 't1' }, { id: 't2' }], anchor: '1', total: 12 },
  )
  await counted.list.refresh()
  // Only t2 is among the rows, and its second report changes nothing, so the total falls once,
  // from 12 to 11.
  for (const id of ['s1', 't2', 't2']) noteGone(id)
  expect([counted.list.items, counted.total]).toEqual([[{ id: 't1' }], 11])
  await counted.list.more()
  expect([counted.list.items, counted.total]).toEqual([[{ id: 't1' }], 11])
})
