/*
 * Follows after-sale requests from the form to the rating, with the demo calls playing the
 * merchant's part. A request is filed and changed on the page, then moved on by its id on the
 * server, and the page has to show the new state after a reload, a return or a refused action. The
 * card counts depend on the steps before them, so the order within a test matters.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { field, pick, press, says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { open, signedIn, demo } = await serveApp()

const AFTER_SALE = '/#/packageTools/afterSale'
/**
 * The demo calls address the newly filed request by this id. It is not read from the page, so it
 * must equal the id that the server hands out.
 */
const NEW_REQUEST = '5200310011'

const cards = (page: Page) => shownPage(page).getByRole('article')

test('a line is asked back, changed once, approved, sent back, refunded and rated', async () => {
  const page = await open('/#/mine/order/order-detail/order-detail?orderId=8600152048', await signedIn())
  await press(page, '申请售后')
  await press(page, '仅退款')
  await press(page, '提交')
  await says(page, '请选择收货状态')
  await pick(page, '收货状态', '已收到货')
  await pick(page, '申请原因', '快递一直未送达')
  await field(page, '必填，请详细填写申请说明').fill('少了一个零件')
  await press(page, '修改金额')
  await page.getByLabel('退款金额').fill('12.5')
  await press(page, '提交')
  await says(page, '售后服务单申请成功')
  await press(page, '查询详情')
  await says(page, '￥12.50')

  await press(page, '修改申请')
  await pick(page, '申请类型', '我要退款退货')
  await press(page, '提交')
  await says(page, '请选择申请原因')
  await pick(page, '申请原因', '不喜欢、效果不好')
  await press(page, '提交')
  await says(page, '售后服务单修改成功')
  await press(page, '查询详情')
  await press(page, '等待商家审核')
  // Leaves room for the seconds that pass before the check: 00:00:01:58 matches, while 00:00:03:00
  // does not.
  await says(page, /待卖家审核中，还剩00:00:0[12]:\d\d/)
  await press(page, '返回')
  // count() does not wait, and a page still loading would give 0 as well, so the detail has to be
  // shown first.
  await shownPage(page).getByText('商品信息').waitFor()
  expect(await shownPage(page).getByRole('button', { name: '修改申请' }).count()).toBe(0)

  await demo(`case?id=${NEW_REQUEST}&to=approve`)
  await page.reload()
  // Blanks alone count as no number and bring the prompt. The next try has blanks around the
  // number, which are gone when it is shown.
  await field(page, '请填写').fill('  ')
  await press(page, '提交')
  await says(page, '请填写您的快递单号')
  await field(page, '请填写').fill(' 7712345 ')
  await press(page, '提交')
  await says(page, '快递单号:7712345')

  for (const step of ['receive', 'refund']) await demo(`case?id=${NEW_REQUEST}&to=${step}`)
  await press(page, '返回')
  await press(page, /售后评价\s*2/)
  await tap(cards(page).first(), '售后评价')
  await press(page, '提交评价')
  await says(page, '请为服务进行评价')
  await page.getByRole('radio', { name: '5星' }).tap()
  await says(page, '非常满意')
  await press(page, '提交评价')
  await expect.poll(() => cards(page).count()).toBe(1)
})

test('two ticked lines become two requests, which are cancelled unless they have moved on', async () => {
  const page = await open(`${AFTER_SALE}/after-sale`, await signedIn())
  await tap(cards(page).first(), '申请售后')
  await says(page, '未收到货，或与商家协商后申请')
  expect(await page.getByText('退款退货').count()).toBe(0)
  await press(page, '仅退款')
  await press(page, '确定')
  await says(page, '请选择您要退换货的商品')
  await page.getByRole('checkbox', { name: '全选' }).tap()
  await press(page, '确定')
  await says(page, '最多￥')
  expect(await page.getByRole('button', { name: '申请类型' }).isDisabled()).toBe(true)
  await pick(page, '收货状态', '未收到货')
  await pick(page, '申请原因', '多拍、错拍、不想要')
  await field(page, '必填，请详细填写申请说明').fill('买重了')
  await press(page, '提交')
  await press(page, '查询详情')
  // The 8 includes the two new requests. Cancelling one leaves 7, the refused cancelling of the
  // rejected one leaves 6, and rejecting an older one leaves 5 once the tab is tapped.
  await expect.poll(() => cards(page).count()).toBe(8)

  await tap(cards(page).first(), '取消申请')
  await tap(page, '确认')
  await expect.poll(() => cards(page).count()).toBe(7)

  // The page is not told of this change and still offers 取消申请, so the tap acts on an outdated
  // state.
  await demo(`case?id=${NEW_REQUEST}&to=reject`)
  await tap(cards(page).first(), '取消申请')
  await tap(page, '确认')
  await says(page, '状态已变化，请重新查看')
  await expect.poll(() => cards(page).count()).toBe(6)

  await demo('case?id=5200310001&to=reject')
  await press(page, /处理中/)
  await expect.poll(() => cards(page).count()).toBe(5)
})

test('a rating that is changed after its reply was lost makes room for a centre that no longer asks for one', async () => {
  const page = await open(`${AFTER_SALE}/after-sale?type=2`, await signedIn())
  await tap(cards(page), '售后评价')
  await page.getByRole('radio', { name: '5星' }).tap()
  const sent = '**/cmd_shop_sale_service_buyer_comment'
  await page.route(sent, async (route) => {
    // fetch() lets the request reach the server, and abort() then withholds the reply. The rating
    // is thus stored although the page reports a network failure, which is why the second attempt
    // finds a changed state.
    await route.fetch()
    await route.abort()
  })
  await press(page, '提交评价')
  await says(page, '请切换网络重试')
  await page.unroute(sent)
  await page.getByRole('radio', { name: '4星' }).tap()
  await press(page, '提交评价')
  await says(page, '状态已变化，请重新查看')
  await page.waitForURL(/after-sale\?type=2$/)
  await says(page, '暂无搜索结果')
})
