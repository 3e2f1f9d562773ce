/*
 * Follows a learning app through its own page, covering its goods, its forum, its course elements,
 * its grade and the version meant for sharing. Tests enter by different ways, such as a circle, a
 * review or the app's address, and check that the way back leads to the same app. Failures are
 * arranged just before the tap that triggers the request, so the parts loaded earlier stay intact.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { field, press, says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { open, signedIn, demo } = await serveApp()

const APP = '/#/mall-sub-pack/online-education/online-education-detail?appId='

const cards = (page: Page) => shownPage(page).locator('article')
const groupBar = (page: Page) => shownPage(page).locator('.group-bar .heading')
const row = (page: Page, name: string) => shownPage(page).locator('.element', { hasText: name }).first()

test("a circle leads to its app, the app to its goods, and a post from the app's write bar heads its forum", async () => {
  const page = await open('/#/community/post/circle-detail?category=c102', await signedIn())
  const shown = shownPage(page)
  await tap(shown, /APP详情/)
  await tap(shown, '查看其它2个商品')
  // One product is shown from the start and the button offers two others, which makes three.
  await expect.poll(() => shown.locator('.official .goods').count()).toBe(3)
  await shown.getByRole('button', { name: /购买/ }).first().tap()
  await page.waitForURL(/mall-product-detail\?productId=2031/)
  await tap(shown, '返回')
  await page.waitForURL(/appId=a1/)

  // While one page slides out, two can match the locator for the shown page. Going on before only
  // one is left would make the next taps ambiguous.
  await expect.poll(() => shown.count(), { message: 'the goods page is still leaving' }).toBe(1)
  await tap(shown, '详情')
  await says(page, '每一站一个小问题')
  await tap(shown.locator('.tab-bar'), '社区')
  await tap(shown, '问答')
  const question = cards(page).filter({ hasText: '￥12' })
  await tap(question, '关注')
  await question.getByRole('button', { name: '已关注' }).waitFor()

  await tap(shown, '最新发布')
  // The tenth card is brought into view so that the eleventh gets loaded, which proves that the
  // forum continues past its first batch.
  await cards(page).nth(9).scrollIntoViewIfNeeded()
  await cards(page).nth(10).waitFor()
  await tap(shown, '发帖子')
  await field(page, /标题/).fill('小火车用了一个月')
  await shown.getByRole('textbox', { name: '正文' }).fill('每天十分钟，孩子自己会去开。')
  await tap(shown, '发表')
  await page.waitForURL(/post-select/)
  await tap(shown, '发表')
  await page.waitForURL(/appId=a1/)
  // The new post is expected on top without a reload by the test, since the forum was sorted by
  // latest before writing.
  await expect.poll(() => cards(page).first().innerText()).toContain('小火车用了一个月')
  // Nobody can follow herself, so her own card has no such button.
  expect(await cards(page).first().innerText()).not.toContain('关注')

  // The wait is set up before the tap, or a fast request could slip by. Tapping the tab that is
  // already open must load the forum anew, still sorted by time.
  const reloaded = page.waitForRequest('**/cmd_query_forum_by_app_id')
  await tap(shown.locator('.tab-bar'), '社区')
  expect((await reloaded).postDataJSON().data).toMatchObject({ anchor: '', sort_key: 'ts' })
})

