import { expect, test } from 'vitest'
import { serveApp } from './support/browser.ts'
import { readableText, tooWide } from './support/inspect.ts'

const { open, signedIn } = await serveApp()

/** What a phone of 375 px shows of a page that its browser enlarges to twice its size */
const ENLARGED = { viewport: { width: 188, height: 406 } }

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
  await expect.poll(() => readableText(page)).toContain(shows)
  expect(await tooWide(page)).toEqual([])
})
