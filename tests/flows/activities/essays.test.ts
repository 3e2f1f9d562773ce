/*
 * Follows the essay collection from writing an entry to the list of winners, each test on its own
 * page with a signed-in user.
 */
import { expect, test } from 'vitest'
import { field, says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { open, signedIn } = await serveApp()

test('a thread written from the tab stands first among the entries, which page to their end', async () => {
  const page = await open('/#/packageTools/activity/activity?stencil_id=102', await signedIn())
  await says(page, '人气奖')
  await tap(page, '我要参加')
  await field(page, /标题/).fill('小满的第一场雪')
  await shownPage(page).getByRole('textbox', { name: '正文' }).fill('她伸出舌头接了一片。')
  // 发表 is tapped twice, and the circle is chosen in between.
  await tap(shownPage(page), '发表')
  await tap(shownPage(page), /所属圈子/)
  await field(page, '搜索圈子名').fill('火车')
  await tap(shownPage(page), /思维小火车/)
  await tap(shownPage(page), '发表')

  await tap(shownPage(page), '查看作品')
  const entries = shownPage(page).getByRole('article')
  await expect.poll(() => entries.first().innerText()).toContain('小满的第一场雪')
  // Bringing the last entry into view makes the list load further, up to its closing line.
  await entries.last().scrollIntoViewIfNeeded()
  await says(page, '---- 暂无更多 ----')
  // The new thread is among the 14, so a page loaded twice or left out would show here.
  expect(await entries.count()).toBe(14)
  await entries.first().getByRole('heading').tap()
  await page.waitForURL(/news\?id=t/)
})

test('the notice of a prize opens the winners, after a failure with one tap', async () => {
  const page = await open('/#/mine/news-notify/news_box?tabType=2', await signedIn())
  const link = page.getByText('获奖作品页').first()
  await link.waitFor()
  await page.route('**/api/*', (command) => command.abort())
  // The wait is set up before the tap. Lifting the block before `thread_list` has failed could let
  // the request succeed, and there would be no 重试 to tap.
  const entries = page.waitForEvent('requestfailed', (command) => command.url().includes('thread_list'))
  await Promise.all([entries, link.tap()])
  await page.unrouteAll()
  await tap(shownPage(page), '重试')
  await says(page, '晚安征文：睡前时光获奖名单')
  await expect.poll(() => shownPage(page).getByRole('article').count()).toBe(3)
  await shownPage(page).getByText('小满接着讲完了').waitFor()
})
