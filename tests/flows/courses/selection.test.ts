/*
 * Tests the choice of apps by filter, in the full panel and in the quick bar above the list. The
 * panel works on a draft, for which the server counts the matches after each tap, and the list
 * takes it over only when the count button is tapped. Leaving by the back arrow drops the draft.
 * The chips are the common measure of which filters are in force.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { open, signedIn, demo } = await serveApp()

const region = (page: Page, name: string) => shownPage(page).getByRole('region', { name })
const chips = (page: Page) => region(page, '已选的筛选项')
/**
 * The button that clears the history sits in the same region, so names beginning with 清空 are left
 * out.
 */
const viewed = (page: Page) => region(page, '浏览历史').getByRole('button', { name: /^(?!清空)/ })
/**
 * Rows are recognised by their grade, a number such as 4.5 in the name of the button.
 */
const rows = (page: Page) => shownPage(page).getByRole('button', { name: /\d\.\d/ })
const countButton = (page: Page) => shownPage(page).getByRole('button', { name: '个APP符合条件' })

const expectChips = (page: Page, names: string[]) =>
  expect.poll(() => chips(page).getByRole('button', { name: '移除' }).allInnerTexts()).toEqual(names)

/** Taps a choice of the panel, and answers the count that the server gives for it. */
async function choose(page: Page, group: string, choice: string): Promise<number> {
  // Listening starts before the tap, so the answer belongs to this choice and cannot be missed.
  const counted = page.waitForResponse('**/cmd_app_filter_count')
  await tap(region(page, group), choice)
  const { count } = (await (await counted).json()).body
  // The pattern is tied to the start, or a count of 3 would also be found in 13个. For zero the
  // button has a different text without a number.
  await says(page, count ? new RegExp(`^\\s*${count}个APP符合条件`) : '没有符合条件的APP')
  return count
}

test('a parent narrows the apps in the panel, opens one, and finds it in her history', async () => {
  const page = await open('/', await signedIn())
  await tap(shownPage(page), '选课')
  await expect.poll(() => viewed(page).count()).toBe(10)
  await tap(shownPage(page), '更多 新')
  await region(page, '学习目标').waitFor()
  await countButton(page).waitFor()
  // The textbook filter depends on the subject and may not appear while none is chosen.
  expect(await region(page, '教材版本').count()).toBe(0)

  await choose(page, '学科', '美术')
  await region(page, '教材版本').waitFor()
  // A second subject replaces the first, which is why 美术 is missing from the chips further down.
  await choose(page, '学科', '数学')
  const count = await choose(page, '学习目标', '竞赛拓展')
  await tap(region(page, '课后服务'), '说明')
  await says(page, '指正课之外')
  await tap(page.getByRole('dialog'), '关闭')
  await countButton(page).tap()
  await expectChips(page, ['数学', '竞赛拓展'])
  await says(page, '暂无更多APP')
  // The end of the list has been reached by now, so the number of rows can be held against the
  // count the server gave.
  expect(await rows(page).count()).toBe(count)

  const [title] = (await rows(page).last().innerText()).split('\n')
  // Awaited before going back, so that the visit has reached the server by the time the history is
  // looked at.
  const shown = page.waitForResponse('**/cmd_shop_online_app_detail')
  await rows(page).last().tap()
  await shown
  expect(page.url()).toMatch(/online-education-detail\?appId=a\d+&subjectId=102$/)
  await page.goBack()
  await expect.poll(() => viewed(page).first().innerText()).toBe(title)

  await tap(chips(page), '移除数学')
  // Only 数学 was removed, yet no chip is left, because the learning goal belongs to the subject and
  // goes with it.
  await chips(page).waitFor({ state: 'hidden' })
  await tap(region(page, '浏览历史'), '清空')
  await tap(page.getByRole('dialog'), '确认')
  await region(page, '浏览历史').waitFor({ state: 'hidden' })
})

test('the bar sorts and filters a scrolled list, and the back arrow leaves the panel without its edits', async () => {
  const page = await open('/', await signedIn())
  await tap(shownPage(page), '选课')
  const topOfFirstRow = async () => Math.round((await rows(page).first().boundingBox())!.y)
  await rows(page).nth(9).scrollIntoViewIfNeeded()
  await rows(page).nth(19).scrollIntoViewIfNeeded()

  // Slow answers let the sorting and the subject be chosen in quick succession, while earlier
  // requests may still be under way.
  await demo('slow?ms=300&path=app_filter')
  await tap(shownPage(page), '默认排序')
  await tap(shownPage(page), '评分优先')
  await tap(shownPage(page), '学科')
  await shownPage(page).getByRole('button', { name: '数学', exact: true }).tap()
  await expectChips(page, ['数学'])
  await demo('slow?ms=0')
  // On the scrolled list the first row lies far above the screen. A position beyond 100 means that
  // the new list starts from its top.
  await expect.poll(topOfFirstRow).toBeGreaterThan(100)
  // A match turns into its text and then into a number; a row without a grade would give 0.
  const grades = (await rows(page).allInnerTexts()).map((text) => Number(/\d+\.\d/.exec(text)))
  expect(grades).toEqual(grades.toSorted((one, other) => other - one))

  await rows(page).nth(12).scrollIntoViewIfNeeded()
  // Remembered while the list is scrolled down, to check afterwards that the visit to the panel
  // has not moved it.
  const before = await topOfFirstRow()
  await tap(shownPage(page), '更多')
  await region(page, '教材版本').waitFor()
  await countButton(page).waitFor()
  await choose(page, '学科', '美术')
  expect(await choose(page, '课程类型', '辅导答疑')).toBe(0)
  expect(await shownPage(page).getByRole('button', { name: '没有符合条件的APP' }).isDisabled()).toBe(true)
  // Clears the draft inside the panel only. The list behind it must still have its 数学 chip after
  // the back arrow.
  await tap(chips(page), '清空')
  await tap(page.getByRole('dialog'), '确认')
  await expectChips(page, [])
  await tap(shownPage(page), '返回')
  await expectChips(page, ['数学'])
  await expect.poll(topOfFirstRow).toBe(before)
})
