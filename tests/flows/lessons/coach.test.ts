/*
 * Takes a parent through the coach, the height course and the catalogue of courses. The pages
 * build on one another by the way back: a mark, a choice or a new post made further in must show
 * when the reader returns. Lookups are bound to the page on show, since pages visited before can
 * hold the same names. The last test also opens the catalogue without a session, to see where a
 * visitor is stopped.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { field, says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { open, signedIn } = await serveApp()

const COACH = '/#/packageTools/study_coach/study_coach'

const tile = (page: Page, name: string | RegExp) => shownPage(page).getByRole('button', { name })
const cards = (page: Page) => shownPage(page).getByRole('article')

test('the coach follows child and age, and a new course loses its mark on its topic page', async () => {
  const page = await open(`${COACH}?type=1`, await signedIn())
  await tile(page, /拼音不难\s*新/).tap()
  await tap(page, '知道了')
  await tap(shownPage(page), '返回')
  await tile(page, '每天读五分钟').tap()
  await says(page, '拼音是用来读的')
  await page.goBack()
  // A tile of the topic page is awaited between the two steps back, so that the second begins only
  // after the first has arrived.
  await tile(page, '每天读五分钟').waitFor()
  await page.goBack()
  // The anchors leave no room for the 新 that the same tile carried at the start.
  await tile(page, /^拼音不难$/).waitFor()

  await tap(page, '谷雨')
  await tile(page, '拼音不难').waitFor({ state: 'detached' })
  const wheel = page.getByRole('dialog')
  const chosen = shownPage(page).getByRole('button', { pressed: true })
  await tap(page, /年龄/)
  await tap(wheel, '确定')
  await wheel.waitFor({ state: 'detached' })
  // Confirming the wheel without turning it must not undo the choice of the child.
  expect(await chosen.innerText()).toBe('谷雨')

  await tap(page, /年龄/)
  await wheel.getByRole('radio', { name: /^2岁/ }).tap()
  // The tap sets the wheel in motion. It is confirmed only when nothing in the sheet is animated
  // any more, so that it has come to rest on the age of two.
  await expect.poll(() => wheel.evaluate((sheet) => sheet.getAnimations({ subtree: true }).length)).toBe(0)
  await tap(wheel, '确定')
  await says(page, '更多内容敬请期待')
  // An age that was picked by hand belongs to no child, so none stays pressed.
  expect(await chosen.count()).toBe(0)
  const picture = shownPage(page).locator('.empty img')
  // The natural width is 0 until an image has loaded, and stays 0 if it fails. A mere look at the
  // element would not tell.
  await expect.poll(() => picture.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(0)
})

test('the height course pages through its posts, takes a new one, and opens an answer on its question', async () => {
  const page = await open(`${COACH}?type=0`, await signedIn())
  await tile(page, /身高管理\s*待记录/).tap()
  await tap(page, '讨论')
  await expect
    .poll(async () => {
      // Bringing the last card into view makes the list load on, which gives it a new last card.
      // This repeats until the oldest expected post is reached.
      await cards(page).last().scrollIntoViewIfNeeded()
      return cards(page).last().innerText()
    })
    .toContain('终于看懂了生长曲线')
  await shownPage(page).getByText('暂无更多问答').filter({ visible: true }).waitFor()

  await tap(page, '发贴')
  await tap(page, '继续发贴')
  await field(page, /标题/).fill('今天量身高，又长了一厘米')
  await shownPage(page).getByRole('textbox', { name: '正文' }).fill('早上量的，她高兴了一整天。')
  await tap(shownPage(page), '发表')
  await page.waitForURL(/post-select/)
  await tap(shownPage(page), /所属圈子/)
  await field(page, '搜索圈子名').fill('露营')
  await tap(shownPage(page), '带娃去露营')
  await tap(shownPage(page), '发表')
  await expect.poll(() => cards(page).first().innerText()).toContain('今天量身高')
  const bottomOfTabs = (await shownPage(page).locator('.under-bar').boundingBox())!
  const newPost = () => cards(page).first().boundingBox()
  // The new post must be visible at once: not hidden behind the bar of tabs, yet near the top,
  // above 400.
  await expect.poll(async () => (await newPost())?.y).toBeGreaterThanOrEqual(bottomOfTabs.y + bottomOfTabs.height)
  expect((await newPost())?.y).toBeLessThan(400)

  await tap(page, '问答')
  await cards(page)
    .filter({ hasText: /回答\s*七岁女孩/ })
    .getByRole('heading')
    .tap()
  await says(page, '带着记录去儿保科')
})

test('an article leads to the catalogue, which opens a course on its classroom and sends a visitor to login', async () => {
  const page = await open('/', await signedIn())
  await shownPage(page).getByText('从入园到入学').tap()
  await shownPage(page).getByText('三岁课程目录', { exact: true }).tap()
  // The course file is held back until the tile has shown its loading mark, which could otherwise
  // pass too quickly to be seen. The route must stand before the tap, and it serves one request
  // only.
  await page.route(
    '**/course_102.json',
    async (file) => {
      await tile(page, '自己吃饭').getByRole('img', { name: '加载中' }).waitFor()
      await file.continue()
    },
    { times: 1 },
  )
  await tile(page, '自己吃饭').tap()
  await says(page, '孩子吃饭时到处跑')

  const visitor = await open('/#/packageTools/family_education/family_education')
  await tile(visitor, '自己吃饭').tap()
  await visitor.waitForURL(/login/)
  // The coach itself stays open to a visitor; it is the course that asks for a login.
  await visitor.goto(new URL(`${COACH}?type=1`, visitor.url()).href)
  await tile(visitor, '生活里的数学').waitFor()
})
