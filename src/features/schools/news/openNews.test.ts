/*
 * Taps on news entries and checks which comment requests go out and which reader addresses are
 * opened. One test walks through a double tap, a refused request and a lost network in turn, so
 * the expected pages at the end sum up all of it.
 */
import { expect, test, vi } from 'vitest'
import { currentLoading } from '@/kit/overlays/notices'
import { push } from '@/kit/pages'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { openedPages } from '@/testing/opened'
import { actAs } from '@/testing/user'
import { openNews } from './openNews'

vi.mock('@/kit/pages', { spy: true })

test('an entry opens once with its category and its count of comments, and not without a network', async () => {
  vi.mocked(push).mockResolvedValue(undefined)
  actAs()
  const server = fakeServer({ viewCommentsList: { comments_list: [{}, {}] } })
  const article = { threadId: 'f1', tag_dist: [3, 12] }
  // Not awaited in between: the second tap falls into the first one's run and is dropped.
  const taps = [openNews(article), openNews(article)]
  expect(currentLoading.value, 'the reader must not open over a page to which the user has gone').toMatchObject({
    mask: true,
  })
  await Promise.all(taps)
  // A refusal still opens the thread, with 0 comments, and an empty `tag_dist` leaves out the
  // category.
  server.answer({ viewCommentsList: refusal(2) })
  await openNews({ threadId: 't1', tag_dist: [] })
  expect(server.sent('viewCommentsList').map(({ pageType }) => pageType)).toEqual([0, 1])
  server.answer({ viewCommentsList: offline })
  await openNews(article)

  expect(openedPages()).toEqual([
    '/pages/index/news/news?id=f1&category=12&comments=2',
    '/pages/index/news/news?id=t1&comments=0',
  ])
})
