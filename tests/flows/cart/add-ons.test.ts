/*
 * Follows the add-on lists, where a parent looks for goods that bring her up to free postage or a
 * supplier's coupon. They are entered from the cart, from an order and by a coupon list's own
 * address, and the tests check that the picks arrive where she returns to. The foot of the list is
 * the main witness: expectFoot polls it, because its sums change after the tap that caused them.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { field, says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { open, signedIn } = await serveApp()

const CART = '/#/mall-sub-pack/mall-product-cart'

const supplier = (page: Page, name: string) => shownPage(page).getByRole('region', { name })
const goods = (page: Page, title = '') => shownPage(page).getByRole('article').filter({ hasText: title })
const picker = (page: Page) => page.getByRole('dialog', { name: '选择规格' })

const expectFoot = (page: Page, text: RegExp) =>
  expect.poll(() => shownPage(page).getByRole('status').textContent()).toMatch(text)
/**
 * Compares the whole list in order, each title by a part of it, so one article too many fails as
 * well.
 */
const expectTitles = (page: Page, ...titles: string[]) =>
  expect
    .poll(() => goods(page).getByRole('heading').allTextContents())
    .toEqual(titles.map((title) => expect.stringContaining(title)))

test('a parent finds what fills her cart up to free postage, and returns to it', async () => {
  const page = await open(CART, await signedIn())
  await tap(supplier(page, '小书桌文具'), /去凑单/)
  // 79.90 and the missing 19.10 make the 99.00 from which this supplier sends free of postage.
  await expectFoot(page, /合计：￥79\.90.*数量：3.*再购买19\.10元免运费/)

  await field(page, '搜索商品').fill('安全剪刀')
  await tap(shownPage(page), '搜索')
  await expectTitles(page, '儿童安全剪刀')

  await tap(shownPage(page), '全部')
  await tap(shownPage(page), '学习用品')
  await tap(shownPage(page), '书写工具')
  // Choosing a category clears the search word; otherwise the scissors would still narrow the
  // list.
  expect(await field(page, '搜索商品').inputValue()).toBe('')
  await tap(shownPage(page), '价格')
  await expectTitles(page, '正姿钢笔', '洞洞铅笔')
  await tap(shownPage(page), '价格')
  await expectTitles(page, '洞洞铅笔', '正姿钢笔')

  await tap(goods(page, '洞洞铅笔'), /加入购物车/)
  await tap(picker(page), '加入购物车')
  await says(page, '添加成功')
  // One pencil of 39.90 lifts 79.90 to 119.80, past the 99.00.
  await expectFoot(page, /合计：￥119\.80.*数量：4.*已免运费/)

  // What is added on a goods page counts too.
  await goods(page, '洞洞铅笔').getByRole('heading').tap()
  await page.waitForURL(/mall-product-detail/)
  await tap(shownPage(page), '加入购物车')
  await tap(picker(page), '加入购物车')
  await says(page, '加入购物车成功')
  await page.goBack()
  await expectFoot(page, /合计：￥159\.70.*数量：5.*已免运费/)

  await tap(shownPage(page), '回到购物车')
  await supplier(page, '小书桌文具').getByText('已享包邮').waitFor()
})

test('a parent fills up her order to free postage, and the order takes the pick over', async () => {
  const page = await open(CART, await signedIn())
  await supplier(page, '萤火虫童书').getByRole('checkbox', { name: '选择店铺' }).tap()
  await tap(page, '结算')
  await page.waitForURL(/mall-product-multiple-order/)
  await tap(shownPage(page), /去凑单/)
  // Here the limit is a number of pieces: two of three are in the order, so one more book is
  // enough.
  await expectFoot(page, /总计:￥65\.00.*满3件免运费.*当前总计2件/)

  await tap(goods(page, '神奇的海洋'), '购买')
  await tap(picker(page), '确定')
  await expectFoot(page, /总计:￥144\.00.*已免运费.*当前总计3件/)

  await tap(shownPage(page), '回到提交订单页')
  await page.waitForURL(/mall-product-multiple-order/)
  // The s flag lets the dots run across line breaks in the text of the page.
  await expect.poll(() => shownPage(page).textContent()).toMatch(/商品金额\s*￥144\.00.*运费\s*\+?￥0\.00/s)
  expect(await shownPage(page).getByText('去凑单').count()).toBe(0)
})

test("a parent picks goods for a supplier's coupon, and finds them in her cart", async () => {
  const page = await open('/#/mall-sub-pack/mall-supplier-product-together-list?supplierId=s2', await signedIn())
  await expectFoot(page, /再买69\.00元，可享优惠/)
  await tap(goods(page, '创意积木'), '购买')
  await tap(picker(page), '确定')
  await expectFoot(page, /数量: 1.*优惠10\.00元/)

  await tap(shownPage(page), '去购物车')
  await supplier(page, '启明文具').getByText('创意积木').waitFor()
  // The wait starts before going back. Without it the foot could match while it still shows what
  // it had before the cart was read again.
  const reread = page.waitForResponse('**/cmd_cart_item_list')
  await page.goBack()
  await reread
  await expectFoot(page, /数量: 1.*优惠10\.00元/)
})
