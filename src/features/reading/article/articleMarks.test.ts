import { beforeEach, expect, it, vi } from 'vitest'
import { newThreadType } from '@/core/content/enums'
import { shownLike, toggleLike } from '@/core/content/people/likes'
import { USER_AUTH } from '@/core/session/userAuth'
import { push } from '@/kit/pages'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { testArticle, testBook } from '@/testing/testArticle'
import { actAs, toastText } from '@/testing/user'
import { likeOfNews, onCollectNews, onFocusUser } from './articleMarks'

vi.mock('@/kit/pages', async (original) => ({ ...(await original<object>()), push: vi.fn() }))

beforeEach(() => actAs())

const serve = () =>
  fakeServer({
    likeOperate: {},
    collectOperate: ({ operateType }) => ({ cur_state: operateType }),
    focusUser: ({ operateType }) => ({ cur_state: operateType }),
  })

it.each([
  ['a thread', 't1', {}, 1, ['t1', 1]],
  ['a feed article', 'f1', { type: newThreadType.FEED }, 1, ['f1', 4]],
  ['a diary entry', 'd1', { type: newThreadType.DIARY, book: testBook }, 10, ['d9', 13]],
])('likes and collects %s', async (_, id, more, likeType, [collectedId, collectType]) => {
  const server = serve()
  const article = testArticle(more)
  toggleLike(likeOfNews(id, article))
  await Promise.all([onCollectNews(id, article), onCollectNews(id, article)])
  expect(article.collect_count).toBe(6)
  await onCollectNews(id, article)
  expect(server.arrived.map(({ data }) => data)).toEqual([
    { type: likeType, id, operateType: 1 },
    { type: collectType, id: collectedId, operateType: 1 },
    { type: collectType, id: collectedId, operateType: 1 },
    { type: collectType, id: collectedId, operateType: 0 },
  ])
  expect(article).toMatchObject({ is_collect: 0, collect_count: 5 })
  expect(shownLike(likeOfNews(id, article))).toEqual({ isOn: true, count: 6 })
})

it.each([
  ['refuses', refusal(99), '操作失败，请重试'],
  ['is out of reach', offline, expect.stringContaining('网络')],
])('follows the author, and says so when the server then %s', async (_, focusUser, message) => {
  const server = serve()
  const article = testArticle()
  await onFocusUser(article)
  expect(article.is_focus).toBe(1)
  server.answer({ focusUser })
  await onFocusUser(article)
  expect([article.is_focus, toastText()]).toEqual([1, message])
})

it('asks a visitor to log in and changes nothing', async () => {
  actAs(USER_AUTH.VISTOR)
  const server = serve()
  const article = testArticle()
  toggleLike(likeOfNews('t1', article))
  await onCollectNews('t1', article)
  await onFocusUser(article)
  expect([article, server.arrived, vi.mocked(push).mock.calls.length]).toEqual([testArticle(), [], 3])
})
