/*
 * Takes orders through payment, shipping, tracking, confirmation and cancelling, and checks how
 * the pages react when the server's state has moved on. Page taps do the buyer's part and demo
 * calls the rest, each placed before the tap whose load or refusal should reflect it. The list and
 * the detail share one unpaid order, UNPAID, which the tests address by its id.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { open, demo, signedIn } = await serveApp()

const LIST = '/#/mine/order/order'
const DETAIL = '/#/mine/order/order-detail/order-detail?orderId='
/** The first parent's unpaid order */
const UNPAID = '8600152007'

const cards = (page: Page) => shownPage(page).getByRole('article')
/**
 * A text may occur more than once on a page, and waitFor() on several matches is an error in
 * Playwright, hence first().
 */
const shows = (page: Page, text: string | RegExp) => shownPage(page).getByText(text).first().waitFor()

test('an order is paid, shipped, tracked and confirmed', async () => {
  await demo('clock?on=0')
  const page = await open(LIST, await signedIn())
  await tap(cards(page), /合计/)
  await says(page, /剩余\d+分钟自动关闭/)
  await tap(shownPage(page), '付款')
  await tap(page, '立即支付')
  await tap(page, '已支付')
  await says(page, '等待发货')
  await page.goBack()
  await says(page, '您还没有相关的订单')

  await demo(`order?id=${UNPAID}&to=ship`)
  await tap(shownPage(page), '待收货')
  await tap(cards(page).first(), '查看物流')
  await says(page, '您的包裹已发货，正在等待揽收')
  await page.goBack()

  await demo(`order?id=${UNPAID}&to=track`)
  await tap(cards(page).first(), /合计/)
  await tap(shownPage(page), /揽/)
  await shows(page, '已揽件')
  await tap(shownPage(page), '复制')
  await says(page, '复制成功')
  await page.goBack()
  await shows(page, '等待收货')

  await tap(shownPage(page), '确认收货')
  await tap(page, '确认')
  // The pattern is built from a string to take in UNPAID, so its backslashes are doubled: \\d+ in
  // the string becomes \d+ in the pattern.
  await page.waitForURL(new RegExp(`goods-success\\?order_id=${UNPAID}&item_id=1005&price=\\d+&num=1$`))
  await page.goBack()
  await shows(page, '交易完成')
})

test('a cancelled order stays on its tab, closed', async () => {
  const page = await open(LIST, await signedIn())
  await tap(cards(page), '取消订单')
  await says(page, '确定取消该订单？')
  await tap(page, '确认')
  await shows(page, '交易关闭')
  expect(await cards(page).getByRole('button').count()).toBe(1)

  await tap(shownPage(page), '全部')
  // Scrolling to the last card loads further ones, so it is repeated until the end marker appears.
  // The count of cards is read only after that.
  await expect
    .poll(async () => {
      await cards(page).last().scrollIntoViewIfNeeded()
      return shownPage(page).getByText('---- 暂无更多 ----').count()
    })
    .toBe(1)
  expect(await cards(page).count()).toBeGreaterThan(20)
})

// Each row holds the button, the answer in the dialog, the server's new state and the text
// expected at the end. In the first, an order that gets paid while its cancelling is being
// confirmed ends at 等待发货.
test.each([
  ['取消订单', '确认', 'paid', '等待发货'],
  ['付款', '立即支付', 'paid', '等待发货'],
  ['付款', '立即支付', 'close', '交易关闭'],
])('an order that has moved on meanwhile says so and loads again: %s, %s, %s', async (action, answer, to, state) => {
  const page = await open(DETAIL + UNPAID, await signedIn())
  await tap(shownPage(page), action)
  // Comes between opening the dialog and answering it. Done earlier, the page could load the new
  // state and no longer offer the action.
  await demo(`order?id=${UNPAID}&to=${to}`)
  await tap(page, answer)
  await says(page, '状态已变化，请重新查看')
  await says(page, state)
})

test('a virtual goods shows its code and its usage', async () => {
  const page = await open(`${LIST}?id=2`, await signedIn())
  await says(page, '订单已提交，请等待授课老师与您联系')
  const withCode = cards(page).filter({ hasText: '兑换码' }).first()
  await tap(withCode, '复制')
  await says(page, '复制兑换码成功')
  await tap(withCode, '使用方法')
  await says(page, '兑换码怎么用')
})

test("a visitor is sent to the login and can leave it, and another's order leads to the home tab", async () => {
  const visitor = await open(LIST)
  await visitor.waitForURL(/login/)
  await tap(visitor, '关闭')
  await visitor.waitForURL(/pages\/index\/index/)

  const stranger = await open(DETAIL + UNPAID, await signedIn('13800000003'))
  await stranger.waitForURL(/pages\/index\/index/)
})
