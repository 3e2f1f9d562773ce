/*
 * Checks that `loadFeedback` goes on past a page without a message to show, and that `rowsOf`
 * turns the list round and gives messages of the same instant a single time.
 */
import { expect, test } from 'vitest'
import { fakeServer } from '@/testing/fakeServer'
import { loadFeedback, rowsOf } from './conversation'

const at = (minute: number) => new Date(2026, 4, 3, 9, minute).getTime() / 1000
const message = (content: string, minute: number, type = 0) => ({ content, ts: at(minute), type, is_edit: 0 })

test('a page with nothing to show is passed over, and one instant has one time', async () => {
  // Type 2 is filtered out, which leaves nothing, so the anchor 'older' is asked for next.
  const hidden = { feedback_list: [message('note', 9, 2)], anchor: 'older' }
  const older = { feedback_list: [message('c', 8), message('b', 5, 1), message('a', 5)], anchor: '0' }
  fakeServer({ getFeedback: ({ anchor }) => (anchor ? older : hidden) })
  const page = await loadFeedback('')
  expect(page?.ended).toBe(true)
  expect(rowsOf(page!.items).map(({ content, time }) => content + time)).toEqual(['a5月3日 9:5', 'b', 'c5月3日 9:8'])
})
