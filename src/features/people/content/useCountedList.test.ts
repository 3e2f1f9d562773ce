import { expect, test } from 'vitest'
import { markUserRestored } from '@/core/session/userInfo'
import { useCountedList } from './useCountedList'

test('the total falls only with an entry that was in the list, and outlives an empty last page', async () => {
  markUserRestored()
  const counted = useCountedList(async (anchor) =>
    anchor ? { items: [], total: 0 } : { items: [{ id: 't1' }, { id: 't2' }], anchor: '1', total: 12 },
  )
  await counted.list.refresh()
  await counted.list.more()

  expect(['s1', 't2', 't2'].map(counted.remove)).toEqual([false, true, false])
  expect(counted.list.items).toEqual([{ id: 't1' }])
  expect(counted.total).toBe(11)
})
