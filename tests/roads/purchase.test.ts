/*
 * Follows a new buyer through two orders, one paid with a coupon and one with coins, and checks
 * prices, notices and coins after each step. The demo server is told when a parcel moves or a
 * refund is decided, and the app must then show it. Nearly every figure depends on the steps
 * before, and the order numbers are kept to recognise the coin records at the end.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { field, pick, press, reads, says, shownPage, tap } from '../support/actions.ts'
import { serveApp } from '../support/browser.ts'
import { enterFirstAddress, payOrder, takeGoods } from './shopping.ts'
import { goBack, goToTab, listsFirst, register, showsFigures } from './steps.ts'

const { open, demo, smsCode } = await serveApp()

const PHONE = '13912345678'

const prices = (page: Page) => shownPage(page).getByRole('region', { name: '金额明细' })

/**
 * Goes to the shop tab first, since the search starts there; the box is looked up only when it is
 * filled.
 */
async function findGoods(page: Page, words: string) {
  const box = shownPage(page).getByRole('textbox', { name: '搜索' })
  await goToTab(page, '商城')
  await press(page, /大家都在搜/)
  await box.fill(words)
  await box.press('Enter')
  await shownPage(page).getByRole('article').filter({ hasText: words }).first().tap()
}

async function myTabShows(page: Page, ...figures: (string | RegExp)[]) {
  await goToTab(page, '我的')
  await showsFigures(page, ...figures)
}

// An order takes either a coupon or coins, so she buys twice.
test('a new parent buys, follows the parcel, reviews one line and gets the other refunded', {
  timeout: 240_000,
}, async () => {
  await demo('clock?on=0')
  const page = await open()
  await register(page, PHONE, smsCode)
  await press(page, '跳过')
  await says(page, '设置孩子信息')
  await press(page, '跳过')
  await tap(page.getByRole('dialog', { name: '优惠券' }), '我知道了')
  await myTabShows(page, '0.00 余额', '1 新 优惠券', /^100 金币/)

  // Two books, with her coupon
  for (const words of ['经典童话', '必背古诗词']) {
    await findGoods(page, words)
    await takeGoods(page, '加入购物车')
  }
  // The lookbehind keeps the button that adds to the cart, whose name ends the same way, from
  // matching.
  await press(page, /(?<!加入)购物车/)
  await shownPage(page).getByRole('checkbox', { name: '全选' }).tap()
  await press(page, '结算')
  await enterFirstAddress(page, PHONE)
  // 65.00 for the goods and 16.00 for shipping make 81.00, and the coupon brings that to the 71.00
  // paid below.
  await reads(prices(page), /^商品金额￥65\.00运费￥16\.00优惠券抵扣-￥10\.00$/)
  const books = await payOrder(page)
  await reads(prices(page), /订单总额￥81\.00其中运费￥16\.00优惠券-￥10\.00实付款￥71\.00/)

  // The parcel
  for (const step of ['ship', 'track']) await demo(`order?id=${books}&to=${step}`)
  await myTabShows(page, '0 优惠券', /^100 金币/, '待支付', '1 待收货', '1 通知')
  await press(page, '通知')
  await press(page, '1 订单 商品已发货')
  await press(page, '查看物流')
  await listsFirst(page, /新华道 8 号/, /已揽件/, /已发货/)
  await myTabShows(page, '通知')
  await press(page, '待收货')
  await press(page, '确认收货')
  await tap(page, '确认')
  await says(page, '本次购物获得6金币')

  // The review of one book
  await press(page, /去评价/)
  await page.getByRole('checkbox', { name: /童话/ }).tap()
  await tap(page, '确定')
  await field(page, '请对商品发表评价吧').fill('每晚都要读两遍才肯睡')
  await press(page, '提交')
  await says(page, '获得2个金币')
  await tap(page, '我知道了')
  await page.waitForURL(/goods-success/)
  // 100 coins, 6 for the purchase and 2 for the review; the other book still waits for its review.
  await myTabShows(page, /^108 金币/, '待收货', '1 待评价')

  // The refund of the other: its 25.00 less its share of the coupon
  await press(page, '待评价')
  await press(page, /合计/)
  // Searches the parent of this book's own button, so that the request is made for this line of
  // the order and not for the other.
  await tap(
    shownPage(page)
      .getByRole('button', { name: /古诗词.*x1/ })
      .locator('..'),
    '申请售后',
  )
  await press(page, '仅退款')
  // The share of the coupon is 10.00 × 25 / 65 = 3.846, counted as 3.84, which leaves 21.16.
  // Shipping is not included.
  await says(page, '最多￥21.16')
  await pick(page, '收货状态', '已收到货')
  await pick(page, '申请原因', '快递一直未送达')
  await field(page, '必填，请详细填写申请说明').fill('包裹里没有这一本')
  await press(page, '提交')
  await press(page, '查询详情')
  await says(page, '退款金额：￥21.16')
  // The number of the request stands only in the address of its detail page, so that page must be
  // open by now.
  const [, request] = /applyId=(\d+)/.exec(page.url()) ?? []
  await myTabShows(page, '1 退款/售后')
  for (const step of ['approve', 'refund']) await demo(`case?id=${request}&to=${step}`)
  await press(page, '通知')
  // Two system notices and one about the order add up to the 3 on the tab below.
  await showsFigures(page, /^2 系统 .*古诗词.*已退款21\.16元/, '1 订单 订单已退款')
  // The 2 coins for the purchase that are taken back leave 106, and the balance stays at 0.00, so
  // the refund doesn't go to the wallet.
  await myTabShows(page, '0.00 余额', /^106 金币/, '待评价', '退款/售后', '3 通知')

  // Shoes, with her coins
  await findGoods(page, '跑鞋')
  await takeGoods(page, '立即购买')
  // 100 coins count for 1.00, so 100.00 + 10.00 - 1.00 gives the 109.00 paid.
  await reads(prices(page), /^商品金额￥100\.00运费￥10\.00金币抵扣-￥1\.00$/)
  const shoes = await payOrder(page)
  await reads(prices(page), /实付款￥109\.00/)

  await myTabShows(page, '0.00 余额', /^6 金币/)
  await press(page, '金币')
  await press(page, /金币明细/)
  // Newest first: -100, -2, +2, +6 and +100 add up to the 6 coins left. The order numbers tell
  // which purchase a record belongs to.
  await listsFirst(
    page,
    new RegExp(`购物抵扣（${shoes}）\\D*100`),
    new RegExp(`退款收回奖励（${books}）\\D*2`),
    new RegExp(`评价奖励（${books}）.*\\+2`, 's'),
    new RegExp(`购物奖励（${books}）.*\\+6`, 's'),
    /新人注册奖励.*\+100/s,
  )
  expect(await shownPage(page).getByRole('listitem').count()).toBe(5)
  await goBack(page)
  await reads(shownPage(page).getByRole('region', { name: '我的金币' }), /^我的金币6$/)

  await findGoods(page, '经典童话')
  await press(page, '评价')
  await says(page, '每晚都要读两遍才肯睡')
})
