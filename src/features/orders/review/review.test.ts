/*
 * Exercises the reward arithmetic, the choice of lines that can be reviewed, and the review form
 * against a fake server. The pure functions get orders built from partial lines, so each case
 * names just the fields that matter to it. The form tests first act as a user, then set the
 * server's answer, submit, and read the outcome from toasts, opened pages and the commands that
 * arrived.
 */
import { expect, test, vi } from 'vitest'
import { errorCode } from '@/core/client/requests'
import { EditorType } from '@/core/content/writing/editorType'
import { editorMgr } from '@/features/publishing'
import { shown } from '@/kit/overlays/shown'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { openedPages } from '@/testing/opened'
import { actAs, toastText } from '@/testing/user'
import type { ShopOrder, ShopOrderItem } from '../records'
import { getGoldRules, getReviewRates, purchaseGold, reviewGold } from './gold'
import { isOpenToReview, linesToReview, postAboutGoods } from './reviewEntry'
import { useGoodsReview } from './useGoodsReview'

vi.mock('@/kit/pages')
vi.mock('@/core/use/keepTyped')

const orderOf = (...items: Partial<ShopOrderItem>[]) => ({ reward_gift: 0, items }) as ShopOrder
const LINE = { order_id: '1', item_id: '2', store_id: '3' }

test('a purchase earns a coin for each whole 10 yuan, and a gift none', () => {
  // The goods are worth 2550 × 2 + 5000 = 10100 fen, and 10100 / 1000 rounds down to 10 coins.
  // Rounding happens on the sum, not per line.
  const order = orderOf({ price: 2550, num: 2 }, { price: 5000, num: 1 })
  expect(purchaseGold(order)).toBe(10)
  expect(purchaseGold(orderOf({ price: 9999, num: 1 }))).toBe(9)
  expect(purchaseGold({ ...order, reward_gift: 1 })).toBe(0)
})

// The threshold is 50 yuan, or 5000 fen, and has to be exceeded: 5000 still earns the small reward
// and 5001 the large one. A refund under way changes nothing, while an existing comment_id takes
// the line out of the sum.
test.each([
  [{ actual_price: 5000 }, 5],
  [{ actual_price: 5001 }, 10],
  [{ actual_price: 5001, refund_status: 1 }, 10],
  [{ actual_price: 5001, comment_id: 'c' }, 0],
])('the review of %o promises %i coins', async (line, coins) => {
  fakeServer()
  expect(reviewGold(orderOf(line).items, await getReviewRates())).toBe(coins)
})

test('the rules add up the coins for text and pictures', async () => {
  fakeServer()
  const [below, above] = await getGoldRules()
  expect(below.rewards).toEqual(['图文并茂的评价：5金币', '纯文字评价：2金币', '纯图片评价：3金币'])
  expect(above.condition).toContain('50元以上')
})

// The two functions treat 0 differently. isOpenToReview reads a missing status as 0 and accepts
// it, but linesToReview keeps just a missing status or a failed refund, so 0 leaves the order open
// with no line to review.
test.each([
  [undefined, true, 1],
  [null, true, 1],
  [0, true, 0],
  [2, false, 0],
  [3, true, 1],
  [5, false, 0],
])('with the refund status %s the order is open to review: %s, with %i lines', (refund_status, isOpen, lines) => {
  const order = orderOf({ refund_status })
  expect([isOpenToReview(order), linesToReview(order).length]).toEqual([isOpen, lines])
})

test('a review of blanks is not sent, and any other only once', async () => {
  actAs()
  const server = fakeServer({ shopCommentAdd: { comment_id: 'c', gold: 2 } })
  const { form, submit, mayLeave } = useGoodsReview(LINE)
  form.content = '  '
  await submit()
  expect(toastText()).toBe('请填写评价内容或添加图片')

  form.content = ' 很好 '
  // The two calls made together are held to one request by oneAtATime. The third comes after the
  // reply and is stopped by accepted.
  await Promise.all([submit(), submit()])
  await submit()
  expect(server.sent('shopCommentAdd')).toEqual([{ ...LINE, content: '很好', pic: [] }])
  expect(await mayLeave()).toBe(true)
})

test('a buyer who gets no answer is led to the list, which marks the goods that are reviewed', async () => {
  actAs()
  fakeServer({ shopCommentAdd: offline })
  const { form, submit } = useGoodsReview(LINE)
  form.content = '很好'
  await submit()
  // Confirming the warning about the unknown outcome is what opens the list.
  shown.at(-1)!.close('confirm')
  expect(openedPages()).toEqual(['/mine/order/order?id=-1'])
})

test.each([
  [errorCode.ERR_ORDER_BEEN_COMMENT, '状态已变化，请重新查看'],
  [errorCode.ERR_WEIXIN_CONTENT_SECURITY, '内容里有不合适的文字或图片，请修改后再试'],
])('the refusal %i is told, and the text stays', async (code, message) => {
  actAs()
  fakeServer({ shopCommentAdd: refusal(code) })
  const { form, accepted, submit } = useGoodsReview(LINE)
  form.content = '很好'
  await submit()
  expect([toastText(), form.content, accepted.value]).toEqual([message, '很好', undefined])
})

test('a goods is reviewed, and that of an education app gets a thread in the circle of the app', async () => {
  actAs()
  fakeServer()
  const postAbout = (app_id?: string) => postAboutGoods(orderOf({ item_id: '7', title: '台灯', app_id }).items[0]!)
  await postAbout()
  expect(openedPages().at(-1)).toBe(`/community/post/post?editorType=${EditorType.Review}&goodsId=7&goodsName=台灯`)
  // With an app id the goods travel in the editor's state and not in the address, so both are
  // checked.
  await postAbout('a1')
  expect(editorMgr.getEditor(EditorType.Post)).toMatchObject({ goodsId: '7', goodsName: '台灯', parentApp: 'a1' })
  expect(openedPages().at(-1)).toBe(`/community/post/post?editorType=${EditorType.Post}`)
})
