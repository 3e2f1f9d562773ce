/*
 * Covers a user's page as seen by others and by its owner: following, sorting, paging, reporting
 * and deleting. The totals printed on the page serve as the measure, read before an action and
 * compared afterwards, so no fixed counts are needed.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { open, signedIn } = await serveApp()

const cards = (page: Page) => shownPage(page).getByRole('article').filter({ visible: true })
/**
 * parseInt stops at the first character that is no digit, so 12篇主题贴 gives 12. The text found must
 * begin with its number.
 */
const numberIn = async (page: Page, text: RegExp) =>
  Number.parseInt(await shownPage(page).getByText(text).innerText(), 10)

test('an author’s name leads to her page, where she is followed and her threads are sorted and paged', async () => {
  const page = await open('/#/pages/index/news/news?id=t1001', await signedIn('13800000008'))
  await shownPage(page).getByText('林小满妈妈').first().tap()
  await says(page, 'TA的主页')
  const fans = shownPage(page).getByRole('button', { name: /粉丝/ })
  const before = Number.parseInt(await fans.innerText(), 10)
  await shownPage(page).getByRole('button', { name: '关注', exact: true }).tap()
  await shownPage(page).getByRole('button', { name: '已关注' }).waitFor()
  await fans.getByText(String(before + 1)).waitFor()

  await tap(shownPage(page), '最新发表')
  await tap(page, '赞数最多')
  await cards(page).first().getByText('睡前故事讲到一半').waitFor()
  // The total is read once, before the first round; each round then scrolls to the last card to
  // load more until as many cards are shown.
  await expect
    .poll(async () => {
      await cards(page).last().scrollIntoViewIfNeeded()
      return cards(page).count()
    })
    .toBe(await numberIn(page, /篇主题贴/))

  await tap(shownPage(page), '日记本')
  await says(page, '小满的共读日记')
  await tap(shownPage(page), '主贴')
  // The list was scrolled to its end before the tabs were changed. The last card being within 812
  // px of the top shows that this place was kept.
  await expect
    .poll(() =>
      cards(page)
        .last()
        .evaluate((card) => card.getBoundingClientRect().top),
    )
    .toBeLessThan(812)

  await tap(shownPage(page), '更多')
  await tap(page, '举报')
  await page.getByRole('dialog').getByRole('button', { name: /广告/ }).first().tap()
  await says(page, '举报成功')
})

test('a thread and a reply that were deleted leave one’s own page', async () => {
  const page = await open('/#/mine/person', await signedIn())
  const threads = await numberIn(page, /篇主题贴/)
  // The title is noted before the card is opened, since it identifies the thread on its own page
  // and proves its absence from the list later.
  const title = await cards(page).nth(1).getByRole('heading').innerText()
  await cards(page).nth(1).getByRole('heading').tap()
  await shownPage(page).getByRole('heading', { name: title, level: 1 }).waitFor()
  await tap(shownPage(page), /^更多$/)
  await tap(page.getByRole('dialog'), '删除')
  await tap(page, /^确[认定]$/)
  await says(page, `${threads - 1}篇主题贴`)
  expect(await cards(page).filter({ hasText: title }).count()).toBe(0)

  await tap(shownPage(page), '回帖')
  const replies = await numberIn(page, /条回帖/)
  await says(page, '我的办法是去厨房待着')
  await page.getByText('我的办法是去厨房待着').tap()
  await tap(page.getByRole('region', { name: '当前回复' }), '删除')
  await tap(page, '确认')
  // The deleted reply has to be gone before going back, where the count must have dropped by one.
  await page.getByRole('region', { name: '当前回复' }).waitFor({ state: 'detached' })
  await tap(shownPage(page), '返回')
  await says(page, `${replies - 1}条回帖`)
})
