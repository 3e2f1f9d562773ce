/*
 * Checks the lists of what a user collects and follows: threads, diaries, answers, people,
 * schools, questions and circles. The pattern is to open an entry from its list, change it on its
 * own page, go back, and see the list and its count brought up to date. Rows are looked up by
 * their text among the visible ones, because lists of other tabs can stay in the page while
 * hidden.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { drag, says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { open, signedIn } = await serveApp()

const rows = (page: Page) => shownPage(page).getByRole('article').filter({ visible: true })
const row = (page: Page, hasText: string) => rows(page).filter({ hasText })

/**
 * Each round scrolls the last visible row into view to load more, until one visible end marker is
 * found. Markers of hidden tabs are filtered out, as they would spoil the count of 1.
 */
const scrollToEnd = (page: Page) =>
  expect
    .poll(async () => {
      await rows(page).last().scrollIntoViewIfNeeded()
      return shownPage(page).getByText('暂无更多').filter({ visible: true }).count()
    })
    .toBe(1)

test('collected answers page to their end, and one that was deleted leaves the collection', async () => {
  const page = await open('/#/mine/collection', await signedIn())
  await tap(shownPage(page), '日记本（2）')
  await row(page, '宁宁的画画日记').getByRole('heading').tap()
  await shownPage(page).getByRole('heading', { name: '宁宁的画画日记', level: 1 }).first().waitFor()
  await tap(shownPage(page), '返回')

  await tap(shownPage(page), '回答（12）')
  await says(page, '同一本绘本')
  await row(page, '宁宁的画画日记').waitFor({ state: 'hidden' }) // both tabs show while the page turns
  await scrollToEnd(page)
  expect(await rows(page).count()).toBe(12)

  await rows(page).nth(2).getByRole('heading').tap()
  await tap(shownPage(page), /^更多$/)
  await tap(page.getByRole('dialog'), '删除')
  await tap(page, /^确[认定]$/)
  await says(page, '回答（11）')
  await expect.poll(() => rows(page).count()).toBe(11)
})

test('an article that is taken out of the collection on its own page is gone from the list below', async () => {
  const page = await open('/#/mine/collection', await signedIn())
  const tab = shownPage(page).getByRole('button', { name: /^主题贴（\d+）$/ })
  // exec() gives an array with the one match, which Number() turns into its value: ['7'] becomes
  // 7. After the removal the tab must then read 6.
  const count = Number(/\d+/.exec(await tab.innerText()))
  const title = await rows(page).first().getByRole('heading').innerText()
  await rows(page).first().getByRole('heading').tap()
  await shownPage(page).getByRole('button', { name: /^收藏/, pressed: true }).tap()
  await shownPage(page).getByRole('button', { name: /^收藏/, pressed: false }).waitFor()
  await tap(shownPage(page), '返回')
  await says(page, `主题贴（${count - 1}）`)
  expect(await row(page, title).count()).toBe(0)
})

test('a parent follows a fan back, and leaves her again, a school and a question', async () => {
  const page = await open('/#/mine/focus_fans', await signedIn())
  await says(page, '我的粉丝')
  await scrollToEnd(page)
  expect(await rows(page).count()).toBeGreaterThan(10)
  await tap(row(page, '夏天有风'), '关注')
  await row(page, '夏天有风').getByText('已关注').waitFor()

  // Opened after the fan was followed, so that the list it loads already holds her.
  const follows = await open('/#/mine/focus_fans?isFocus=1', await signedIn())
  await scrollToEnd(follows)
  await row(follows, '夏天有风').getByRole('heading').tap()
  await tap(shownPage(follows), '已关注')
  // Without exact, the name 关注 would also match the button 已关注, and the wait would end before
  // anything had changed.
  await shownPage(follows).getByRole('button', { name: '关注', exact: true }).waitFor()
  await tap(shownPage(follows), '返回')
  await row(follows, '夏天有风').getByRole('button', { name: '关注', exact: true }).waitFor()

  await tap(shownPage(follows), '学校')
  await tap(row(follows, '青禾里小学'), '已关注')
  await row(follows, '青禾里小学').getByRole('button', { name: '关注', exact: true }).waitFor()

  await tap(shownPage(follows), '问题')
  await tap(row(follows, '乘法口诀'), '已关注')
  await tap(follows, /^确[认定]$/)
  await says(follows, '不再关注该问题')
  // A question that is left disappears from the list, whereas the person and the school above keep
  // their rows and offer 关注 again.
  await row(follows, '乘法口诀').waitFor({ state: 'detached' })
})

test('circles are left and put in order, which the community tab then shows', async () => {
  const page = await open('/#/pages/community/community', await signedIn())
  const mine = page.getByRole('region', { name: '我的', exact: true })
  // allInnerTexts() does not wait, so the region has to be filled before its tiles are read.
  await mine.getByRole('button', { name: '管理' }).waitFor()
  const [first, second, third] = await mine.locator('.tile').allInnerTexts()
  await tap(mine, '管理')

  await tap(shownPage(page), `移除${second}`)
  await tap(page, /^确[认定]$/)
  const pictures = shownPage(page).locator('.tag-tile img')
  await expect.poll(() => pictures.count()).toBe(2)
  await pictures.first().tap({ trial: true })
  const { x, y } = (await pictures.first().boundingBox())!
  // Drags the first picture 90 px to the right, past its neighbour. With the second circle
  // removed, first and third change places, and the community tab must show [third, first].
  await drag(page, [x + 40, y + 40], [x + 130, y + 40])
  await tap(shownPage(page), '完成')
  await expect.poll(() => mine.locator('.tile').allInnerTexts()).toEqual([third, first])
})
