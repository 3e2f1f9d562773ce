/*
 * Follows one commission of 21.52 from a shared link to a cash-out. The distributor and a friend
 * act in separate browsers, while `demo` moves the order on between their steps. The commission is
 * first pending, then part of the balance, and finally withdrawn, so each stage relies on the
 * figures left by the one before.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { copyLink, field, press, reads, says, shownPage, tap } from '../support/actions.ts'
import { serveApp } from '../support/browser.ts'
import { enterFirstAddress, payOrder, takeGoods } from './shopping.ts'
import { goBack, goToTab, listsFirst, showsFigures, signUp } from './steps.ts'

const { open, newScreen, demo, smsCode, signedIn } = await serveApp()

/** She has sold nothing yet, and has signed no contract. */
const DISTRIBUTOR = '13800000009'
/**
 * Its last four digits return in the nickname 新手爸妈4321 that the distributor sees.
 */
const FRIEND = '13987654321'

const cards = (page: Page) => shownPage(page).getByRole('article')

/**
 * Goes by the tab each time, so that it works from whatever page is open.
 */
async function openFromMyTab(page: Page, entry: string) {
  await goToTab(page, '我的')
  await press(page, entry)
}

test("a friend buys by a distributor's link, and the commission is settled and cashed out", {
  timeout: 240_000,
}, async () => {
  // Comes before any purchase, as the test itself sends the order to `ship` and `expire`.
  await demo('clock?on=0')
  // The clipboard permissions are for the link copied below.
  const page = await open('/', await signedIn(DISTRIBUTOR), { permissions: ['clipboard-read', 'clipboard-write'] })
  await goToTab(page, '我的')
  await showsFigures(page, /^1,870\.50 余额/, /^3,640 金币/)

  // The link
  await press(page, '分销中心')
  await showsFigures(page, '0.00 待结算', '0 客户')
  await press(page, '推广商品')
  await tap(cards(page).filter({ hasText: '国标护眼台灯' }), '分享')
  await press(page, /直接分享商品/)
  const link = await copyLink(page)
  expect(link).toMatch(/国标护眼台灯.* http/)
  await tap(page, '取消')

  // The friend, in a browser that has never seen the app
  const friend = await newScreen()
  // The copied text is the product's name followed by the address, so the last word is what the
  // browser can open.
  await friend.goto(link.split(' ').at(-1)!)
  await press(friend, '立即购买')
  await signUp(friend, FRIEND, smsCode)
  await friend.waitForURL(/product-detail/)
  // Signing up interrupted the purchase and led back to the product, so buying starts a second
  // time.
  await takeGoods(friend, '立即购买')
  await enterFirstAddress(friend, FRIEND)
  const order = await payOrder(friend)
  await reads(shownPage(friend).getByRole('region', { name: '金额明细' }), /优惠券-￥10\.00实付款￥259\.00/)

  // The commission waits, and only the coins for the visit are hers.
  await goToTab(page, '我的')
  // Two coins more, 3,640 to 3,642, and the same balance.
  await showsFigures(page, /^1,870\.50 余额/, /^3,642 金币/)
  await press(page, '通知')
  await showsFigures(page, '1 我的收益 有一笔新收益')
  await openFromMyTab(page, '分销中心')
  await reads(shownPage(page), /1浏览数.*1拉新数.*1订单数/)
  await showsFigures(page, '21.52 待结算', /^1 客户/)
  await press(page, '分销订单')
  await reads(cards(page), new RegExp(`新手爸妈4321待结算订单编号:${order}.*分销收益：￥21\\.52`))

  // The friend confirms the parcel, and the time for after-sale runs out.
  await demo(`order?id=${order}&to=ship`)
  // The friend's page was loaded before the parcel was sent, and needs a reload to offer the
  // confirmation.
  await friend.reload()
  await press(friend, '确认收货')
  await tap(friend, '确认')
  await says(friend, '收货成功')
  await demo(`order?id=${order}&to=expire`)
  await goToTab(page, '我的')
  // 1,870.50 + 21.52 = 1,892.02.
  await showsFigures(page, /^1,892\.02 余额/)
  await press(page, '通知')
  await showsFigures(page, '2 我的收益 有一笔收益已到账')
  await openFromMyTab(page, '分销中心')
  await showsFigures(page, '0.00 待结算')

  // The contract
  await press(page, '提取现金')
  // The first attempt leads to the identity check; only after it does the same button, pressed
  // again below, open the cash-out.
  await press(page, '提现到支付宝')
  await field(page, '请输入您的真实姓名').fill('陈书')
  await field(page, '请输入您的身份证号').fill('110101199001010016')
  await press(page, '提交认证')
  await tap(page, '确定')
  await says(page, `已向手机号${DISTRIBUTOR}发送验证码`)
  await field(page, '请输入验证码').fill(await smsCode(DISTRIBUTOR))
  await says(page, '您已完成了实名认证')
  await goBack(page)

  // The cash-out
  await press(page, '提现到支付宝')
  await field(page, '手机号/邮箱').fill(DISTRIBUTOR)
  await field(page, '请输入提现金额').fill('21.52')
  // The fee comes out of the amount: 21.52 - 1.30 = 20.22.
  await says(page, '手续费：￥1.30')
  await press(page, '确定')
  await says(page, '实际到账20.22元')
  await tap(page, '我知道了')
  // The whole 21.52 leaves the balance, fee included: 1,892.02 - 21.52 = 1,870.50.
  await says(page, /^1870\.50$/)
  await press(page, /余额明细/)
  await listsFirst(page, /提现到支付宝\D*21\.52/, new RegExp(`推广收益（${order}）.*\\+21\\.52`, 's'))
  await goToTab(page, '我的')
  await showsFigures(page, /^1,870\.50 余额/)
  await press(page, '通知')
  await showsFigures(page, /系统 .*21\.52/)
})
