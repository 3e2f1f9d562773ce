/*
 * Checks the two lists below a goods, the buyers' comments and the review threads, against a fake
 * server. Each test starts with a signed-in user, lets the composable load by itself and polls
 * until the list has settled. The assertions then compare what is shown with what was sent to the
 * server.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { isMarked } from '@/core/content/people/marks'
import { commitTemporaryConfig, getTemporaryConfig } from '@/core/session/temporaryConfig'
import { USER_AUTH } from '@/core/session/userAuth'
import { push } from '@/kit/pages'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { actAs } from '@/testing/user'
import { useGoodsReviews } from './goodsReviews'
import { useGoodsComments } from './useGoodsComments'

// Keeps the rest of the module and replaces push alone, so that the login test can read the target
// without a real page change.
vi.mock('@/kit/pages', async (original) => ({ ...(await original()), push: vi.fn() }))

beforeEach(() => actAs())

describe('the comments of buyers', () => {
  async function loadComments() {
    const list = [
      { id: 'a', likes: 3 },
      { id: 'b', likes: 1 },
    ]
    const server = fakeServer({
      shopCommentList: { total_num: 2, anchor: '0', list },
      getMyRelations: { like_list: ['b'] },
      shopCommentLike: {},
    })
    const comments = useGoodsComments('g1')
    // The items are read after this wait, since before it the list is still empty and first and
    // second would be undefined.
    await expect.poll(() => comments.list.state).toBe('ended')
    return { server, comments, first: comments.list.items[0]!, second: comments.list.items[1]! }
  }

  it('counts a like once the server has taken it, and a double tap as one', async () => {
    const { server, comments, first, second } = await loadComments()
    // Reads the marks over the is_like that was loaded, because a like changes the mark and not
    // the item.
    const shown = () => [first, second].map(({ id, is_like }) => isMarked('like', id, is_like))
    // Neither call is awaited, so the second comes while the first is still running and must be
    // swallowed; a single request for "a" is expected below.
    const taps = [comments.likeComment('a', true), comments.likeComment('a', true)]
    // Runs before any answer can arrive, so "a" must still show as not liked.
    expect(shown()).toEqual([false, true])
    await Promise.all(taps)
    await comments.likeComment('b', false)
    expect(server.sent('shopCommentLike')).toEqual([
      { id: 'a', is_like: true },
      { id: 'b', is_like: false },
    ])

    // The server now refuses, so "a" has to keep the like it got above.
    server.answer({ shopCommentLike: refusal(99) })
    await comments.likeComment('a', false)
    expect(shown()).toEqual([true, false])
  })

  it('sends a visitor who likes to the login', async () => {
    actAs(USER_AUTH.VISTOR)
    const { server, comments } = await loadComments()
    await comments.likeComment('a', true)
    expect(server.sent('shopCommentLike')).toEqual([])
    expect(vi.mocked(push).mock.lastCall?.[0]).toContain('login')
  })
})

describe('the reviews', () => {
  const author_info = { uid: 'u', name: '', portrait: '', badge: '', fans_num: 0, children: [] }
  const review = (threadId: string) => ({ threadId, title: '', thumbnails: [], timestamp: 1, author_info })

  it.each([
    ['of this goods heads the list', 'new', 'g1', ['new', 't1', 't2']],
    ['that names no goods heads it too', 'new', undefined, ['new', 't1', 't2']],
    ['that is listed already moves to the head', 't2', 'g1', ['t2', 't1']],
    ['of another goods is dropped', 'new', 'g2', ['t1', 't2']],
  ])('a new review %s', async (_, threadId, item_id, ids) => {
    fakeServer({ getShopReviewList: { anchor: '1', list: [review('t1'), review('t2')] } })
    commitTemporaryConfig('cachePostReview', { ...review(threadId), category: 40, item_id })
    const { list, showPostReviewAtFirst } = useGoodsReviews('g1')
    await showPostReviewAtFirst()
    // A review of another goods is dropped without waiting for the first load, so the two listed
    // threads may still be on their way here.
    await expect.poll(() => list.items.map(({ id }) => id)).toEqual(ids)
    expect(getTemporaryConfig('cachePostReview')).toBeNull()
  })

  it('pages from the anchor "0", and lists once what comes with two pages', async () => {
    const ten = Array.from({ length: 10 }, (_, index) => review(`t${index}`))
    const server = fakeServer({
      // The first answer is a full page, which leaves the list open. The second repeats t9 and
      // adds t10: 10 + 2 - 1 gives 11 items, and two threads are too few for a full page, so the
      // list ends.
      getShopReviewList: ({ anchor }) => ({ anchor: '1', list: anchor === '0' ? ten : [review('t9'), review('t10')] }),
    })
    const { list } = useGoodsReviews('g1')
    await expect.poll(() => list.state).toBe('more')
    await list.more()
    expect(server.sent('getShopReviewList').map(({ anchor }) => anchor)).toEqual(['0', '1'])
    expect([list.items.length, list.state]).toEqual([11, 'ended'])
  })
})
