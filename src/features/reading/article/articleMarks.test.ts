/*
 * Likes and collects articles of three kinds, then compares the requests sent with the state shown
 * afterwards. The article object itself is not replaced between the steps, so the changed state
 * has to come from the marks kept beside it. A visitor goes through the same calls and must leave
 * no trace.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { newThreadType } from '@/core/content/enums'
import { shownLike, toggleLike } from '@/core/content/people/likes'
import { USER_AUTH } from '@/core/session/userAuth'
import { push } from '@/kit/pages'
import { fakeServer } from '@/testing/fakeServer'
import { testArticle, testBook } from '@/testing/testArticle'
import { actAs } from '@/testing/user'
import { collectionOf, likeOfNews, onCollectNews } from './articleMarks'

vi.mock('@/kit/pages', async (original) => ({ ...(await original<object>()), push: vi.fn() }))

beforeEach(() => actAs())

const serve = () =>
  fakeServer({
    likeOperate: {},
    // Echoes the requested operation as the new state: 1 once collected, 0 once removed.
    collectOperate: ({ operateType }) => ({ cur_state: operateType }),
  })

// The id and type differ between the two actions. An entry is liked as 'd1' with type 10 but
// collected as its book 'd9' with type 13. The 'f' of 'f1' makes it collected as type 4, though it
// is liked as type 1 like a thread.
it.each([
  ['a thread', 't1', {}, 1, ['t1', 1]],
  ['a feed article', 'f1', { type: newThreadType.FEED }, 1, ['f1', 4]],
  ['a diary entry', 'd1', { type: newThreadType.DIARY, book: testBook }, 10, ['d9', 13]],
])('likes and collects %s', async (_, id, more, likeType, [collectedId, collectType]) => {
  const server = serve()
  const article = testArticle(more)
  toggleLike(likeOfNews(id, article))
  await onCollectNews(id, article)
  expect(collectionOf(id, article)).toMatchObject({ isOn: true, count: 6 })
  // The same call now finds the article collected and so sends 0, which takes the count from 6
  // back to 5.
  await onCollectNews(id, article)
  expect(server.arrived.map(({ data }) => data)).toEqual([
    { type: likeType, id, operateType: 1 },
    { type: collectType, id: collectedId, operateType: 1 },
    { type: collectType, id: collectedId, operateType: 0 },
  ])
  expect(collectionOf(id, article)).toMatchObject({ isOn: false, count: 5 })
  expect(shownLike(likeOfNews(id, article))).toEqual({ isOn: true, count: 6 })
})

it('asks a visitor to log in and changes nothing', async () => {
  actAs(USER_AUTH.VISTOR, 'visitor')
  const server = serve()
  const article = testArticle()
  toggleLike(likeOfNews('t1', article))
  await onCollectNews('t1', article)
  expect([shownLike(likeOfNews('t1', article)), collectionOf('t1', article)]).toMatchObject(
    Array(2).fill({ isOn: false }),
  )
  // Nothing reached the server, and each of the two attempts opened a page.
  expect([server.arrived, vi.mocked(push).mock.calls.length]).toEqual([[], 2])
})
