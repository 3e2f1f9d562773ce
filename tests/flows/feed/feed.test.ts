/*
 * Works the feeds on the home page as a reader would, and the page where their channels are
 * arranged. Cards come in as the page is scrolled, so the tests scroll on until what they need is
 * there and then look only into the current pane. Each test opens a page of its own, but they
 * share one served app, so what one changes on the server can reach the next. Hiding and deleting
 * are therefore done under another user's number.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { drag, field, press, says, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { open, signedIn, demo } = await serveApp()

const FATHER_ZHOU = '13800000008'

/**
 * The recommended and the followed feed have a pane each. Without the limit to the current one,
 * titles of the other could be counted too.
 */
const feed = (page: Page) => page.locator('.pane.current')
const card = (page: Page, title: string) => feed(page).locator('article', { hasText: title })
const titles = (page: Page) => feed(page).locator('h2').allTextContents()

/** Scrolls on for as long as it takes, to the end of what is there or by so many px at once. */
async function readUntil(page: Page, isThere: () => Promise<boolean>, step = 1e6) {
  // Pages that lie beneath the one in use are inert and have scrollers of their own, which must
  // not be moved.
  const scroller = page.locator('.page:not([inert]) .page-scroll')
  await expect
    .poll(async () => {
      // Each try scrolls once more before it asks, so content that arrived since the last try is
      // passed as well. The browser stops a scroll at the end of the content: a step of 1e6 goes
      // right there, while 400 moves on a little at a time.
      await scroller.evaluate((element, step) => element.scrollBy(0, step), step)
      return isThere()
    })
    .toBe(true)
}
const readToEnd = (page: Page) => readUntil(page, () => feed(page).getByText('暂无更多内容').isVisible())

test('the recommended and the followed feed are read to their ends', async () => {
  const page = await open('/', await signedIn())
  const hint = page.getByText('没有更多内容了，可以去社区页面看看哦')
  await readUntil(page, async () => (await feed(page).getByText('暂无更多内容').count()) > 0, 400)
  expect(await hint.count()).toBe(0) // the end has loaded, but lies further down
  // The hint is awaited while the scrolling goes on, as it may be gone again by the time the end
  // has been reached.
  await Promise.all([hint.waitFor(), readToEnd(page)])
  const recommended = await titles(page)
  // A set drops repeated titles. Were a card delivered twice, say on two loads in a row, the set
  // would be smaller than the list.
  expect(new Set(recommended).size).toBe(recommended.length)

  await tap(page, '关注')
  await card(page, '晚上十点才写完作业').waitFor({ state: 'detached' }) // her own
  await readToEnd(page)
  const followed = await titles(page)
  expect(followed.length).toBeGreaterThan(20)
  // Order does not matter here: each followed title only has to occur somewhere among the
  // recommended ones.
  expect(recommended).toEqual(expect.arrayContaining(followed))
})

test('another feed begins under the row of tabs, and each keeps the place of its reader', async () => {
  const page = await open('/', await signedIn())
  await card(page, '晚上十点才写完作业').waitFor()
  const scroller = page.locator('.page:not([inert]) .page-scroll')
  await scroller.evaluate((element) => element.scrollTo(0, 900))
  const tabs = page.locator('.tabs')
  const { y, height } = (await tabs.boundingBox())!

  await tap(page, '关注')
  // The new feed has to begin at the lower edge of the tabs, which is their top plus their height.
  // With 0 digits, toBeCloseTo allows a difference below half a pixel.
  await expect.poll(async () => (await feed(page).boundingBox())!.y).toBeCloseTo(y + height, 0)
  expect((await tabs.boundingBox())!.y).toBeCloseTo(y, 0)

  await tap(page, '推荐')
  await expect.poll(() => scroller.evaluate((element) => element.scrollTop)).toBe(900)
})

test('a card far down is liked and read, and is there again afterwards', async () => {
  const page = await open('/', await signedIn())
  const poem = card(page, '给外孙读了一年诗')
  await readUntil(page, async () => (await poem.count()) > 0)
  await poem.getByRole('button', { name: '3982' }).tap()
  await poem.getByRole('button', { name: '3983' }).waitFor()
  // The place is measured after the like, so that the comparison below covers only the way to the
  // thread and back.
  const place = await poem.boundingBox()

  await poem.getByRole('heading').tap()
  await page.getByText('我抄在日历上了。', { exact: true }).waitFor()
  await tap(page, '返回')
  await expect.poll(() => poem.boundingBox()).toEqual(place)
  const colour = await poem.getByRole('heading').evaluate((heading) => getComputedStyle(heading).color)
  // The grey title is the mark of a card that has been read.
  expect(colour).toBe('rgb(155, 155, 155)')
  await poem.getByRole('button', { name: '3983' }).waitFor()
})

test('two fingers enlarge the page, and one then moves it without turning to the other feed', async () => {
  // The visual viewport zooms apart from the layout only under mobile emulation. Playwright has no
  // pinch of its own, so the gesture is sent over the Chromium protocol.
  const page = await open('/', await signedIn(), { isMobile: true })
  await card(page, '晚上十点才写完作业').waitFor()
  const fingers = await page.context().newCDPSession(page)
  await fingers.send('Input.synthesizePinchGesture', { x: 180, y: 400, scaleFactor: 2 })
  const left = () => page.evaluate(() => visualViewport!.offsetLeft)
  // The first drag brings the view to its left edge, a known start of 0, from which the second
  // must move it to the right by more than 100.
  await drag(page, [60, 400], [340, 400])
  await expect.poll(left).toBe(0)
  await drag(page, [340, 400], [60, 400])
  await expect.poll(left).toBeGreaterThan(100)
  // Sideways drags of this kind could also turn to the other feed; the pressed tab shows that they
  // did not.
  await page.getByRole('button', { name: '推荐', pressed: true }).waitFor()
})

