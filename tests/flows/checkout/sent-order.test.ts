/*
 * Checks what happens to an order that the server has made while the page never heard of it.
 * loseReply lets the request through and then fails it, and buyShoes goes from the product page to
 * submitting the order. The tests then either wait for the app to find the order, or buy the same
 * shoes again and count on the server whether a second order came of it. loseReply has to be set
 * before buyShoes, since a purchase that the balance covers is sent on submitting.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { press, says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'
import { logIn, sendCommand } from '../../support/phone.ts'

const { origin, open, demo, signedIn } = await serveApp()

const SHOES = '/#/mall-sub-pack/mall-product-detail?productId=3004'

async function buyShoes(page: Page) {
  await press(page, '立即购买')
  await tap(page.getByRole('dialog', { name: '选择规格' }), '立即购买')
  await page.waitForURL(/multiple-order/)
  await press(page, '提交订单')
}

async function ordersOfParent() {
  const { token } = await logIn(origin)
  return (await sendCommand(origin, 'getShopOrders', { anchor: '', progress: -1, page_size: 50 }, token)).list
}

/** The server makes the order, and its reply is lost. */
const loseReply = (page: Page) =>
  page.route('**/api/cmd_shop_buy_items', async (route) => {
    // The server's answer is awaited before the abort, so the order exists by the time the page
    // sees a failure.
    await route.fetch()
    await route.abort()
  })

test('an order whose reply was lost opens as soon as it is found', async () => {
  await demo('purse?phone=13800000001&gold=0&balance=30000')
  await demo('slow?ms=300')
  const before = (await ordersOfParent()).length
  const page = await open(SHOES, await signedIn())
  await loseReply(page)
  await buyShoes(page)
  await tap(page.getByRole('dialog', { name: '订单可能已提交' }), '取消')
  await page.waitForURL(/order-detail\?orderId=/)
  // The balance of 30000 fen covers the shoes, so the order is found as paid and waiting to be
  // sent.
  await says(page, '等待发货')
  expect(await ordersOfParent()).toHaveLength(before + 1)
})

test.each([
  ['paid from the balance, and its page is left before it is found', 30_000, false],
  ['paid from the balance, and the app is closed', 30_000, true],
  ['to be paid, and the app is closed', 2000, true],
])(
  'who orders the same again is asked to look at the order that she has not seen yet: %s',
  async (_, balance, isClosed) => {
    await demo(`purse?phone=13800000001&gold=0&balance=${balance}`)
    await demo('slow?ms=300')
    const before = (await ordersOfParent()).length
    const first = await open(SHOES, await signedIn())
    await loseReply(first)
    await buyShoes(first)
    // One pair costs 11000 fen. With 30000 in the purse submitting is enough, but with 2000 a rest
    // is left and has to be confirmed in the payment dialog.
    if (balance < 11_000) await tap(first, '立即支付')
    // The page must not be closed or left before the order exists, or the request might be cut off
    // on its way.
    await expect.poll(async () => (await ordersOfParent()).length).toBe(before + 1)
    let page = first
    if (isClosed) {
      // The new tab belongs to the same context and so keeps what the app has stored. The route
      // was set on the first page and does not apply here, whereas the other branch has to remove
      // it.
      page = await first.context().newPage()
      await first.close()
      await page.goto(origin + SHOES)
    } else {
      await tap(page.getByRole('dialog', { name: '订单可能已提交' }), '取消')
      await tap(shownPage(page), '返回')
      await page.waitForURL(/product-detail/)
      await page.unroute('**/api/cmd_shop_buy_items')
    }
    await buyShoes(page)
    await tap(page, '查看订单')
    await page.waitForURL(/order-detail\?orderId=/)
    // The second purchase ended at the first order, so the count has grown by one and not by two.
    expect(await ordersOfParent()).toHaveLength(before + 1)
  },
)

test('who has found her order in her list, and paid it there, can buy the same again', async () => {
  await demo('purse?phone=13800000001&gold=0&balance=0')
  const before = (await ordersOfParent()).length
  const page = await open(SHOES, await signedIn())
  await buyShoes(page)
  await tap(page, '立即支付')
  await says(page, '未安装客户端')
  const next = await page.context().newPage()
  await page.close()
  await next.goto(`${origin}/#/mine/order/order?id=0`)
  // The order must really be on screen before the shoes are bought again, because having seen it
  // is what makes the second purchase a new one.
  await shownPage(next).getByText('跑鞋').first().waitFor()
  await next.goto(origin + SHOES)
  await buyShoes(next)
  await tap(next, '立即支付')
  await tap(next, '已支付')
  await says(next, '支付成功')
  expect(await ordersOfParent()).toHaveLength(before + 2)
})
