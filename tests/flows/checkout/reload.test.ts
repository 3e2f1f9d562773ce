/*
 * Checks that an order is neither lost nor made twice when the page is reloaded, a script fails to
 * load or a second tab settles the same cart. The browser does the shopping, while ordersOfParent
 * asks the server over its API, so the counts do not depend on what the page shows. Tests that
 * count orders do so before and after the step in question and compare. The purse is set through
 * demo before the page opens, because the amounts expected depend on it.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { field, press, reads, says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'
import { logIn, sendCommand } from '../../support/phone.ts'

const { origin, open, demo, signedIn } = await serveApp()

const CART = '/#/mall-sub-pack/mall-product-cart'
const GOODS = '/#/mall-sub-pack/mall-product-detail?productId='

const figures = (page: Page) => shownPage(page).getByRole('region', { name: '金额明细' })
const picker = (page: Page) => page.getByRole('dialog', { name: '选择规格' })

async function buyNow(page: Page) {
  await press(page, /立即购买|购买课程/)
  await tap(picker(page), '立即购买')
  await page.waitForURL(/multiple-order/)
}

/**
 * Logs in by itself for each call, apart from the browser's session, so it also works while the
 * page hangs or reloads.
 */
async function ordersOfParent() {
  const { token } = await logIn(origin)
  return (await sendCommand(origin, 'getShopOrders', { anchor: '', progress: -1, page_size: 50 }, token)).list
}

test.each([
  ['unpaid', '取消订单'],
  ['paid', '待发货'],
  ['on its way', '取消订单'],
])('a reload while paying leads to the one order, which is %s by then', async (state, shown) => {
  await demo('purse?phone=13800000001&gold=0&balance=0&coupons=A')
  const before = (await ordersOfParent()).length
  const page = await open(`${GOODS}3001&share=1&share_uid=10003`, await signedIn())
  await buyNow(page)
  await press(page, '提交订单')
  if (state === 'on its way') {
    await page.route('**/api/cmd_shop_buy_items', async (route) => void (await route.fetch())) // the reply is lost
    await tap(page, '立即支付')
    // The page gets no answer to wait for, so the server is asked until the order exists. A reload
    // before that could come too early for the order to be found.
    await expect.poll(async () => (await ordersOfParent()).length).toBe(before + 1)
  } else {
    await tap(page, '立即支付')
    await says(page, '已支付')
  }
  // The first entry is taken for the order just made, which relies on the list beginning with the
  // newest.
  const [order] = await ordersOfParent()
  // The order is set to paid behind the page's back, so the page can learn of it by asking after
  // the reload.
  if (state === 'paid') await demo(`order?id=${order?.order_id}&to=paid`)

  await page.reload()
  await page.waitForURL(new RegExp(`order-detail\\?orderId=${order?.order_id}$`))
  await says(page, shown)
  expect(await ordersOfParent()).toHaveLength(before + 1)
})

test('an order keeps its lines and all that was chosen over reloads, also what is picked on its add-on list', async () => {
  await demo('purse?phone=13800000001&gold=0&balance=0&coupons=A,B')
  const page = await open(`${GOODS}3001`, await signedIn())
  await buyNow(page)
  await press(page, '增加')
  await press(page, /学院南路/)
  await says(page, /天河北路/)
  // This reload happens on the address list, and the address picked afterwards must still reach
  // the order.
  await page.reload()
  await press(page, /林建国.*天河北路/)
  await press(page, '优惠券抵扣')
  await page.getByRole('dialog').getByRole('checkbox', { checked: true }).uncheck()
  await tap(page, '确认使用')
  // Two pieces at 39.90 make 79.80. The coupon was unchecked, so the line names the 2 coupons on
  // hand and no discount, and a reload must not choose one again.
  const chosen = /商品金额￥79\.80运费￥10\.00优惠券抵扣共2张/
  await reads(figures(page), chosen)
  await page.reload()
  await reads(figures(page), chosen)
  await says(page, /天河北路/)

  await press(page, '去凑单>')
  await tap(shownPage(page).getByRole('article').filter({ hasText: '洞洞铅笔' }), '购买')
  await tap(picker(page), '确定')
  await reads(shownPage(page), /数量:3/)
  await page.reload()
  // The pencils add 39.90 to the 79.80, which gives 119.70 for three pieces, and the freight then
  // falls from 10.00 to 0.00.
  await reads(shownPage(page), /总计:￥119\.70数量:3/)
  await press(page, '回到提交订单页')
  await reads(figures(page), /商品金额￥119\.70运费￥0\.00优惠券抵扣共2张/)
  await says(page, /天河北路/)
})

test('an order of which a release has taken the file away is whole once the app has opened anew', async () => {
  const page = await open(`${GOODS}3010`, await signedIn())
  // The aborted script is expected to cause errors on the page, so the listeners for them are
  // taken off first.
  page.removeAllListeners('pageerror')
  const files = /MultipleOrderScreen.*js$/
  await page.route(files, (route) => route.abort())
  await buyNow(page)
  await says(page, '页面打不开')
  await page.unroute(files)
  await press(page, '重试')
  await reads(figures(page), /商品金额￥60\.00/)

  await field(page, '请填写开课手机号').fill('13912345678')
  await field(page, /^必填/).fill('二年级')
  await page.reload()
  // The fields are filled again some time after the reload, so the first is polled. Once it has
  // its text, the other is read directly.
  await expect.poll(() => field(page, /^必填/).inputValue()).toBe('二年级')
  expect(await field(page, '请填写开课手机号').inputValue()).toBe('13912345678')
})

test('a cart that is settled in two tabs is ordered once', async () => {
  await demo('purse?phone=13800000001&gold=0&balance=0')
  const first = await open(CART, await signedIn())
  // A page of the same context shares the login and the storage with the first, as a second tab
  // does.
  const second = await first.context().newPage()
  await second.goto(origin + CART)
  // Both tabs reach the order page before either submits, so the second still holds goods that the
  // first has ordered by then.
  for (const tab of [first, second]) {
    await shownPage(tab).getByRole('region', { name: '萤火虫童书' }).getByRole('checkbox', { name: '选择店铺' }).tap()
    await press(tab, '结算')
    await reads(figures(tab), /商品金额￥65\.00/)
  }
  await press(first, '提交订单')
  await tap(first, '立即支付')
  await tap(first, '已支付')
  await says(first, '支付成功')
  const count = (await ordersOfParent()).length

  await press(second, '提交订单')
  await tap(second, '立即支付')
  await says(second, '可能已经下过单')
  await tap(second, '查看订单')
  await second.waitForURL(/order\/order\?id=-1$/)
  expect(await ordersOfParent()).toHaveLength(count)
})