test('what the user does not care for, or has deleted, leaves the feed for good', async () => {
  const page = await open('/', await signedIn(FATHER_ZHOU))
  await card(page, '绘本不用念得多好听').getByRole('button', { name: '更多操作' }).tap()
  await page.getByText('不感兴趣').tap()
  await card(page, '绘本不用念得多好听').waitFor({ state: 'detached' })

  await card(page, '上海周边带娃露营').tap()
  await page.waitForURL(/news\/news/)
  await tap(page, '更多')
  await tap(page, '删除')
  await tap(page, '确认')
  await card(page, '上海周边带娃露营').waitFor({ state: 'detached' })

  // The cards may have been removed on the screen alone. Only a fresh load tells whether the
  // server leaves them out as well.
  await page.reload()
  // Titles read before the feed has arrived would be an empty list, in which nothing unwanted
  // could be found.
  await card(page, '晚上十点才写完作业').waitFor()
  expect((await titles(page)).join()).not.toMatch(/绘本不用念得多好听|上海周边带娃露营/)
})

test('a card follows the edit of its thread, and stays in its place', async () => {
  const page = await open('/', await signedIn())
  const own = card(page, '元旦三天假')
  await readUntil(page, async () => (await own.count()) > 0)
  // The index among the loaded titles is kept, since the title itself changes and can't be used to
  // find the card's old place.
  const place = (await titles(page)).findIndex((title) => title.includes('元旦三天假'))

  await own.getByRole('heading').tap()
  await page.waitForURL(/news\/news/)
  await tap(page, '更多')
  await tap(page, '编辑')
  await field(page, /标题/).fill('春节七天假，去哪儿好')
  await press(page, '发表')
  await page.waitForURL(/post-select/)
  // The editor leads on to a second page, whose button has the same name. The wait for the address
  // in between keeps both presses from falling on the first.
  await press(page, '发表')
  await says(page, '修改成功')
  await press(page, '返回')

  await card(page, '春节七天假').waitFor()
  expect((await titles(page))[place]).toContain('春节七天假')
})

test('a page that did not come is asked for again', async () => {
  const storage = await signedIn()
  // The failure meets one request, as the retry below succeeds. It has to be ordered before the
  // page opens, to catch the first load.
  await demo('fail?path=cmd_get_view_info_list')
  const page = await open('/', storage)
  await tap(page, '重试')
  await card(page, '晚上十点才写完作业').waitFor()

  // Ordered again once the first cards are there, the failure now hits a load that scrolling sets
  // off, and the cards already shown must stay.
  await demo('fail?path=cmd_get_view_info_list')
  const again = page.getByRole('button', { name: '加载失败，点击重试' })
  await readUntil(page, () => again.isVisible())
  const before = (await titles(page)).length
  await again.tap()
  await expect.poll(async () => (await titles(page)).length).toBeGreaterThan(before)
})

test('channels are put in order, added and removed', async () => {
  const page = await open('/#/pages/index/editFeedsChannel/editFeedsChannel', await signedIn())
  const chip = (name: string) => page.locator('.grid').getByRole('button', { name })
  const order = () =>
    page.locator('.grid button').evaluateAll((chips) => {
      // The chips are ordered by where they stand on the screen, which need not be their order in
      // the document. The row outweighs the column: top 100 and left 300 give 100300, which comes
      // before top 150 and left 10 with 150010. This holds while left stays below 1000.
      const placeOf = (chip: Element) => chip.getBoundingClientRect().top * 1000 + chip.getBoundingClientRect().left
      return chips.sort((one, other) => placeOf(one) - placeOf(other)).map((element) => element.textContent)
    })
  const centre = async (name: string) => {
    const { x, y, width, height } = (await chip(name).boundingBox())!
    return [x + width / 2, y + height / 2] as const
  }
  await tap(page, '编辑')

  // Both places are measured before the button goes down, because the chips move during the drag.
  const [first, third] = [await centre('幼升小'), await centre('阅读')]
  await page.mouse.move(...first)
  await page.mouse.down()
  // The pointer goes there, back and there again, so that chips which gave way have to return and
  // give way once more.
  for (const place of [third, first, third]) await page.mouse.move(...place, { steps: 5 })
  await page.mouse.up()
  await expect.poll(order).toEqual(['学习', '阅读', '幼升小', '周末', '情绪'])
  // The arrow carries the chip four places on, from the first to the fifth. The next key goes to
  // whatever has the focus, so the focus must have moved along with the chip.
  await chip('学习').press('ArrowDown')
  await expect.poll(order).toEqual(['阅读', '幼升小', '周末', '情绪', '学习'])
  await page.keyboard.press('ArrowUp')
  await expect.poll(order).toEqual(['学习', '阅读', '幼升小', '周末', '情绪'])

  await chip('周末').tap()
  // The wait is set up before the saving tap and knows its request by the order of the ids in the
  // body. The reload has to come after the answer, or it could still show the old order.
  const saved = page.waitForResponse((response) => !!response.request().postData()?.includes('[16,13,14,11,17]'))
  await tap(page, /健康/)
  await tap(page, '完成')
  await saved
  await page.reload()
  await expect.poll(order).toEqual(['健康', '学习', '阅读', '幼升小', '情绪'])
})
