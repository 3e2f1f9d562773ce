/*
 * Follows the income from sales through the screens that report it. The first test makes a sale of
 * its own: a seller shares a course, a stranger buys through the link, and the same 4.80 is looked
 * up in the centre, the records, the customers, the cash and the orders, then again after
 * settlement and refund. Its steps must keep their order, since the later figures rest on the
 * purchase and on the states the order is moved through. The other tests read what the served app
 * already holds for another distributor's number.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { field, reads, says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'
import { logIn, sendCommand } from '../../support/phone.ts'

const { origin, open, demo, smsCode, signedIn } = await serveApp()

const DISTRIBUTOR = '13800000003'
/** Of her team, and without a sale so far */
const SELLER = '13700000020'
const CENTRE = '/#/mine/distributor/distributor'
const CASH = '/#/mine/distributor/cash/cash-detail'
const CUSTOMERS = '/#/mine/distributor/client/client'
const ORDERS = '/#/mine/distributor/order/order'
const RECORDS = '/#/mine/distributor/publish/publish'

const cards = (page: Page) => shownPage(page).getByRole('article')
const card = (page: Page, hasText: string) => cards(page).filter({ hasText }).first()

async function hints(page: Page, words: string | RegExp) {
  // The words are awaited before the hint is closed, so a hint with the wrong text fails here, and
  // no open dialog is left over the page for the next step.
  await says(page, words)
  await tap(page, '我知道了')
}

/** A stranger opens a link to a course, registers and pays. */
async function buyThrough(link: string) {
  // The last four digits come back in the first test: the buyer appears there as 新手爸妈5678, with
  // the number masked as 139****5678.
  const number = '13912345678'
  // The origin is cut off because open is given paths from the root. The device is added with an
  // ampersand, so the link must already carry a query.
  const page = await open(`${link.replace(origin, '')}&device=android`)
  await tap(page, /购买/)
  await field(page, /手机号/).fill(number)
  await tap(page, '获取验证码')
  await tap(page, '同意')
  // The countdown on the button shows that a code was asked for; only then is it fetched. It is
  // typed without choosing a field, so the focus must already be in the right input.
  await page.getByRole('button', { name: '重新获取(' }).waitFor()
  await page.keyboard.type(await smsCode(number))
  await tap(page, '登录')
  await page.waitForURL(/product-detail/)
  // Login leads back to the product, where the purchase has to be started a second time.
  await tap(shownPage(page), /购买/)
  await field(page, '请填写开课手机号').fill(number)
  await tap(page.getByRole('dialog', { name: '选择规格' }), /购买/)
  await field(page, /^必填/).fill('二年级')
  await tap(page, '提交订单')
  await tap(page, '立即支付')
  await tap(page, '已支付')
  await says(page, '支付成功')
}

test('one sale, on every screen', { timeout: 120_000 }, async () => {
  const seller = await signedIn(SELLER)
  const goods = await open('/#/mall-sub-pack/mall-product-detail?productId=3010', seller)
  await says(goods, '数学思维启蒙课')
  await goods.waitForLoadState('networkidle')
  // The wait for the request starts together with the tap. Begun after it, the wait could miss a
  // request that goes out at once.
  const [shortened] = await Promise.all([goods.waitForRequest(/short_url/), tap(goods, /^最高￥/)])
  // The answer to the share record is awaited before the stranger comes, so that her visit and
  // purchase find the record in place.
  await Promise.all([goods.waitForResponse(/share_record/), tap(goods, '复制链接')])
  // The buyer opens the full address taken from the body of the request, not the shortened one.
  await buyThrough(shortened.postDataJSON().data.url)

  const page = await open(CENTRE, seller)
  await reads(shownPage(page), /4\.80/)
  await tap(page, /推广记录/)
  // The number of views may be any single digit, while the one sale and its 4.80 must match
  // exactly.
  await reads(cards(page), /数学思维启蒙课.*浏览\d↑成交1↑收益：￥4\.80$/)
  await cards(page).getByRole('heading').tap()
  await reads(cards(page), /^游客新/)
  await tap(page, '已付款 新')
  await reads(cards(page), /^新手爸妈5678新.*注册/)

  await page.goto(origin + CUSTOMERS)
  await reads(cards(page), /^新手爸妈5678新.*139\*{4}5678.*贡献现金:￥4\.80$/)
  await cards(page).getByRole('heading').tap()
  await reads(card(page, '数学思维启蒙课'), /贡献销售佣金：￥4\.80\(待结算\)/)

  await page.goto(origin + CASH)
  await reads(cards(page), /新手爸妈5678.*数学思维启蒙课.*4\.80/)

  await page.goto(origin + ORDERS)
  await says(page, '共1笔订单，获得佣金4.80元')
  // The first element of a match is the whole text, so it is skipped and the digits after the
  // label are taken. The order list must still hold a single card here, as innerText accepts one
  // element only.
  const [, orderId] = /订单编号: (\d+)/.exec(await cards(page).innerText()) ?? []

  // The same sale also pays the distributor who looks at this seller as her invited member: 1.20
  // as a service bonus, apart from the seller's own 4.80.
  const inviter = await open('/#/mine/distributor/invite/invite-detail?uid=30020', await signedIn(DISTRIBUTOR))
  await reads(cards(inviter), /数学思维启蒙课.*贡献服务奖金：￥1\.20/)

  const { token } = await logIn(origin, SELLER)
  const balance = async () => (await sendCommand(origin, 'getMyCoupons', {}, token)).balance
  // The balance is read while the commission is still pending, so that the difference further down
  // comes from the settlement alone.
  const before = await balance()
  // The steps run one after the other, as the order has to pass through them in turn before it
  // counts as settled.
  for (const step of ['ship', 'confirm', 'expire']) await demo(`order?id=${orderId}&to=${step}`)
  await tap(page, '全部订单')
  await reads(cards(page), /已结算.*分销收益：￥4\.80$/)
  // The balance counts in hundredths: 4.80 on the screen adds 480 here.
  expect(await balance()).toBe(before + 480)

  // A refund after the settlement takes the income back to 0.00, in the order list and in the
  // promotion records alike.
  await demo(`order?id=${orderId}&to=refund`)
  await tap(page, '全部订单')
  await reads(cards(page), /已退款.*分销收益：￥0\.00$/)
  await page.goto(origin + RECORDS)
  await reads(cards(page), /收益：￥0\.00$/)
})

