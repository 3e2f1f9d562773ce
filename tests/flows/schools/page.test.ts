/*
 * Exercises the page of a single school: its text with linked terms, its tabs, chart, pictures and
 * map, the feedback bar and the sharing of a link. Some tests watch the requests as well as the
 * screen, to see what is sent and that nothing is loaded too early or from elsewhere. Such
 * listeners have to be in place before the step that causes the request. Where a gesture or a
 * failure does not arise by itself, the test produces it in the browser, as with the blocked tiles
 * and the bounce at the top.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { copyLink, field, says, shownPage, started, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { origin, open, newScreen, signedIn } = await serveApp()

const schoolPage = (query: string) => `/#/packageTools/school-choice/school-detail?${query}`
const link = (page: Page, words: string) => shownPage(page).locator('a', { hasText: words })
/**
 * Gives the data of the next request whose body contains the given words. Call it before the
 * action and await it afterwards, since a request already sent is not found. Requests without a
 * body are passed over.
 */
const nextCommand = async (page: Page, holding: string) =>
  (await page.waitForRequest((request) => Boolean(request.postData()?.includes(holding)))).postDataJSON().data

test('a parent reads about a school, follows its terms and names, and sees its pictures', async () => {
  const page = await open(schoolPage('id=p1001'), await signedIn())
  await tap(page, '展开')
  await tap(page, '收起')

  const followed = nextCommand(page, 'school_tags')
  await tap(page, '关注')
  expect(await followed).toEqual({ school_tags: [1, 3, 4, 6] })

  await link(page, '青禾里小学').waitFor()
  expect(await shownPage(page).locator('.rich-text').first().locator('a').allTextContents()).toEqual([
    '多校划片',
    '青禾里小学',
    '电脑派位',
    '今年的开放日安排',
  ])
  await link(page, '多校划片').tap()
  await page.getByRole('dialog').getByText('电脑派位').tap()
  // The second term opened from within the first one's dialog, so the name is needed to pick the
  // right one.
  await tap(page.getByRole('dialog', { name: '电脑派位' }), '纠错')
  await field(page, /请您具体说明/).fill('志愿可以改一次')
  // The words just typed identify the report among the other requests.
  const report = nextCommand(page, '志愿可以改一次')
  await tap(page, '完成')
  expect(await report).toMatchObject({ type: 3, detail: { wikiId: 3 } })
  await tap(page.getByRole('dialog', { name: '电脑派位' }), '关闭')

  await link(page, '今年的开放日安排').tap()
  await page.waitForURL(/news\?id=f1035/)
  await tap(shownPage(page), '返回')
  await link(page, '青禾里小学').tap()
  await says(page, '以劳动教育见长')
  await tap(shownPage(page), '返回')
  await link(page, '青禾里小学').waitFor()

  await tap(shownPage(page), '招生入学')
  await tap(shownPage(page), '松果实验小学北校区')
  await page.waitForURL(/housing_result\?searchId=1002&type=1/)
  await says(page, '符合该学校入学条件的小区')
  await tap(shownPage(page), '返回')

  await tap(shownPage(page), '师资力量')
  await says(page, '本科(67%)')
  const slices = shownPage(page).locator('figure', { hasText: '语文' }).locator('path')
  await expect.poll(() => slices.count()).toBe(7)
  const fills = await slices.evaluateAll((paths) => paths.map((path) => getComputedStyle(path).fill))
  // Six colours serve seven slices, so the seventh, at index 6, starts again with the colour of
  // index 0.
  expect([fills[0], fills[6], new Set(fills).size]).toEqual(['rgb(215, 99, 103)', fills[0], 6])

  await tap(shownPage(page), /相册/)
  await tap(page, '课堂与活动')
  await tap(page, '第5张照片')
  await says(page, '5 / 5')
  await page.locator('.van-image-preview img[src$="午餐-1001.svg"]').waitFor()
})

