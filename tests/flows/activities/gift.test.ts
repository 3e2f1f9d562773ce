/*
 * Redeems a gift code and pays for its package, with `pay` run once for each outcome of the
 * payment.
 */
import type { Page } from 'playwright-core'
import { test } from 'vitest'
import { press, says, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { open, signedIn } = await serveApp()

async function pay(page: Page, outcome: string) {
  await press(page, '立即购买')
  // Two quick taps must still leave a single choice of outcome to answer.
  await page.getByRole('button', { name: '立即支付' }).dblclick()
  await tap(page, outcome)
}

test('a gift code is redeemed and its package paid at the second try; the coupons are in the wallet', async () => {
  const page = await open('/#/pages/my/my', await signedIn())
  await press(page, /兑换/)
  await says(page, '即可用399元购买')
  const code = page.getByLabel('兑换码', { exact: true })
  await code.fill('GIFTOLD1')
  await says(page, '兑换码已过期，请重新输入')
  // Typed with a space, as people copy codes in groups, and still accepted.
  await code.fill('GIFT 0003')
  await page.getByRole('img', { name: '兑换码有效' }).waitFor()
  await press(page, '兑换')
  await says(page, '请在24小时内完成支付')

  await press(page, '返回')
  await says(page, '礼包还没有购买')
  // Cancels the leaving, not the purchase, so `pay` finds its button on the same screen.
  await tap(page, '取消')
  await pay(page, '取消')
  await says(page, '支付失败')
  await pay(page, '已支付')
  await press(page, '查看我的优惠券')
  await says(page, '国标护眼台灯礼包券')
  await press(page, '返回')
  await press(page, /兑换/)
  await says(page, '已购买')
})
