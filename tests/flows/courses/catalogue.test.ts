/*
 * Walks one visitor through the catalogue of a subject, to the end of the list and then through
 * the filters in the panel. The filters add up from step to step, so each expected list depends on
 * the choices made before it. The test ends by opening an app.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { open } = await serveApp()

const CATALOGUE = '/#/pages/online-education/online-education'

const titles = (page: Page) => shownPage(page).locator('article b').allTextContents()
const panel = (page: Page) => page.locator('.drop-down')
const tabs = (page: Page) => page.locator('.conditions')

/**
 * Opens a tab of the bar and taps rows in its panel. Once chosen, a row can become the tab's own
 * label, so later calls ask for 小班课 and no longer for 课程种类.
 */
async function choose(page: Page, tab: string, ...rows: string[]) {
  await tap(tabs(page), tab)
  for (const row of rows) await tap(panel(page), row)
}

test('a visitor reads the apps of a subject to their end, narrows them and opens one', async () => {
  const page = await open(`${CATALOGUE}?id=102`)
  await page.getByRole('heading', { name: '数学' }).waitFor()
  // Every poll scrolls to the bottom as it is at that moment, since each new batch makes the page
  // longer.
  await expect
    .poll(async () => {
      await page.locator('.page-scroll').evaluate((element) => element.scrollTo(0, element.scrollHeight))
      return page.getByText('暂无更多应用').isVisible()
    })
    .toBe(true)
  // The set counts different titles, so a batch that was merely repeated could not make up the
  // number.
  expect(new Set(await titles(page)).size).toBe(25)

  await choose(page, '课程种类', '直播课', '小班课')
  await expect.poll(() => titles(page)).toEqual(['蜂巢数学小班', '登山数学营'])

  // Half a choice, and ages that were only looked at, change nothing.
  await choose(page, '小班课', '录播课')
  await choose(page, '筛选')
  await says(page, '2~18岁')
  await choose(page, '综合排序', '评分优先')
  // Sorting both sides alike makes this a check of which apps are left, whatever order the grades
  // put them in.
  await expect.poll(async () => (await titles(page)).sort()).toEqual(['登山数学营', '蜂巢数学小班'])

  await choose(page, '筛选')
  // Nine presses, for the years 2 to 10, move the lower limit from 2 to 11.
  for (let year = 2; year < 11; year++) await page.getByRole('slider', { name: '最低' }).press('ArrowRight')
  await tap(panel(page), '确定')
  await expect.poll(() => titles(page)).toEqual(['登山数学营'])

  await choose(page, '数学', '图形几何')
  await says(page, '没有找到合适的结果，')
  await says(page, '您可能感兴趣的应用')

  await choose(page, '筛选')
  // The confirmed ages are still set when the panel opens again, unlike those only looked at
  // earlier.
  await says(page, '11~18岁')
  await tap(panel(page), '重置')
  await says(page, '2~18岁')
  await page.locator('.shade').tap({ position: { x: 100, y: 600 } })
  await panel(page).waitFor({ state: 'detached' })

  // Nothing matches the filters any more, so the app opened here is one of those suggested.
  await shownPage(page).locator('article').first().tap()
  await page.waitForURL(/online-education-detail\?appId=a\d+/)
})