test('customers: by time, to the end of the list, and invited into the team', async () => {
  const page = await open(CUSTOMERS, await signedIn(DISTRIBUTOR))
  await tap(page, '销售额说明')
  await hints(page, /自己购买商品和客户购买商品的消费总和/)
  // Her button already carries a running countdown, with less than two hours on it, and cannot be
  // pressed until that is over.
  expect(
    await card(page, '小柚子妈')
      .getByRole('button', { name: /邀请成为分销员 0[01]:/ })
      .isDisabled(),
  ).toBe(true)

  await tap(card(page, '萌萌妈妈'), '邀请成为分销员')
  await tap(page, '确定')
  await says(page, '已发送分销员邀请链接')
  // A new invitation counts down from one hour. The pattern takes 00:59:59 to 00:59:50, which
  // leaves about ten seconds to read it.
  await reads(card(page, '萌萌妈妈'), /邀请成为分销员00:59:5/)

  await tap(page, '昨日')
  await says(page, /共[12]位客户/) // in the first hours of a day, a purchase of five hours ago counts too
  await tap(page, '全部')
  // Counted from 0, these are the tenth and the twentieth card. Scrolling to them makes the list
  // load on, and the second scroll waits until its card exists; in the end there are 23.
  for (const last of [9, 19]) await cards(page).nth(last).scrollIntoViewIfNeeded()
  await expect.poll(() => cards(page).count()).toBe(23)

  await card(page, '阳阳爸在杨浦').tap()
  await reads(card(page, '贡献销售佣金'), /￥0\.00\(已退款\)/)
  await tap(shownPage(page), '贡献现金说明')
  await hints(page, /近30天（含今天）已结算的收益/)

  const stranger = await open(`${CUSTOMERS}-details?uid=30101`, await signedIn('13800000009'))
  await stranger.waitForURL(/pages\/index\/index/)
})

test('orders: what went wrong with one, who shares its income, and its detail', async () => {
  const page = await open(ORDERS, await signedIn(DISTRIBUTOR))
  await tap(page, '异常订单')
  await tap(cards(page), '发货超时')
  await hints(page, /如46小时内仍未发货/)
  await tap(cards(page), '物流异常')
  await reads(
    page.getByRole('dialog', { name: '物流信息' }),
    /客户已付款.*商家已发货.*物流信息异常.*刚刚.*暂未确认收货/,
  )
  await tap(page, '关闭')

  await tap(page, '今日')
  await says(page, '暂无搜索结果')
  await tap(page, '异常订单')
  // Choosing the abnormal orders has set the period back from 今日. The exact name is needed,
  // because 全部 is also part of 全部订单.
  await page.getByRole('button', { name: '全部', exact: true, pressed: true }).waitFor()

  await tap(page, '全部订单')
  await field(page, '搜索我的订单').fill('涵涵妈')
  await page.keyboard.press('Enter')
  await says(page, '共1笔订单，获得佣金21.52元')
  await tap(page, /分销收益/)
  await hints(page, /“陆爸爸陪读中”获得了13.45元的创作收益/)
  await tap(page, '复制订单编号')
  await hints(page, '订单编号已复制到剪切板')

  await cards(page).filter({ hasText: '国标护眼台灯' }).tap()
  await says(page, '涵涵妈 137****0112')
  await tap(page, '查看物流')
  await says(page, '收益已结算')
})

test('promotion records: sorted, shared again, and with their visitors', async () => {
  const page = await open(RECORDS, await signedIn(DISTRIBUTOR))
  await tap(cards(page).first(), '收益说明')
  await says(page, '含未结算现金收益 21.52元')
  await tap(page, '关闭说明')
  await tap(cards(page).nth(3), '分享')
  await says(page, '该商品已下架，无法分享')

  await cards(page).first().getByRole('heading').tap()
  await tap(shownPage(page), '游客')
  // Rows of other visitors may still be on show just after the tap, so the check is repeated until
  // each row is a 游客.
  await expect.poll(async () => (await cards(page).allInnerTexts()).every((row) => row.includes('游客'))).toBe(true)
  await page.goBack()

  await tap(shownPage(page), '浏览量')
  // The first tap on 浏览量 sorts upwards, which brings a record without views to the top and gives
  // the empty visitor list checked next.
  await reads(cards(page).first(), /浏览0成交0/)
  await cards(page).first().getByRole('heading').tap()
  await says(page, '共计：0人')
  const [shortened] = await Promise.all([page.waitForRequest(/short_url/), tap(page, '去分享')])
  // Sharing again must keep the distributor's id and the id of this record, so that new visits
  // count for the same one.
  expect(shortened.postDataJSON().data.url).toContain('share_uid=10003&share_id=p23')
})
