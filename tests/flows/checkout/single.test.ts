/*
 * Follows the order page for one product through gold, coupons, a phone number and a refused or
 * cancelled payment. openOrder sets the purse, then opens the page with the product and its count
 * in the address. After each change toPay waits for the amount in the footer, so the tests go on
 * once the page has reckoned anew.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { field, says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { open, signedIn, cutNetwork, demo } = await serveApp()

async function openOrder(id: string, count: number, purse: string) {
  await demo(`purse?phone=13800000001&${purse}`)
  const curBuyProduct = JSON.stringify({ id, store_id: '1', count, phone: '' })
  return open(`/#/mall-sub-pack/mall-product-order?curBuyProduct=${curBuyProduct}`, await signedIn())
}

const toPay = (page: Page, amount: string) =>
  expect.poll(() => shownPage(page).locator('footer .price').first().textContent()).toBe(amount)

test('a parent pays part of one goods in gold, which shrinks with the count, and is charged what she saw', async () => {
  const page = await openOrder('3004', 2, 'gold=4550&coupons=')
  await toPay(page, '￥210.00')
  await tap(page, /学院南路/)
  await tap(shownPage(page), /林建国.*天河北路/)

  await tap(page, /共\s*4550\s*金币/)
  // More is typed than may be used, and 45.00 is what goes off: 210.00 - 45.00 = 165.00. With one
  // pair the gold shrinks to 30.00, so 110.00 - 30.00 = 80.00 is left.
  await field(page, '请输入抵扣金额').fill('99')
  await tap(page, '确定')
  await says(page, '-￥45.00')
  await toPay(page, '￥165.00')

  await tap(page, '减少')
  await says(page, '-￥30.00')
  await toPay(page, '￥80.00')

  await tap(page, '提交订单')
  // Listening starts before the tap that sends the order, and the promise is awaited afterwards.
  const ordered = page.waitForRequest(/cmd_shop_buy_items$/)
  await tap(page, '立即支付')
  const { order_list, address_id } = (await ordered).postDataJSON().data
  expect(address_id).toBe('a2')
  expect(order_list).toMatchObject([
    { total_money: 11000, pay_money: 8000, gold: 3000, coupon_list: [], items: [{ item_id: '3004', num: 1 }] },
  ])
  await tap(page, '已支付')
  await says(page, '支付成功')
  await tap(page, '查看订单')
  await page.waitForURL(/order-detail\?orderId=\w+/)
})

test('a coupon goes when the count falls below its threshold, also while the network is gone', async () => {
  const page = await openOrder('3009', 2, 'coupons=A,B')
  await tap(page, /共2张优惠券/)
  await page.getByRole('checkbox', { name: /满百立减券/ }).check()
  await tap(page, '确认使用')
  // Two pieces at 60.00 make 120.00, and the coupon takes off 20.00.
  await toPay(page, '￥100.00')

  await cutNetwork()
  await tap(page, '减少')
  await toPay(page, '￥60.00')
  await demo('down?on=0')
  await tap(page, '增加')
  // The coupon that was dropped at one piece does not come back by itself, so two pieces now cost
  // the full 120.00.
  await toPay(page, '￥120.00')
})

test('a course asks for a phone, keeps it over a refusal, and a cancelled payment leads to the order', async () => {
  const page = await openOrder('3010', 1, 'coupons=')
  await tap(page, '提交订单')
  await says(page, '请填写正确的手机号')
  await field(page, '请填写开课手机号').fill('13900000009')

  await demo('refuse?command=shopBuyItems&code=10087')
  await tap(page, '提交订单')
  await tap(page, '立即支付')
  await says(page, '该商品已达到购买上限')

  // The phone number is not typed again: submitting works because the page kept it through the
  // refusal.
  await tap(page, '提交订单')
  await tap(page, '立即支付')
  await tap(page, '取消')
  await page.waitForURL(/order-detail\?orderId=\w+/)
})
