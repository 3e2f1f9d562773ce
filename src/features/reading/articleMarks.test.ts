/*
 * Runs the like, collect and follow handlers on a test article and checks both the requests they
 * send and the fields they change in place. The fake server answers each accepted request with the
 * asked operation as the new state. The login is shared state, so it is set again before each
 * test, and the visitor test replaces it with its own.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { newThreadType } from '@/core/content/enums'
import { command } from '@/core/server/client'
import { userInfo } from '@/core/user/userConfig'
import { push } from '@/kit/pages'
import { fakeServer } from '@/testing/fakeServer'
import { testArticle, testBook } from '@/testing/testArticle'
import { onCollectNews, onFocusUser, onLikeNews } from './articleMarks'

vi.mock('@/kit/io/http')
vi.mock('@/core/server/errorText')
vi.mock('@/kit/overlays')
vi.mock('@/kit/pages', async (original) => ({ ...(await original<object>()), push: vi.fn() }))

beforeEach(() => userInfo.commit('onLogin', { uid: '1', token: 'token-2' }))

const serve = () =>
  fakeServer({
    [command.collectOperate]: ({ operateType }) => ({ retcode: 0, body: { cur_state: operateType } }),
    [command.focusUser]: ({ target_uid, operateType }) =>
      target_uid === 'refused' ? { retcode: 99 } : { retcode: 0, body: { cur_state: operateType } },
  })

// Both simultaneous collects send operateType 1, as neither has an answer yet, but the count goes
// up once, from 5 to 6. The third call sends 0 and brings it back to 5. A diary entry is liked
// under its own id, d1, but collected under the id of its book, d9.
it.each([
  ['a thread', 't1', {}, 1, ['t1', 1]],
  ['a feed article', 'f1', { type: newThreadType.FEED }, 1, ['f1', 4]],
  ['a diary entry', 'd1', { type: newThreadType.DIARY, book: testBook }, 10, ['d9', 13]],
])('likes and collects %s', async (_, id, more, likeType, [collectedId, collectType]) => {
  const arrived = serve()
  const article = testArticle(more)
  onLikeNews(id, article)
  await Promise.all([onCollectNews(id, article), onCollectNews(id, article)])
  expect(article.collect_count).toBe(6)
  await onCollectNews(id, article)
  expect(arrived.map(([, , data]) => data)).toEqual([
    { type: likeType, id, operateType: 1 },
    { type: collectType, id: collectedId, operateType: 1 },
    { type: collectType, id: collectedId, operateType: 1 },
    { type: collectType, id: collectedId, operateType: 0 },
  ])
  expect(article).toMatchObject({ is_like: 1, like_count: 6, is_collect: 0, collect_count: 5 })
})

it('follows the author as far as the server does', async () => {
  serve()
  const article = testArticle()
  await onFocusUser(article)
  expect(article.is_focus).toBe(1)
  // The server refuses this uid with 99, so the state from the first answer must stay.
  article.author_info.uid = 'refused'
  await onFocusUser(article)
  expect(article.is_focus).toBe(1)
})

it('asks a visitor to log in and changes nothing', async () => {
  userInfo.commit('onLogin', { uid: '2', token: 'token-0' })
  const arrived = serve()
  const article = testArticle()
  onLikeNews('t1', article)
  await onCollectNews('t1', article)
  await onFocusUser(article)
  // Each of the three handlers calls push once and sends nothing.
  expect([article, arrived, vi.mocked(push).mock.calls.length]).toEqual([testArticle(), [], 3])
})
