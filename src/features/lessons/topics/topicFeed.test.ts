/*
 * Runs the feed of a topic tab against a fake server, and then the opening of its cards with push
 * mocked. The list is followed page by page to its end, while the card cases compare only the
 * telling part of each address.
 */
import { expect, test, vi } from 'vitest'
import { newThreadType } from '@/core/content/enums'
import { toFeedItem } from '@/features/feed'
import { push } from '@/kit/pages'
import { fakeServer } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { openedPages } from '@/testing/opened'
import { threadEntry } from '@/testing/threads'
import { goArticleDetail, useTopicFeed } from './topicFeed'

vi.mock('@/kit/pages', async (original) => ({ ...(await original<object>()), push: vi.fn() }))

test('only an empty page ends a tab, and an article of the editors has its summary', async () => {
  const content_html = JSON.stringify({ content_list: [{ type: 't_0', content: '早睡' }] })
  // A page with a single entry still leaves the state at "more"; the third, empty page sets
  // "ended".
  const pages = [[threadEntry('f1', { content_html })], [threadEntry('t2')], []]
  fakeServer({ getFamEduMessages: () => ({ content_list: pages.shift(), anchor: '0' }) })
  const subject = { type: '1', subject: '2', unit: '201' }
  const { list } = useOnPage(() => useTopicFeed(subject, { id: 6, type: 6, name: '文章' }, 0))
  await expect.poll(() => list.state).toBe('more')
  await list.more()
  await list.more()
  expect(list.state).toBe('ended')
  expect(list.items).toMatchObject([{ card: { content: '早睡' } }, { card: { id: 't2' } }])
})

// An id starting with "s" is an answer, so its ask_id q7 is opened instead of s1.
test.each([
  ['s1', { ask_id: 'q7' }, 'question-detail?questionId=q7&lastPageRoute='],
  ['q1', { type: newThreadType.ASK }, 'question-detail?questionId=q1'],
  ['t1', { type: newThreadType.VIDEO }, 'video-details?id=t1&index=4'],
])('the card %s opens on the page of its kind', (id, rest, address) => {
  // The mock is shared by all rows, so calls of an earlier row would be counted in this one.
  vi.mocked(push).mockClear()
  goArticleDetail(toFeedItem(threadEntry(id, rest), 4), 4)
  expect(openedPages()).toEqual([expect.stringContaining(address)])
})
