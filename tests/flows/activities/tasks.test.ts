/*
 * Takes the tasks of the activity centre from start to reward. `task` finds a row by its text, and
 * the tests tap the button inside it, follow it to another screen and come back to see the row
 * changed. The first test begins with `register`, since it needs an account with nothing done yet;
 * the others sign in with a stored one.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { copyLink, field, says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { origin, open, signedIn, demo, smsCode } = await serveApp()

const CENTRE = '/#/packageTools/activity/activity'

/**
 * Looked up on the screen shown at the moment of use, so one call does not tie a test to a screen
 * it has left.
 */
const rows = (page: Page) => shownPage(page).getByRole('listitem')
const task = (page: Page, name: string) => rows(page).filter({ hasText: name })

async function register(page: Page, phone: string) {
  await field(page, '请输入手机号').fill(phone)
  await tap(page, '获取验证码')
  await tap(page, '同意')
  // The bracket belongs to the countdown in the label, so this waits until a code is on its way.
  await page.getByRole('button', { name: '重新获取(' }).waitFor()
  await field(page, '请输入验证码').fill(await smsCode(phone))
  await tap(page, '登录')
  await tap(page, '跳过')
  await says(page, '设置孩子信息')
  await tap(shownPage(page), '跳过')
  // The coupon dialog lies over the screen, and the caller's next tap needs it gone.
  await tap(page.getByRole('dialog', { name: '优惠券' }), '关闭')
}

test('a new user follows a task, hears of its reward in the my tab, and spends the coupon at the checkout', async () => {
  const page = await open()
  await register(page, '13912345678')
  await tap(page, /活动$/)
  await tap(task(page, '绑定手机号'), '领取')
  await says(page, '获得100个金币')
  await tap(page, '我知道了')
  // A claimed task leaves the list, unlike one that is only fulfilled.
  await task(page, '绑定手机号').waitFor({ state: 'detached' })

  await tap(task(page, '发布主题贴'), '前往')
  await tap(page, '发贴')
  await field(page, /标题/).fill('寒假去哪儿玩')
  await shownPage(page).locator('[contenteditable=true]').fill('想带孩子去看雪，有推荐的地方吗？')
  await tap(page, '发表')
  await tap(page, /所属圈子/)
  await field(page, '搜索圈子名').fill('数学')
  await tap(page, '登山数学营')
  await tap(page, '发表')
  // The same row must now offer 领取 instead of 前往, and name its reward.
  await task(page, '发布主题贴').filter({ hasText: '领取' }).getByText('5元发贴奖励券').waitFor()

  await tap(page, '返回')
  await page.getByText('我的', { exact: true }).tap()
  await tap(page, '去领取')
  await tap(task(page, '发布主题贴'), '领取')
  await says(page, '您的优惠券已到账')
  await tap(page, '去使用')
  await page.waitForURL(/gold-coin\/coupon/)
  await says(page, '发贴奖励券')

  // The checkout gets its product from the address: one piece of product 3009.
  const curBuyProduct = JSON.stringify({ id: '3009', store_id: '1', count: 1, phone: '' })
  await page.goto(`${origin}/#/mall-sub-pack/mall-product-order?curBuyProduct=${curBuyProduct}`)
  await tap(page, /共2张优惠券/)
  await page.getByRole('checkbox', { name: /发贴奖励券/ }).check()
  await tap(page, '确认使用')
  // The price follows the chosen coupon a little later, hence the polling.
  await expect.poll(() => shownPage(page).locator('footer .price').first().textContent()).toBe('￥55.00')
})

test('failed tasks load again, one leads to its tab, and the essay collection is shared', async () => {
  // Only the first command is refused, so the tap on 重试 succeeds.
  await demo('refuse?command=cmdActivityFilter&code=10091&times=1')
  const page = await open(CENTRE, await signedIn('13800000020'), { permissions: ['clipboard-read', 'clipboard-write'] })
  await tap(page, '重试')
  await tap(task(page, '邀请一位好友'), '前往')
  await page.getByRole('button', { name: '邀请好友', pressed: true }).waitFor()

  await tap(page, /寒假征文/)
  await tap(page, '分享')
  expect(await copyLink(page)).toContain('stencil_id=102&share=1')
})

test('the coin records mark what is new, and page to their end', async () => {
  const page = await open('/#/packageTools/activity/detail?activityId=2003&award=2', await signedIn())
  await expect.poll(() => page.getByText('新', { exact: true }).count()).toBe(3)
  // Each round scrolls to the last row, which fetches the next page, and counts again until all 23
  // are there.
  await expect
    .poll(async () => {
      await rows(page).last().scrollIntoViewIfNeeded()
      return rows(page).count()
    })
    .toBe(23)
  // Counted again at the end: the older pages must not add marks, nor paging take the three away.
  expect(await page.getByText('新', { exact: true }).count()).toBe(3)
})
