/*
 * Opens pages in a very narrow viewport and checks that their content still fits. The first group
 * covers whole pages, the second covers dialogs, which are also checked for barriers. Both wait
 * for a known text or dialog before they measure.
 */
import { expect, test } from 'vitest'
import { press } from './support/actions.ts'
import { serveApp } from './support/browser.ts'
import { barriers, readableText, tooWide } from './support/inspect.ts'

const { open, signedIn } = await serveApp()

/** What a phone of 375 px shows of a page that its browser enlarges to twice its size */
const ENLARGED = { viewport: { width: 188, height: 406 } }

// Each row holds an address and a text that appears once the page has its content.
test.each([
  ['/pages/index/index', '评论'],
  ['/pages/mall-hall/mall-hall', '最新上架'],
  ['/mall-sub-pack/mall-product-detail?productId=2001', '英语分级读物'],
  ['/mall-sub-pack/mall-product-cart', '洞洞铅笔'],
  ['/mall-sub-pack/mall-product-order?curBuyProduct={"id":"3011","store_id":"1_2","count":2,"phone":""}', '运费'],
  ['/pages/my/my', '我的钱包'],
  ['/mine/order/order?id=0', '共1件商品'],
  ['/mine/order/order-detail/order-detail?orderId=8600152006', '确认收货'],
  ['/community/faqs/question-detail/question-detail?questionId=q1009', '邀请回答'],
])('at twice its size nothing of %s is beyond the edge of the screen', async (address, shows) => {
  const page = await open(`/#${address}`, await signedIn(), ENLARGED)
  // A page that is still empty has nothing too wide and would pass, so the measurement waits for
  // the text.
  await expect.poll(() => readableText(page)).toContain(shows)
  expect(await tooWide(page)).toEqual([])
})

// Each row holds the accessible name of the dialog, the page it belongs to and the label that
// opens it. The pattern accepts a label with any number of pages.
test.each([
  ['选择地区', '/mall-sub-pack/shipping-address/add', '地区'],
  ['跳转', '/pages/index/news/news?id=t1001', /\d+ 页/],
  [
    '图片预览',
    '/community/comment-detail/comment-detail?threadId=t1001&commentType=0&commentId=c-t1001-11',
    '查看大图',
  ],
])('“%s” has its room at twice its size, and hinders nobody', async (name, address, opener) => {
  const page = await open(`/#${address}`, await signedIn(), ENLARGED)
  await press(page, opener)
  await page.getByRole('dialog', { name }).waitFor()
  expect(await tooWide(page, 8)).toEqual([])
  expect(await barriers(page)).toEqual([])
})