test('the map comes when it is opened, needs nothing but the demo, and does without its tiles', async () => {
  const page = await newScreen()
  const asked: string[] = []
  // A bare screen is used so that the listener is in place before the first load and misses none
  // of its requests.
  page.on('request', (request) => asked.push(request.url()))
  await page.goto(origin + schoolPage('id=p1001'))
  await says(page, '松果路18号')
  // The code of the map and of the charts must not be fetched before it is needed.
  expect(asked.filter((url) => /MapView|KsChart/.test(url))).toEqual([])

  await tap(page, /松果路18号/)
  const map = page.getByRole('dialog', { name: /松果路18号/ })
  const label = map.getByText('松果路18号')
  await map.locator('.leaflet-tile-loaded[src*="/tiles/16/"]').first().waitFor()
  await says(page, '示意地图')

  const { x } = (await label.boundingBox())!
  await page.mouse.move(250, 520)
  await page.mouse.down()
  // The pointer goes 50 px to the left in small steps, as a drag does, and the label must follow
  // by more than 30 px.
  await page.mouse.move(200, 520, { steps: 5 })
  await page.mouse.up()
  await expect.poll(async () => (await label.boundingBox())!.x).toBeLessThan(x - 30)
  expect(await page.getByText(/经度/).count(), 'a drag is no tap').toBe(0)
  await tap(map, '放大')
  await map.locator('.leaflet-tile-loaded[src*="/tiles/17/"]').first().waitFor()
  // Addresses such as data: do not begin with http and are left out; the others must belong to the
  // served app.
  expect(asked.filter((url) => url.startsWith('http') && !url.startsWith(origin))).toEqual([])

  // Two taps would take longer than the zoom.
  for (const name of ['缩小', '关闭']) await map.getByRole('button', { name }).dispatchEvent('click')
  await map.waitFor({ state: 'detached' })
  // The map was closed in the middle of a zoom and must come up anew, at level 16 again.
  await tap(page, /松果路18号/)
  await map.locator('.leaflet-tile-loaded[src*="/tiles/16/"]').first().waitFor()
  await tap(map, '关闭')
  // Set before the reload so that every tile fails. The label and the coordinates of a tapped
  // point must work without them.
  await page.route('**/tiles/**', (tile) => tile.abort())
  await page.reload()
  await tap(page, /松果路18号/)
  await says(page, '地图暂时无法显示')
  await label.waitFor()
  await map.getByRole('application').tap()
  await says(page, /经度 116\.\d+，纬度 39\.\d+/)
  await tap(page, '确认')
  await page.getByText(/经度/).waitFor({ state: 'detached' })
  // A tap near the top of the screen, outside the map, closes it too.
  await page.touchscreen.tap(180, 40)
  await map.waitFor({ state: 'detached' })
})

test('the feedback bar leaves on the way down, and is there whenever the page stands at its top', async () => {
  const page = await open(schoolPage('id=p1001'))
  const useful = page.getByRole('button', { name: '有用' })
  await useful.waitFor()
  await started(page)
  // The wheel acts where the pointer is, so it is moved onto the page first.
  await page.mouse.move(180, 500)
  await page.mouse.wheel(0, 300)
  await useful.waitFor({ state: 'detached' })
  await tap(page, /顶部/)
  await useful.waitFor()

  // Chromium has no bounce, so this plays the one of an iPhone.
  await shownPage(page)
    .locator('.page-scroll')
    .evaluate((box) => {
      for (const value of [-40, 0]) {
        // A browser clamps scrollTop at 0, so an own property hides the real one and reports -40,
        // then 0. The return from -40 looks like a way down and must not remove the bar. Without
        // configurable, the second round could not redefine the property and would throw.
        Object.defineProperty(box, 'scrollTop', { value, configurable: true })
        box.dispatchEvent(new Event('scroll'))
      }
    })
  expect(await useful.count()).toBe(1)
})

test('a copied link shows the same tabs in a fresh browser, and its arrow leads home', async () => {
  const page = await open(schoolPage('id=p1001&pt=9'), {}, { permissions: ['clipboard-read', 'clipboard-write'] })
  await says(page, '学校简介')
  await tap(page, '招生入学')
  await tap(page, '非京籍入学')
  await tap(page, '分享')
  const link = await copyLink(page)
  // The link names the tabs that were chosen and no longer the pt=9 with which the page was
  // opened.
  expect(link).toContain('school-detail?id=p1001&pt=1&st=2&share=1')

  const friend = await newScreen()
  await friend.goto(link)
  await says(friend, '材料审核')
  expect(await friend.evaluate(() => sessionStorage.getItem('device'))).toBe('web')
  await tap(friend, /朝阳区/)
  await friend.waitForURL(/student_status_tools\?areaId=4/)
  await friend.goBack()
  await tap(shownPage(friend), '回首页')
  await says(friend, '晚上十点才写完作业')
})

test('a school without a document shows its news, and an unknown one says so', async () => {
  const page = await open(schoolPage('id=p1005'))
  await says(page, '节气课到底学什么')
  await tap(page, '查看更多资讯')
  await page.waitForURL(/school-news-more\?id=p1005/)

  // An id without a school must end in a message and not in an empty page.
  await says(await open(schoolPage('id=p9')), '没有找到这所学校')
})
