/*
 * These tests search from each entrance that has its own scope: the home page, the mall, a few
 * sections, a circle and the pages of a distributor. Each opens a route with a session, sends a
 * word through searchFor or a suggested button, and then reads rows, tabs and named blocks by
 * their roles. The locators are looked up anew at each use, so the same helper serves before and
 * after a page change. Refusals and one answer are staged on the server or in the browser before
 * the search that needs them.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { command } from '../../../src/core/server/command.ts'
import { says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { open, demo, signedIn } = await serveApp()

const DISTRIBUTOR = '13800000003'

const box = (page: Page) => shownPage(page).getByRole('textbox', { name: '搜索' })
const block = (page: Page, name: string) => shownPage(page).getByRole('region', { name })
const rows = (page: Page) => shownPage(page).getByRole('article')
const tabs = (page: Page) => shownPage(page).getByRole('group').first()
const chosenTab = (page: Page) => tabs(page).getByRole('button', { pressed: true }).innerText()

/** The clock is put forward, since a search right after another one is dropped. */
async function searchFor(page: Page, word: string) {
  // The time is read from the page, not from the test process, so each call moves on from wherever
  // the previous one left the clock.
  await page.clock.setSystemTime((await page.evaluate(() => Date.now())) + 1000)
  await box(page).fill(word)
  await box(page).press('Enter')
}

test('one word fills all tabs; rows open, follows hold, and a list pages to its end and keeps its place', async () => {
  const page = await open('/#/pages/index/index', await signedIn())
  await tap(shownPage(page), /大家都在搜/)
  await block(page, '热门搜索').waitFor()
  await box(page).fill('绘')
  await tap(block(page, '搜索建议'), '绘本')
  for (const name of ['商品', '应用', '社区', '主题贴', '用户']) await block(page, name).waitFor()

  await tap(block(page, '社区'), /查看更多/)
  // The filter is evaluated at each use, so this locator finds the same circle again after the
  // list has been left and shown once more.
  const circle = rows(page).filter({ hasText: '绘本漂流' })
  await tap(circle, '关注')
  await circle.getByText('已关注').waitFor()
  await circle.getByText('绘本漂流').tap()
  await shownPage(page).getByRole('heading', { name: '绘本漂流' }).first().waitFor()
  // The follow is taken back on the circle's own page, and the list behind it must show the
  // change.
  await tap(shownPage(page), '已关注')
  await page.goBack()
  // The exact name matters: a loose match on 关注 would also accept 已关注, the state before the
  // change.
  await circle.getByRole('button', { name: '关注', exact: true }).waitFor()

  await tap(tabs(page), '视频')
  await rows(page).first().getByRole('heading').tap()
  await page.waitForURL(/video-details/)
  await page.goBack()

  await tap(tabs(page), '用户')
  await searchFor(page, '妈妈')
  // The eleventh row, nth(10), is approached by way of the tenth; the second scroll waits until
  // that row exists.
  await rows(page).nth(9).scrollIntoViewIfNeeded()
  await rows(page).nth(10).scrollIntoViewIfNeeded()
  const place = await rows(page).nth(10).boundingBox()
  await tap(tabs(page), '综合')
  await tap(tabs(page), '用户')
  // Equal boxes mean that the list has both its rows and its scroll position back. Polling allows
  // for the position being restored a moment after the rows.
  await expect.poll(() => rows(page).nth(10).boundingBox()).toEqual(place)
  await tap(shownPage(page), '清空')
  // The newest word comes first: 绘本 was searched before 妈妈.
  await expect.poll(() => block(page, '最近搜索').getByRole('listitem').allInnerTexts()).toEqual(['妈妈', '绘本'])
})

test('results are still there, where they were, behind what is offered for the box, and after a reload', async () => {
  const page = await open('/#/pages/index/index', await signedIn())
  await tap(shownPage(page), /大家都在搜/)
  await searchFor(page, '妈妈')
  await tap(tabs(page), '用户')
  await rows(page).nth(10).scrollIntoViewIfNeeded()
  const placeOfRow = () => rows(page).nth(10).boundingBox()
  const place = await placeOfRow()

  await box(page).fill('绘')
  await block(page, '搜索建议').waitFor()
  // Going back closes the suggestions without leaving the results, so the box must drop the unsent
  // 绘 and hold the searched word again.
  await page.goBack()
  await block(page, '搜索建议').waitFor({ state: 'detached' })
  expect([await box(page).inputValue(), await placeOfRow()]).toEqual(['妈妈', place])

  await tap(shownPage(page), '清空')
  await block(page, '最近搜索').waitFor()
  await tap(shownPage(page), '返回')
  await block(page, '最近搜索').waitFor({ state: 'detached' })
  // Emptying the box and leaving by the page's own button must end in the same state as the
  // browser's way back above.
  expect([await box(page).inputValue(), await placeOfRow()]).toEqual(['妈妈', place])

  await page.reload()
  await block(page, '用户').waitFor()
  expect(await box(page).inputValue()).toBe('妈妈')
})

