/*
 * Checks that `openFound` chooses the page by the card's type, and that two overlapping taps open
 * it once. `push` is mocked, so no page really opens.
 */
import { expect, test, vi } from 'vitest'
import { toFeedItem } from '@/features/feed'
import { push } from '@/kit/pages'
import { fakeServer, offline } from '@/testing/fakeServer'
import { openedPages } from '@/testing/opened'
import { threadEntry } from '@/testing/threads'
import { openFound } from './openFound'

vi.mock('@/kit/pages', async (original) => ({ ...(await original()), push: vi.fn() }))

// The category is the last of `tag_dist`: [11, 14] gives 14, and no tags give 0.
test.each([
  ['f1', { tag_dist: [11, 14] }, /news\?.*category=14&comments=2$/],
  ['t1', { tag_dist: undefined }, /news\?.*category=0&comments=0$/],
  ['t2', { type: 2 }, /video-details\?id=t2$/],
  ['q1', { type: 5 }, /question-detail\?questionId=q1$/],
  ['d1', { type: 3, diarybook_id: 'd9' }, /news\?.*bid=d9/],
])('a double tap on %s opens its page once', async (id, fields, address) => {
  fakeServer({ viewCommentsList: ({ pageType }) => (pageType === 0 ? { comments_list: [{}, {}] } : offline()) })
  // The mock is shared by the rows, so the calls of the row before must go.
  vi.mocked(push).mockClear()
  const card = toFeedItem(threadEntry(id, fields), 0)
  // Both taps start before either has finished; awaited in turn, they would rightly open two
  // pages.
  await Promise.all([openFound(card), openFound(card)])
  expect(openedPages()).toEqual([expect.stringMatching(address)])
})
