/*
 * Loads promotions from a fake server and passes them on to the mall's link and poster builders,
 * so that both halves are checked together. Cases differ in what is shared: the goods alone, the
 * page of a promotion record, or a related entry. Failures are told apart by result: undefined for
 * what couldn't be loaded, `MISSING` for goods off the shelf.
 */
import { beforeEach, expect, test } from 'vitest'
import { errorCode } from '@/core/server/errorCode'
import { MISSING } from '@/core/use/useRecord'
import { posterDetailOf, promotionDataOf } from '@/features/mall'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { testGoods } from '@/testing/testGoods'
import { actAs } from '@/testing/user'
import type { RelatedEntry } from '../commands'
import { loadPromotion, type ShareRequest } from './loadPromotion'

const goods = testGoods({ id: 'g1', title: '绘本' })
const author_info = { uid: 'u7', name: '宁宁妈', portrait: '', badge: '', fans_num: 0, children: [] }
const blocks = (content: string) => JSON.stringify([{ type: 't_0', content }])
/**
 * The 70 characters exceed the summary limit of 64, so the expected description is cut.
 */
const entry = (more: Partial<RelatedEntry>): RelatedEntry => ({
  ...{ id: 't1', type: 1, title: '用了一学期', content: blocks('好'.repeat(70)), pic_list: [], author_info },
  ...{ earning: 500, comment_num: 0, like_num: 0, ...more },
})
const diary = entry({ id: 'd1', type: 2, content: '' })

/**
 * The `type` of the promotion detail becomes the `sharetype`; a request that brings none can't
 * load without it.
 */
const answers = {
  marketPromotionDetail: { type: 2 },
  shopItemDetail: goods,
  convertShortUrl: { s_url: 'https://s.example/1' },
  cmdGetArticlePosterDetail: { title: '日记', content: blocks('第一天'), author_info },
  diaryList: { list: [{ content_html: blocks('第一天') }] },
}

async function open(request: Partial<ShareRequest>) {
  const loaded = await loadPromotion({ itemId: 'g1', ...request })
  // Throwing here narrows the type for the callers and makes a failed load visible at once.
  if (!loaded || loaded === MISSING) throw new Error('There is nothing to share')
  return loaded
}

beforeEach(() => void actAs())

const GOODS = '/mall-sub-pack/mall-product-detail?productId=g1&share=1'
const ARTICLE = '/pages/index/news/news?id=t1&share=1'
const DIARY = '/community/diary-detail/diary-detail?book_id=d1&share=1'
const ofGoods = { title: expect.stringContaining('绘本') }

// Page type 5 is neither article nor diary, so the link falls back to the goods and ignores page
// `x`. An entry adds its author as `creator_uid`, which the page of a record doesn't have.
test.each<[Partial<ShareRequest>, string, object]>([
  [{}, `${GOODS}&share_uid=me&share_id=`, ofGoods],
  [{ pageType: 5, pageId: 'x', shareId: 'r1' }, `${GOODS}&share_uid=me&share_id=r1`, ofGoods],
  [{ pageType: 1, pageId: 't1', shareId: 'r1' }, `${ARTICLE}&share_uid=me&share_id=r1`, ofGoods],
  [{ entry: entry({}) }, `${ARTICLE}&creator_uid=u7&share_uid=me&share_id=`, { desc: '好'.repeat(64) }],
  [{ entry: diary }, `${DIARY}&creator_uid=u7&share_uid=me&share_id=`, { desc: '看看这位家长的陪学日记' }],
])('the link and the texts of share %#', async (request, path, texts) => {
  fakeServer(answers)
  expect(await promotionDataOf(await open(request))).toMatchObject({ path: `${path}&coupon_id=`, ...texts })
})

// The page of a diary record drops the article's content, whereas a diary entry takes it from the
// first row of `diaryList`.
test.each([
  [{ pageType: 2, pageId: 'd1' }, ''],
  [{ entry: diary }, blocks('第一天')],
])('the poster of diary %# has its content and the short link', async (request, content) => {
  fakeServer(answers)
  expect(await posterDetailOf(await open(request))).toMatchObject({
    list: { content },
    webPageUrl: 'https://s.example/1',
  })
})

// The first case fails on the terms, the second on the goods with an ordinary refusal.
test.each([{ marketPromotionDetail: offline }, { shopItemDetail: refusal(1) }])(
  'nothing is shared after failure %#, also when another goods was before',
  async (failure) => {
    fakeServer(answers)
    // A successful load of `g1` comes first, so anything kept from it would show up in the result
    // for `g2`.
    await open({})
    fakeServer({ ...answers, ...failure })
    expect(await loadPromotion({ itemId: 'g2' })).toBeUndefined()
  },
)

test('a goods that has gone off the shelf is told from a failure', async () => {
  // This one error code yields `MISSING`; refusal 1 above gives undefined.
  fakeServer({ ...answers, shopItemDetail: refusal(errorCode.ERR_ITEM_BEEN_REMOVE) })
  expect(await loadPromotion({ itemId: 'g1' })).toBe(MISSING)
})

test('there is no poster of an article without its content', async () => {
  fakeServer({ ...answers, cmdGetArticlePosterDetail: refusal(1) })
  // The promotion itself still opens, because the article is fetched when the poster asks for it.
  expect(await posterDetailOf(await open({ pageType: 1, pageId: 't1' }))).toBeUndefined()
})
