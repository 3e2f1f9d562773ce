/*
 * Proves that a screen still shows what an earlier screen left for it, or what was chosen there,
 * once the browser has reloaded. Each road names a start address, the steps to the screen and a
 * pattern for its content. One parametrised test signs in, walks the road, checks the content,
 * reloads twice and checks again.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { press, says, shownPage, started, tap } from '../support/actions.ts'
import { serveApp } from '../support/browser.ts'

const { open, signedIn } = await serveApp()

/**
 * With dialogs stacked, the last in the document is taken.
 */
const dialog = (page: Page) => page.getByRole('dialog').last()

/** How a user comes to a screen that shows what was left for it, or chosen there */
interface Road {
  from: string
  go(page: Page): Promise<unknown>
  shows: RegExp
}

const CHILDREN = '/packageTools/children_files/children_files'

/**
 * Ends by dismissing the notice after the weighing, so a caller can go on from the page itself.
 */
async function weighSecondChild(page: Page) {
  await press(page, '成长工具')
  await tap(page, '体重记录')
  await page.waitForURL(/heightDetail/)
  await press(page, '小满')
  await tap(dialog(page), '谷雨')
  await press(page, '记录体重')
  await page.getByRole('textbox', { name: '体重' }).fill('20')
  await tap(dialog(page), '确定')
  await tap(page, '知道了')
}

const roads: Record<string, Road> = {
  'the child that is weighed': {
    from: CHILDREN,
    go: weighSecondChild,
    shows: /^.{0,20}谷雨.*管理全部1条/,
  },
  "that child's records": {
    from: CHILDREN,
    async go(page) {
      await weighSecondChild(page)
      await press(page, /管理全部1条/)
    },
    shows: /谷雨.*20kg/,
  },
  'an answer of the help centre with its vote': {
    from: '/mine/help-feedback/help-feedback',
    async go(page) {
      await press(page, /余额怎样提现/)
      await press(page, /没用/)
    },
    shows: /没用 余额怎样提现.*pressed 没用/,
  },
  "a goods' pictures": {
    from: '/mall-sub-pack/mall-product-detail?productId=1001',
    go: (page) =>
      shownPage(page)
        .getByRole('button', { name: /图片|大图/ })
        .first()
        .tap(),
    shows: /1\/\d/,
  },
  'what an add-on list has added to the cart': {
    from: '/mall-sub-pack/mall-product-cart',
    async go(page) {
      await tap(shownPage(page).getByRole('region', { name: '小书桌文具' }), /去凑单/)
      await tap(shownPage(page).getByRole('article').filter({ hasText: '洞洞铅笔' }), /加入购物车/)
      await tap(dialog(page), '加入购物车')
      await says(page, '添加成功')
    },
    shows: /数量：4.*已免运费/,
  },
}

/** The page's text, and after it the buttons that look chosen */
async function content(page: Page) {
  // Chosen buttons go after the text, so a pattern such as “pressed 没用” can tell a chosen button
  // from one that is merely there.
  const chosen = await shownPage(page).getByRole('button', { pressed: true }).allInnerTexts()
  return `${await shownPage(page).innerText()} pressed ${chosen.join(' ')}`.replace(/\s+/g, ' ')
}

test.each(Object.entries(roads))('%s outlives two reloads', async (_, { from, go, shows }) => {
  const page = await open(`/#${from}`, await signedIn())
  await go(page)
  await expect.poll(() => content(page)).toMatch(shows)
  const address = page.url()
  // Something handed over that is used up by the first reload would be gone at the second.
  await page.reload()
  await page.reload()
  await expect.poll(() => content(page)).toMatch(shows)
  await started(page)
  expect(page.url()).toBe(address)
})