test('the mall sorts what it finds, offers other goods, and outlives a refused word and a failure', async () => {
  const page = await open('/#/pages/mall-hall/mall-hall', await signedIn())
  await tap(shownPage(page), /大家都在搜/)
  await searchFor(page, '儿童')
  await tap(shownPage(page), '价格')
  await rows(page).first().getByText('儿童安全剪刀').waitFor()

  await searchFor(page, '违禁词')
  await says(page, '搜索失败，请重试或换个词')
  // The refused word must leave no rows of the earlier search for 儿童 under the message.
  expect(await rows(page).count()).toBe(0)

  // Only one search is refused, so the retry below gets through and can report that nothing was
  // found.
  await demo('refuse?command=shopItemSearch&code=1&times=1')
  // Both the search and the wait start together; the retry is tapped only after the reply to
  // search_user has arrived as well.
  await Promise.all([page.waitForResponse(/search_user/), searchFor(page, '独角兽滑板')])
  await tap(shownPage(page), '重试')
  await says(page, '没有找到相关商品，为您推荐')
  await tap(tabs(page), '综合')
  await tap(shownPage(page), '点击发贴提问')
  await page.waitForURL(/post\/post\?editorType=1/)
})

// Each entry holds the route, the text of its search button and the tab that must be pressed
// afterwards.
test.each([
  ['/pages/community/community', /大家都在搜/, '社区'],
  ['/mall-sub-pack/course-selection/course-selection', /大家都在搜/, '应用'],
  ['/mall-sub-pack/mall-cate/mall-cate', /搜/, '商品'],
  ['/pages/online-education/online-education?id=102', /搜/, '综合'],
])('the search of %s opens its own tab, where its hot word finds rows', async (route, button, tab) => {
  const page = await open(`/#${route}`, await signedIn())
  await tap(shownPage(page), button)
  await block(page, '热门搜索').getByRole('button').first().tap()
  await rows(page).first().waitFor()
  expect(await chosenTab(page)).toBe(tab)
})

test('a circle is searched without tabs', async () => {
  const page = await open('/#/community/post/circle-detail?category=c107', await signedIn())
  await tap(shownPage(page), /搜索/)
  await says(page, '搜索圈内内容')
  await searchFor(page, '幼升小')
  await rows(page).first().waitFor()
  // The count is taken after the first row has appeared; before that, zero tabs would prove
  // nothing.
  expect(await tabs(page).count()).toBe(0)
})

test('a distributor finds a goods, then one of its reviews, and shares that as a poster', async () => {
  const page = await open('/#/mall-sub-pack/extend-goods/extend-goods', await signedIn(DISTRIBUTOR))
  await tap(shownPage(page), /商品搜索/)
  await searchFor(page, '护眼台灯')
  await tap(rows(page).filter({ hasText: '国标护眼台灯' }), '分享')
  await tap(shownPage(page), /文章搜索/)
  await searchFor(page, '照度计')
  // The list must shrink to one row first, because the next tap addresses all rows at once and
  // needs a single match.
  await expect.poll(() => rows(page).count()).toBe(1)
  await tap(rows(page), /分享/)
  await tap(page, '生成海报')
  await page.waitForURL(/new-poster/)
  await says(page, '借了照度计')
})

test('an app to promote shows its stars and courses and opens its page; other users are told why they find none', async () => {
  const route = '/#/mine/search/search?from=extend_online_app'
  const parent = await open(route, await signedIn())
  await searchFor(parent, '拼读')
  await says(parent, '您还不是分销员')

  // The demo can't tell this search from that for goods, and would answer with goods.
  const list = [{ id: 'a4', title: '拼读星球', pic: '', score: 8.1, num: 3, earning: [150, 900], has_comment: 0 }]
  const page = await open(route, await signedIn(DISTRIBUTOR))
  // The browser answers this command itself. The amounts are in hundredths, so 150 and 900 appear
  // as ￥1.50-9.00, and num 3 becomes the text about three courses.
  await page.route(`**/${command('cmdMarketPromotionItemQuery')}`, (request) =>
    request.fulfill({ json: { retcode: 0, body: { list, anchor: '0' } } }),
  )
  await searchFor(page, '拼读')
  await says(page, '￥1.50-9.00')
  await rows(page).locator('.stars').waitFor()
  await rows(page).filter({ hasText: '3个课程可进行分销' }).tap()
  await page.waitForURL(/online-education-detail\?appId=a4/)
})
