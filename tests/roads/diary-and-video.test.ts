/*
 * Walks through a parent's day of publishing and then looks at the result as a follower. The
 * parent compares two apps, starts a diary on one of them and uploads a video, and both are first
 * given a makeshift title that is edited later. The follower must then find them under the final
 * titles, in the feed and on the parent's page.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { field, says, shownPage, tap } from '../support/actions.ts'
import { serveApp } from '../support/browser.ts'
import { goBack, goToTab, showsFigures } from './steps.ts'

const { open, signedIn } = await serveApp()

const BOOK = '小满的数学闯关日记'
const VIDEO = '睡前十五分钟，我们这样读'

/**
 * Finds an entry in a list by its heading, whereas `headline` wants the level 1 heading of an
 * opened page; waiting for one or the other tells which of the two is shown.
 */
const card = (page: Page, name: string) => shownPage(page).getByRole('article').getByRole('heading', { name })
const headline = (page: Page, name: string) => shownPage(page).getByRole('heading', { name, level: 1 }).first()

async function enterVideoTitle(page: Page, title: string) {
  await tap(shownPage(page), /视频标题/)
  await page.getByPlaceholder('起一个吸引人的名称').fill(title)
  await tap(page, '确定')
}

/**
 * Starts from a list that shows the title, waits until the entry is open, and leaves the editing
 * form on screen for the caller to fill in and submit.
 */
async function edit(page: Page, title: string) {
  await card(page, title).tap()
  await headline(page, title).waitFor()
  await tap(shownPage(page).locator('header.bar'), '更多')
  await tap(page.getByRole('dialog'), /编辑/)
}

test('a parent compares two apps, begins a diary on one and publishes a video; a follower finds both', async () => {
  const page = await open('/', await signedIn())
  // Locators are resolved anew at each use, so this one stays valid while the pages change.
  const shown = shownPage(page)
  await tap(page, /课程对比/)
  await tap(shown, '数学')
  const compared = shown.getByRole('region').getByRole('heading')
  // `toEqual` also fixes the order of the two columns.
  await expect.poll(() => compared.allTextContents()).toEqual(['灯塔同步课', '登山数学营'])
  // A row's name joins its cells, so both apps' ages are checked at once, in the same order.
  await shown.getByRole('row', { name: '适合年龄 9-15岁 9-13岁' }).waitFor()

  await goToTab(page, '我的')
  // Starting figures: one more video and one more diary are expected at the end.
  await showsFigures(page, '4视频', '2日记')
  await tap(shown, /林小满妈妈/)
  await tap(shown, '日记本')
  await tap(shown, '新建日记本')
  await tap(page.getByRole('dialog'), '登山数学营')
  await field(page, /输入日记本标题/).fill('还没想好名字')
  await tap(shown, '完成')
  await says(page, '第1天')
  await field(page, /标题/).fill('第一次上课')
  await shown.getByRole('textbox', { name: '正文' }).fill('数到二十，一次就过了。')
  await tap(shown, '发表')
  await says(page, '学习登山数学营 · 第1篇日记')
  await goBack(page)
  await says(page, '3个日记本')

  // Renaming replaces the makeshift title, and the list must then show the new one.
  await edit(page, '还没想好名字')
  await field(page, /输入日记本标题/).fill(BOOK)
  await tap(shown, '完成')
  await headline(page, BOOK).waitFor()
  await goBack(page)
  await card(page, BOOK).waitFor()

  await tap(shown, '主贴')
  await tap(shown, /^视频$/)
  // The wait is set up before the tap; the other way round, the chooser could open unnoticed.
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), tap(shown, '发视频')])
  await chooser.setFiles('demo/publishing/data/videos/reading.webm')
  // The video is listed under its file name without the extension.
  await shown.getByRole('radio', { name: 'reading', checked: true }).waitFor()
  await tap(shown, '下一步')
  await enterVideoTitle(page, '随手拍的一段')
  await tap(shown, /所属圈子/)
  await field(page, '搜索圈子名').fill('睡前')
  await tap(shown, '睡前十五分钟')
  // The first picture must be chosen as the cover without a tap.
  await shown.getByRole('radio', { name: '第1张', checked: true }).waitFor()
  await says(page, '更换视频')
  await tap(shown, '发表')
  // `\S` allows exactly one character between number and word.
  await says(page, /5\S视频/)

  await edit(page, '随手拍的一段')
  await enterVideoTitle(page, VIDEO)
  await tap(shown, '发表')
  await headline(page, VIDEO).waitFor()
  await goBack(page)
  await card(page, VIDEO).waitFor()
  await goToTab(page, '我的')
  await showsFigures(page, '5视频', '3日记')

  // Opened only now, when both titles are final.
  const follower = await open('/', await signedIn('13800000003'))
  await tap(shownPage(follower).getByRole('group'), '关注')
  // Restricted to the current pane, since the same heading could also stand in a pane that isn't
  // shown.
  await shownPage(follower).locator('.pane.current').getByRole('heading', { name: VIDEO }).waitFor()
  await goToTab(follower, '我的')
  await tap(shownPage(follower), '关注')
  await card(follower, '林小满妈妈').tap()
  await showsFigures(follower, '已关注')
  await tap(shownPage(follower), /^视频$/)
  await card(follower, VIDEO).tap()
  await headline(follower, VIDEO).waitFor()
  await goBack(follower)
  await tap(shownPage(follower), '日记本')
  await card(follower, BOOK).tap()
  await says(follower, '共1篇日记')
  await says(follower, '数到二十，一次就过了。')
}, 120_000)
