/*
 * Follows notices from the notification centre to what they are about, and checks that opening or
 * marking them clears the counts. A neighbour's reply and follow are sent as plain commands before
 * the parent's page opens, so they are waiting there when it loads. Each branch ends with goBack,
 * because the next one starts from the centre.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'
import { logIn, sendCommand } from '../../support/phone.ts'

const { origin, open, signedIn } = await serveApp()

const CENTRE = '/#/mine/news-notify/news-notify'
const NEIGHBOUR = '13800000008'

const notices = (page: Page) => shownPage(page).getByRole('article')
const entry = (page: Page, name: RegExp) => shownPage(page).getByRole('button', { name })

/**
 * Runs inside the page through evaluate, so it can use nothing from this module. A range measures
 * each child because plain text nodes have no box of their own. A name ending at 120 and a text
 * starting at 126 give 6. It needs at least two child nodes.
 */
function gapAfterName(deed: Element) {
  const text = document.createRange()
  const edges = [...deed.childNodes].map((part) => {
    text.selectNodeContents(part)
    return text.getBoundingClientRect()
  })
  return edges[1]!.left - edges[0]!.right
}

/**
 * Waits for the address as well, so the next tap does not land on the page being left. The replies
 * lie one level deeper and pass their own pattern.
 */
async function goBack(page: Page, to = /news-notify$/) {
  await tap(shownPage(page), '返回')
  await page.waitForURL(to)
}

test('a parent hears of a floor and a fan, answers the one and follows the other', async () => {
  const { token } = await logIn(origin, NEIGHBOUR)
  const contentHtml = JSON.stringify([{ type: 't_0', content: '这个书包多重？' }])
  await sendCommand(origin, 'postThreadReply', { thread_id: 't1951', rel_id: '', contentHtml }, token)
  await sendCommand(origin, 'focusUser', { target_uid: '10001', operateType: 1 }, token)

  const page = await open(CENTRE, await signedIn())
  await tap(page, /新的回复/)
  await tap(page, '这个书包多重？')
  await page.getByPlaceholder('回复@周末遛娃的老周').fill('不到一斤半')
  await tap(page, '发送')
  await says(page, '回复成功')
  const { reply_list } = await sendCommand(origin, 'getNotifyReply', { anchor: '' }, token)
  // Matching against an array also fixes its length: the neighbour has exactly one reply, and it
  // quotes the original content string unchanged.
  expect(reply_list).toMatchObject([{ contentHtml: '不到一斤半', commendTitle: contentHtml }])
  await tap(notices(page).first(), /一年级的书包/)
  await page.waitForURL(/news\?id=t1951&floor=1/)
  await goBack(page, /news_box/)
  await goBack(page)

  await tap(page, /新的粉丝/)
  await says(page, '新增2位粉丝')
  expect(await notices(page).first().locator('.deed').evaluate(gapAfterName)).toBeLessThan(10)
  await tap(notices(page).first(), '关注')
  await expect.poll(() => notices(page).first().textContent()).toContain('已关注')
  await goBack(page)

  await expect.poll(() => entry(page, /被点赞/).textContent()).toContain('5')
  await tap(page, /被点赞/)
  await says(page, /比我的那张细多了/)
  await goBack(page)
  await expect.poll(() => entry(page, /被点赞/).textContent()).not.toContain('5')

  await tap(page, /邀请回答/)
  await tap(page, '全部已读')
  await goBack(page)
  await expect.poll(() => entry(page, /邀请回答/).textContent()).not.toContain('新')

  await tap(page, /系统/)
  await tap(notices(page).filter({ hasText: '审核通过' }).first(), '查看详情')
  await page.waitForURL(/after-sale-detail\?applyId=52/)
})

test("a distributor answers a customer's refund request and follows an income to its order", async () => {
  const page = await open(CENTRE, await signedIn('13800000003'))
  await tap(page, /分销中心/)
  const request = notices(page).filter({ hasText: '客户发起退款' }).first()
  await tap(request, '拒绝')
  // The buttons are read again until a single one, 拒绝, is left to show the answer given.
  await expect.poll(() => request.getByRole('button').allInnerTexts()).toEqual(['拒绝'])
  await goBack(page)

  await tap(page, /我的收益/)
  await tap(notices(page).first(), /￥/)
  await page.waitForURL(/cash-detail\?id=86/)
})
