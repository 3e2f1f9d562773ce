/*
 * These tests go through the wallet: proving one's identity, cashing out, filtering records, and
 * using coins and coupons. The first is one long chain in which every amount follows from the
 * opening balance, so its steps can't change places. The others start from a fresh session and
 * mostly check what a filter, a list or a link leads to.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { field, says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { origin, open, signedIn, smsCode, demo } = await serveApp()

const rows = (page: Page) => shownPage(page).getByRole('listitem')

test('a parent signs the contract and cashes out with pasted numbers; the balance, its records and the hub agree', async () => {
  const page = await open('/#/mine/gold-coin/my_wallet', await signedIn())
  await tap(page, /我的余额 1286.50/)
  await tap(page, '提现到支付宝')
  await field(page, '请输入您的真实姓名').fill('林晓')
  await field(page, '请输入您的身份证号').fill('110101199001010024')
  await tap(page, '提交认证')
  await tap(page, '确定')
  await says(page, '今日还可再提交2次')
  await tap(page, '我知道了')

  // A pasted number with spaces must be accepted. Later it is shown with its first three and last
  // four characters only.
  await field(page, '请输入您的身份证号').fill('110101 19900101 0016')
  await tap(page, '提交认证')
  await tap(page, '确定')
  await says(page, '已向手机号13800000001发送验证码')
  const code = await smsCode('13800000001')
  // The next confirmation fails once, and the code, pasted with a gap in its middle, must survive
  // for the second attempt.
  await demo('fail?times=1&path=confirm_contract')
  await field(page, '请输入验证码').fill(`${code.slice(0, 3)} ${code.slice(3)}`)
  await tap(page, '重新提交')
  await says(page, '您已完成了实名认证')
  expect(await shownPage(page).getByLabel('身份证号').inputValue()).toBe('110***********0016')

  await tap(shownPage(page), '返回')
  await tap(page, '提现到支付宝')
  await field(page, '手机号/邮箱').fill('+86 138 0000 0001 ')
  expect(await field(page, '手机号/邮箱').inputValue()).toBe('13800000001')
  // The keys are typed one by one: the leading zero, the third decimal and the letter are dropped,
  // which leaves 100.50.
  await field(page, '请输入提现金额').pressSequentially('0100.509a')
  expect(await field(page, '请输入提现金额').inputValue()).toBe('100.50')
  await says(page, '手续费：￥6.03')
  // Going back with a filled form asks first, and cancelling must keep the entries for the
  // confirmation that follows.
  await page.goBack()
  await says(page, '确认放弃')
  await tap(page, '取消')
  await tap(page, '确定')
  // 100.50 less the fee of 6.03 gives 94.47, while the balance falls by the full amount, from
  // 1286.50 to 1186.00.
  await says(page, '实际到账94.47元')
  await tap(page, '我知道了')
  await says(page, /^1186\.00$/)

  await tap(page, /余额明细/)
  await expect.poll(() => rows(page).first().textContent()).toMatch(/提现到支付宝\s*刚刚\s*100\.50/)
  await tap(shownPage(page), '返回')
  await page.waitForURL(/small-change$/)
  await tap(shownPage(page), '返回')
  await page.getByRole('button', { name: '我的余额 1186.00' }).waitFor()
})

test('the records of the balance are filtered by type and way', async () => {
  const page = await open('/#/mine/gold-coin/small-change/balance-record', await signedIn())
  await tap(page, '收支 · 全部')
  await tap(page, '收入')
  await tap(page, '创作收益')
  // The array fixes the number of rows at six as well as the pattern of each.
  await expect.poll(() => rows(page).allTextContents()).toEqual(Array(6).fill(expect.stringMatching(/创作收益.*\+/s)))
  await says(page, '前往创作者中心')

  await tap(page, '分销收益')
  // The filter's button is named after the current choice, so its label changes with every step.
  await tap(page, '收入 · 分销收益')
  await tap(page, '前往分销员中心')
  await says(page, '您还不是分销员')

  await tap(page, '收入 · 分销收益')
  await tap(page, /^支出$/)
  await says(page, '支出 · 全部')
  await expect.poll(() => rows(page).allTextContents()).toEqual(Array(9).fill(expect.not.stringContaining('+')))
})

test('the coins are explained and their records page to the end; coupons lead to where they count', async () => {
  const page = await open('/#/mine/gold-coin/gold-coin', await signedIn())
  await tap(page, '常见问题')
  await says(page, /\d+个金币可抵扣1元/)
  await tap(page, '我知道了')
  await tap(page, /金币明细/)
  // Every poll scrolls to the last row, which makes the list load on, until all 25 rows are there.
  const scrollOn = async () => {
    await rows(page).last().scrollIntoViewIfNeeded()
    return rows(page).count()
  }
  await expect.poll(scrollOn, { timeout: 15_000 }).toBe(25)

  await page.goto(`${origin}/#/mine/gold-coin/coupon`)
  const use = (name: string) => tap(shownPage(page).getByRole('article').filter({ hasText: name }), '去使用')
  await use('启明文具满减券')
  await page.waitForURL(/together-list\?supplierId=s2/)
  await tap(shownPage(page), '返回')
  await use('新年好物通用券')
  await page.waitForURL(/mall-hall/)
})

test("a signing site's last page closes the web view", async () => {
  const page = await open('/#/mine/gold-coin/my_wallet', await signedIn())
  await says(page, '1286.50')
  // The last page of the signing site is loaded inside the web view, and the wallet must come back
  // without a tap.
  await page.goto(`${origin}/#/mine/web_view/web_view?url=${origin}/hybrid/html/sign_contract_cb_app.html`)
  await page.waitForURL(/my_wallet/)
  expect(await shownPage(page).textContent()).toContain('我的优惠券')
})
