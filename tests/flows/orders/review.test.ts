/*
 * Starts from the page of a received order and follows its two ways to write: a review for coins,
 * which must turn up on the product page, and a post, which must open the thread editor. Both ways
 * first ask for one of the order's goods in a list of checkboxes.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { field, says, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { origin, open, signedIn } = await serveApp()

const RECEIVED = '/#/mine/order/goods-success/goods-success?order_id='

const line = (page: Page, name: RegExp) => page.getByRole('checkbox', { name })

test('a buyer reviews one of two goods for coins, and the review stands on its page', async () => {
  const page = await open(`${RECEIVED}8600152002`, await signedIn())
  // The offer shrinks by what is earned: +15 here, 10 coins for the first review, +5 for the goods
  // left.
  await tap(page, /去评价\s*\+15/)
  await says(page, '共2件')
  await tap(page, '确定')
  await line(page, /好好说话/).click()
  await line(page, /晚安故事/).click()
  // Two different lines were clicked but one is checked, so a new choice replaces the last.
  expect(await page.getByRole('checkbox', { checked: true }).count()).toBe(1)
  await tap(page, '确定')

  await field(page, '请对商品发表评价吧').fill('每晚都要读两遍才肯睡')
  await tap(page, '返回')
  await says(page, '确认放弃评价？')
  await tap(page, '取消')
  // A screenshot of the page serves as the picture to upload, which gives real PNG bytes without a
  // file on disk.
  const buffer = await page.screenshot()
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), tap(page, '添加图片')])
  await chooser.setFiles({ name: 'photo.png', mimeType: 'image/png', buffer })
  await page.getByRole('button', { name: '删除图片' }).waitFor()
  await tap(page, '提交')
  await says(page, '获得10个金币')
  await tap(page, '我知道了')

  await tap(page, /去评价\s*\+5/)
  await says(page, '共1件')
  await page.goto(`${origin}/#/mall-sub-pack/mall-product-detail?productId=1002`)
  await tap(page, '评价')
  await says(page, '每晚都要读两遍才肯睡')
})

test("a post about an app's course opens the thread editor", async () => {
  const page = await open(`${RECEIVED}8600152044`, await signedIn())
  await tap(page, '去发贴')
  await line(page, /思维小火车/).click()
  await tap(page, '确定')
  await expect.poll(() => page.url()).toContain('/community/post/post?editorType=0')
})
