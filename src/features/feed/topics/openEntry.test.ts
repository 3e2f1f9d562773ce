/*
 * Turns thread entries into feed items, opens them with openEntry and compares the address that
 * reached the mocked push. The rest of the pages module stays real.
 */
import { expect, it, vi } from 'vitest'
import { newThreadType } from '@/core/content/enums'
import { openedPages } from '@/testing/opened'
import { threadEntry } from '@/testing/threads'
import { toFeedItem } from '../cards/feedItem'
import { openEntry } from './openEntry'

vi.mock('@/kit/pages', async (original) => ({ ...(await original<object>()), push: vi.fn() }))

const { VIDEO, DIARY } = newThreadType

// The id's first letter outranks the type: q1 opens as a question although it is a VIDEO. A diary
// entry opens as news once it names a diarybook_id.
it.each([
  ['s1', { ask_id: 'q1' }, 'answer-detail?questionId=q1&answerId=s1'],
  ['q1', { type: VIDEO }, 'question-detail?questionId=q1&index=4&lastPageRoute='],
  ['d1', { type: VIDEO }, 'video-details?id=d1&index=4'],
  ['d1', { type: DIARY }, 'diary-detail?book_id=d1'],
  ['d2', { type: DIARY, diarybook_id: 'd1' }, 'news?id=d2&bid=d1'],
  ['t1', { comments: 3, likes: 5 }, 'news?id=t1&category=13&index=4&comments=3&likes=5'],
])('opens %s with %j', (id, entry, address) => {
  openEntry(toFeedItem(threadEntry(id, entry), 4), 4, 13)
  expect(openedPages().at(-1)).toContain(address)
})
