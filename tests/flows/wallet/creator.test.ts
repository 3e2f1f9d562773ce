/*
 * These tests visit the creator's centre, bills and list of works with different accounts. One
 * walks through the centre page by page, others enter a bill or the works directly by address.
 * Where a row must be recognised, it is first looked up on the server or produced by a purchase in
 * a second session. Texts are polled, since pages fill in after they are shown.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'
import { logIn, sendCommand } from '../../support/phone.ts'

const { origin, open, signedIn } = await serveApp()

const CENTRE = '/#/mine/creator/creator'
const WORKS = '/#/mine/creator/work-list/work-list'

const rows = (page: Page) => shownPage(page).getByRole('article')

test('a creator walks from the introduction to level, rules and both bills', async () => {
  const page = await open(CENTRE, await signedIn())
  await tap(page, '进入创作中心')
  // The mark 新 stands on the head until the level page has been read, so it is looked for before
  // and after the visit.
  const head = () => shownPage(page).getByRole('button', { name: /经验值/ })
  await expect.poll(() => head().textContent()).toContain('新')

  // The rules fail once while the level text still shows, so only that part has to be retried.
  await page.route('**/cmd_get_creator_rules_level_tip', (rules) => rules.abort(), { times: 1 })
  await head().tap()
  await says(page, '升到Lv4，内容收益提高到1.3倍')
  await tap(page, /重试/)
  await says(page, '订单按付款时的等级计算收益')
  await tap(page, '返回')
  await expect.poll(() => head().textContent()).not.toContain('新')

  await tap(page, '规则说明')
  await says(page, '什么是推广作品')
  await tap(page, '返回')

  await tap(page, '现金明细')
  await tap(rows(page).first(), '结算说明')
  await says(page, /此订单还未确认收货/)
  await tap(page, '我知道了')
  await tap(page, '已结算')
  await expect.poll(() => rows(page).first().textContent()).toContain('已到账')
  await tap(page, '返回')

  await tap(page, '金币明细')
  await says(page, '来自新用户下载注册')
  await tap(page, '近30天金币收益说明')
  await says(page, '自己的浏览不计入')
})

test('a notice opens the cash bill on its row', async () => {
  const { token } = await logIn(origin, '13800000001')
  // The bill is asked from anchor 3, and the third row of the answer is taken, so the page has to
  // find a row that is not at its top.
  const asked = { limit: 10, anchor: '3', day: 30, sort_value: 1, income_type: 0, status_filter: 0, income_id: '' }
  const { list } = await sendCommand(origin, 'getCreatorBill', asked, token)
  const id = '_id' in list[2]! ? list[2]._id : ''

  const page = await open(`/#/mine/creator/bill/bill?type=0&id=${id}`, await signedIn())
  const target = shownPage(page).locator('article.highlighted')
  // Measures from the lower edge of the tabs to the row: tabs at 50 with a height of 40 and a row
  // at 96 give 6, which is under the limit of 20.
  const distanceFromTabs = async () => {
    const [row, tabs] = [await target.boundingBox(), await page.getByRole('group').boundingBox()]
    return Math.abs(row!.y - tabs!.y - tabs!.height)
  }
  await expect.poll(distanceFromTabs).toBeLessThan(20)
})

test('each kind of work opens on its own page', async () => {
  const page = await open(WORKS, await signedIn())
  await tap(page, '金币推广')
  await tap(page, '发布时间')
  // Most patterns end in $, so a further parameter would fail them. Each round returns to the
  // list, where the next title is tapped.
  for (const [title, address] of [
    [/小满的共读日记/, /diary-detail\?book_id=d30$/],
    [/第五天/, /news\?id=d1104&bid=d30&form=diary$/],
    [/提前学拼音/, /answer-detail\?answerId=s1103$/],
    [/水杯漏不漏/, /video-details\?id=t1953$/],
    [/书包背了一学期/, /news\?id=t1951$/],
  ] as const) {
    await tap(page, title)
    await page.waitForURL(address)
    await page.goBack()
  }
})

test("a purchase by the link in a work heads its author's bill", async () => {
  const reader = await open('/#/pages/index/news/news?id=t1955', await signedIn('13800000003'))
  await shownPage(reader).getByText('可水洗水彩笔').tap()
  await tap(reader, /自购返佣/)
  await tap(reader.getByRole('dialog', { name: '选择规格' }), /自购返佣/)
  await tap(reader, '提交订单')
  await says(reader, '支付成功')

  // The author's bill is opened after the payment, so its first load must already have the order
  // on top. The s flag lets the pattern run across line breaks.
  const author = await open('/#/mine/creator/bill/bill?type=0', await signedIn())
  await expect.poll(() => rows(author).first().textContent()).toMatch(/待结算.*画到沙发上的水彩笔/s)
})

test('without works a parent is led to the editor, and an iPhone offers no cash-out', async () => {
  // The query has to stand before the #, so the slash in front of CENTRE is cut off: the result is
  // /?device=ios#/mine/creator/creator.
  const page = await open(`/?device=ios${CENTRE.slice(1)}`, await signedIn('13800000004'))
  await tap(page, '进入创作中心')
  await says(page, '经验值 0/100')
  expect(await page.getByRole('button', { name: /提取现金|明细/ }).count()).toBe(0)
  await tap(page, '推广作品')
  await tap(page, '点此开始')
  await tap(page, '发贴')
  await page.waitForURL(/post\/post\?.*isNeedNavigateBack=1/)
})
