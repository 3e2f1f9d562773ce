/*
 * Follows a tap on a card from `openCard` to the page that is pushed and the report that is sent.
 * `push` is a spy, so no page opens and its arguments can be read back.
 */
import { expect, it, vi } from 'vitest'
import { submit } from '@/core/client/requests'
import { newThreadType } from '@/core/content/enums'
import { push } from '@/kit/pages'
import { writeQuery } from '@/kit/pages/address'
import { fakeServer } from '@/testing/fakeServer'
import { actAs } from '@/testing/user'
import { toFeedItem } from '../cards/feedItem'
import { openCard } from './openCard'

vi.mock('@/kit/pages', async (original) => ({ ...(await original<object>()), push: vi.fn() }))

const { VIDEO, DIARY, ASK, FEED } = newThreadType

function cardOf(threadId: string, type?: number) {
  // Cards are made by the real `toFeedItem`, so a missing type reaches `openCard` as -1, as it
  // does in the feed.
  const author_info = { uid: 'friend', name: '', portrait: '', badge: '', fans_num: 0, children: [] }
  const entry = { threadId, type, author_info, title: '', thumbnails: [], timestamp: 0, source_type: -1 }
  return toFeedItem({ ...entry, comments: 3, likes: 5, diarybook_id: 'd20' }, 0)
}

// A type without a page of its own, and a missing one, end at the article page, which also gets
// the counts of comments and likes. A diary shares that page but takes its own parameters.
it.each([
  ['t1', VIDEO, '/community/video/video-details?id=t1&index=0'],
  ['d1', DIARY, '/pages/index/news/news?id=d1&bid=d20&is_desc=1&form=diary'],
  ['q1', ASK, '/community/faqs/question-detail/question-detail?questionId=q1&index=0'],
  ['f1', FEED, '/pages/index/news/news?id=f1&category=0&index=0&comments=3&likes=5'],
  ['t2', undefined, '/pages/index/news/news?id=t2&category=0&index=0&comments=3&likes=5'],
])('opens %s of type %s, and tells the server', async (threadId, type, page) => {
  actAs()
  const server = fakeServer({ cmdReadFromRecommend: {} })
  openCard(cardOf(threadId, type))
  const [route, query = {}] = vi.mocked(push).mock.lastCall!
  // Route and query are joined into one address, so names, values and their order are checked
  // together.
  expect(`${route}?${writeQuery(query)}`).toBe(page)
  // The report isn't sent within the call, so the test has to wait for it.
  await vi.waitFor(() => expect(server.sent('cmdReadFromRecommend')).toEqual([{ thread_id: threadId }]))
})

it('lets what the reader does next go before the reports of what she has read', async () => {
  actAs()
  const server = fakeServer({ cmdReadFromRecommend: {}, likeOperate: {} })
  // Both reports are waiting when the like is submitted; it arrives first because they are sent
  // with `canBeOvertaken`.
  for (const id of ['t1', 't2']) openCard(cardOf(id))
  await submit('likeOperate', { type: 1, id: 't2', operateType: 1 })
  expect(server.arrived[0]?.name).toBe('likeOperate')
})