test('the course elements follow the subject and the scrolling, and lead to the comparison', async () => {
  const page = await open(`${APP}a6`)
  const shown = shownPage(page)
  await tap(shown, '课程要素(数学)')
  await shown.locator('.element').first().waitFor()
  await demo('refuse?command=cmdGetAppCourseElements&code=1&times=1')
  await tap(shown, '英语')
  await says(page, '加载失败')
  // The rows of the previous subject have to go when the new one fails, so that they are not taken
  // for those of 英语.
  expect(await shown.locator('.element').count()).toBe(0)
  await tap(shown, '重试')
  await expect.poll(() => row(page, '学科').innerText()).toContain('英语')

  await groupBar(page).tap()
  await tap(shown, '课程内容')
  // The smooth jump takes time, hence the polling. Less than 160 pixels from the top means that
  // the chosen section has arrived below the bars.
  await expect.poll(async () => (await row(page, '内容板块').boundingBox())?.y).toBeLessThan(160)
  await tap(shown, '单节时长')
  await says(page, '不含课后练习')
  await tap(page.getByRole('dialog'), '关闭')
  // The closing dialog would still lie over the page and catch the pointer meant for the row.
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  await row(page, '内容板块').hover()
  // A small scroll upwards leaves the section again, and the bar must name the one before it
  // without any tap.
  await page.mouse.wheel(0, -150)
  await expect.poll(() => groupBar(page).innerText()).toContain('基本信息')

  await page.reload()
  // The label still names 英语 after the reload, so the chosen subject has been remembered.
  await tap(shown, '课程要素(英语)')
  await tap(shown, '英语')
  await tap(shown, '课程对比')
  await page.waitForURL(/course-contrast\?comeFrom=1&appId=a6&subjectDetail=/)
})

test('a review leads to its app, whose page keeps a way back and a retry while the server fails', async () => {
  const page = await open('/#/pages/index/news/news?id=t1008')
  const shown = shownPage(page)
  await shown.locator('.rating').waitFor()
  // Set only after the article has appeared, and for one request, so the app page fails once and
  // the retry gets through.
  await demo('refuse?command=shopOnlineAppDetail&code=1&times=1')
  await shown.locator('.rating').tap()
  await says(page, '加载失败')
  await shown.getByRole('button', { name: '返回' }).waitFor()
  await tap(shown, '重试')
  await says(page, '厂商：青禾课堂')
})

test('an app without subjects opens on its forum, where the first post can be written', async () => {
  // There is no tap on a forum tab before the empty forum is awaited, as this app is expected to
  // open there by itself.
  const page = await open(`${APP}a35`, await signedIn())
  await says(page, '这里还没有贴子')
  await tap(page, '发提问')
  await page.waitForURL(/circleFromApp=c235/)
  const title = '三岁孩子能用这个应用吗？'
  await field(page, /标题|问题/).fill(title)
  await press(page, '提问')
  await page.waitForURL(/post-select/)
  await press(page, '发表')
  await page.waitForURL(/appId=a35/)
  // The post was written as a question, so it is looked for under that filter and not just among
  // the latest posts.
  await press(page, /^问答$/)
  await cards(page).filter({ hasText: title }).waitFor()
})

test('the grade of an app follows a quick score that is given, changed and deleted', async () => {
  const page = await open(`${APP}a29`, await signedIn())
  const dialog = page.getByRole('dialog')
  // The same dialog first gives a score and then changes it. Each star is worth two points, so 4
  // stars show as 8.0 and 3 stars as 6.0.
  for (const [entry, stars, grade] of [
    [/留下您的评分/, '4星', '8.0'],
    [/修改/, '3星', '6.0'],
  ] as const) {
    await tap(page, entry)
    await dialog.getByRole('radio', { name: stars }).tap()
    await tap(dialog, '确定')
    await says(page, grade)
  }
  await tap(page, /修改/)
  await tap(dialog, '删除评分')
  await tap(page, '是')
  await says(page, '点此留下您的评分')
  // With the only score deleted, the grade itself must vanish and not linger beside the invitation
  // to rate.
  await page.getByText('6.0').waitFor({ state: 'detached' })
})

test('the shared page shows the first subject, and offers the app for the others', async () => {
  const page = await open('/mall-sub-pack/online-education/h5-subject?appId=a7&share=1&url_share_user_id=10003')
  await says(page, '在线教育，帮您甄选')
  await tap(page, '英语')
  await says(page, '可查看所有在线教育APP课程要素详情')
  // Tapping another subject only brings up the offer to open the app; the table behind it stays
  // with 数学.
  expect(await row(page, '学科').innerText()).toContain('数学')
  await tap(page, '立即打开')
  await page.waitForURL(/invitation-download/)
})
