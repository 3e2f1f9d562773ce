/*
 * Two browser tests take users to the distributor centre: one user earns her way in with a
 * purchase and a signed agreement, two others are turned away by a notice. Both tests get their
 * pages from one served app that is started above them, with sessions made from a phone number.
 * What a page depends on, such as an address or a refused command, is put in place through the
 * server before the step that needs it.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'
import { logIn, sendCommand } from '../../support/phone.ts'

const { origin, open, demo, signedIn } = await serveApp()

const CENTRE = '/#/mine/distributor/distributor'
const NEARLY_THERE = '13800000012'
const dialog = (page: Page) => page.getByRole('dialog')

test('a parent who lacks 10 points buys something, signs the agreement and stands in her centre', async () => {
  const { token } = await logIn(origin, NEARLY_THERE)
  const address = { name: '安妈', mobile: NEARLY_THERE, area_id: 310115, address: '花木路1号', is_default: true }
  // The address is stored ahead, because the order page shows it below and the test fills in no
  // form.
  await sendCommand(origin, 'shopAddressAdd', { id: '', ...address }, token)
  await demo(`purse?phone=${NEARLY_THERE}&gold=0&balance=0&coupons=`)
  const shop = await open('/#/mall-sub-pack/mall-product-detail?productId=3001', await signedIn(NEARLY_THERE))
  await tap(shop, '立即购买')
  await tap(shop.getByRole('dialog', { name: '选择规格' }), '立即购买')
  await says(shop, '花木路1号')
  for (const step of ['提交订单', '立即支付', '已支付']) await tap(shop, step)
  await says(shop, '支付成功')

  const page = await open('/#/pages/index/index', await signedIn(NEARLY_THERE))
  await tap(page, '立即前往')
  await tap(page, '《Velmora分销员管理服务协议》')
  await says(page, '一、您的权益')
  await page.goBack()

  await tap(page, '不同意')
  await tap(page, '仍不同意')
  await tap(page, '签署协议')
  // The refusal meets one attempt: the first tap on 同意 fails, the second goes through. The failed
  // try must therefore leave the agreement open.
  await demo('refuse?command=cmdSignAgreement&code=2')
  await tap(page, '同意')
  await says(page, '签署失败，请重试')
  await tap(page, '同意')
  await says(page, '今日现金收益')
  await tap(page, /客户$/)
  await says(page, '您暂无客户')
  await tap(page, '我的等级')
  await says(page, '经验值 99/300')
  await page.goBack()

  await tap(shownPage(page), '返回')
  await page.waitForURL(/pages\/index\/index/)
  await page.locator('.tabbar').getByText('我的').tap()
  await tap(page, /分销中心/)
  await says(page, '今日现金收益')
})

test('a banned distributor gets the notice, and a user who is none is led away', async () => {
  const banned = await open(CENTRE, await signedIn('13800000010'))
  await tap(dialog(banned), '我知道了')
  await banned.waitForURL(/pages\/index\/index/)

  const parent = await open(CENTRE, await signedIn())
  expect(await dialog(parent).innerText()).toContain('您还不是分销员')
  await tap(parent, '我知道了')
  // Where the user lands is left open; it is enough that the word is gone from the hash.
  await parent.waitForURL((url) => !url.hash.includes('distributor'))
})
