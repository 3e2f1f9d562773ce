/*
 * Drives the page of a single comment in a browser, first opened directly and then from a notice.
 * Both entries share one base address, and the rest of the query decides which view comes up. The
 * locators are lazy queries, so the same constant serves before and after the page changes. Steps
 * build on one another, since the counts awaited later result from earlier taps.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { press, says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { open, signedIn } = await serveApp()

const COMMENT = '/#/community/comment-detail/comment-detail?category=0&threadId=t1001'

const replies = (page: Page) => page.getByRole('region', { name: '全部回复' }).getByRole('article')
const reply = (page: Page, text: string) => replies(page).filter({ hasText: text }).first()

test('a comment is liked, answered and reported, and one’s own reply is deleted', async () => {
  const page = await open(`${COMMENT}&commentType=0&commentId=c-t1001-11`, await signedIn('13800000008'))
  await says(page, '23条回复')
  await reply(page, '周末不用').getByText('该回复已被删除').waitFor()
  await tap(page, '点赞')
  await page.getByRole('button', { name: '点赞', pressed: true }).getByText('29').waitFor()

  await page.getByText('已经打印出来贴在冰箱上了。').tap()
  await page.getByPlaceholder('回复 一只慢慢').fill('我家贴在<b>门上</b>')
  await tap(page, '发送')
  await says(page, '24条回复')
  // The tags are matched as plain characters. Had the page turned them into bold type, the text
  // would read 我家贴在门上 and this locator would find nothing.
  const mine = reply(page, '我家贴在<b>门上</b>')
  await mine.getByText('@一只慢慢：').waitFor()
  await tap(mine, '删除')
  await tap(page, '确认')
  await mine.waitFor({ state: 'detached' })

  await tap(reply(page, '孩子又不是火车'), '更多操作')
  await tap(page, /拉黑/)
  await reply(page, '孩子又不是火车').waitFor({ state: 'detached' })
  // Of the 23 replies, her own came and went and the blocked one is gone, which leaves 22.
  // Scrolling to the last reply on every poll brings in the next ones.
  await expect
    .poll(async () => {
      await replies(page).last().scrollIntoViewIfNeeded()
      return replies(page).count()
    })
    .toBe(22)
  await says(page, '没有更多回复了')

  await tap(page, '更多')
  await tap(page, '举报')
  await page.getByRole('dialog').getByRole('button', { name: /广告/ }).first().tap()
  await says(page, '举报成功')
})

test('a notice opens its reply above the others, and leads on to the article', async () => {
  const page = await open(`${COMMENT}&source=notice&id=r-c-t1001-11-3&refpleyId=r-c-t1001-11-2`, await signedIn())
  await page.getByRole('region', { name: '当前回复' }).getByText('是没有上晚托吗').waitFor()
  await tap(page, /查看原文/)
  await says(page, '先吃饱，再坐下')
})

test('what a parent likes and follows shows on the pages below', async () => {
  const page = await open(`${COMMENT}&source=notice&id=r-c-t1001-11-3&refpleyId=`, await signedIn('13800000008'))
  const like = shownPage(page).getByRole('button', { name: /^点赞/ })
  // Read before anything is liked, so the last step can ask for one more. A count of 28 here makes
  // it wait for 点赞 29.
  const count = Number(await like.innerText())
  await press(page, /查看原文/)
  await shownPage(page).locator('.reply-c-t1001-11 .like').tap()

  await shownPage(page).getByText('林小满妈妈').first().tap()
  await says(page, 'TA的主页')
  await press(page, /^关注$/)
  await shownPage(page).getByRole('button', { name: '已关注' }).waitFor()
  await press(page, '返回')
  await says(page, '先吃饱，再坐下')
  await shownPage(page).getByRole('button', { name: '已关注' }).first().waitFor()

  // Nothing is reloaded on the way back, so the page that was left open underneath must itself
  // take over the like given on the article.
  await press(page, '返回')
  await shownPage(page)
    .getByRole('button', { name: `点赞 ${count + 1}`, pressed: true })
    .waitFor()
})
