/*
 * Exercises the community tab with its two linked columns, the circles a parent follows, and the
 * way from a circle back to the tab. The small helpers at the top read names from the page that is
 * shown, and the tests poll them until the lists settle. The order of steps in the first test
 * matters, because its list of followed circles grows and shrinks with what was tapped before.
 */
import type { Locator, Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { field, logInHere, says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { open, signedIn, demo } = await serveApp()

const TAB = '/#/pages/community/community'
const NEWCOMER = '13800000021'
const MATHS = '思维小火车'

const group = (page: Page, name: string) => shownPage(page).getByRole('region', { name, exact: true })
/**
 * Answers a function instead of the names, so that expect.poll can read the buttons afresh on each
 * attempt. A caller who wants the names at once has to call the result, as in marked(page)().
 */
const namesOf = (buttons: Locator) => async () => (await buttons.allInnerTexts()).map((name) => name.trim())
const ownCircles = (page: Page) => namesOf(group(page, '我的').getByRole('button'))
const marked = (page: Page) => namesOf(shownPage(page).getByRole('button', { pressed: true }))
const cards = (page: Page) => shownPage(page).locator('.pane.current').getByRole('article')

async function goBack(page: Page) {
  await tap(shownPage(page), '返回')
  await page.waitForURL(/community\/community$/)
}

test('a newcomer chooses circles, reads one, leaves and follows it, and publishes into it', async () => {
  const page = await open(TAB, await signedIn(NEWCOMER))
  const shown = shownPage(page)
  await tap(shown, '选好了，进入社区')
  await says(page, '至少关注一个')
  // 幼升小互助 is tapped twice, on and off again, so only the other two circles may turn up in the list
  // below.
  for (const name of ['带娃去露营', '幼升小互助', MATHS, '幼升小互助']) await tap(shown, name)
  await demo('refuse?command=cmdLikeCircle&code=1')
  // The wait for the response starts together with the tap, so a quick answer is not missed. This
  // first attempt is refused; the choices must survive it, as the same button is simply tapped
  // again.
  await Promise.all([page.waitForResponse('**/cmd_like_circle'), tap(shown, '选好了，进入社区')])
  await tap(shown, '选好了，进入社区')
  await expect.poll(ownCircles(page)).toEqual(['管理', '带娃去露营', MATHS])

  await tap(group(page, '我的'), MATHS)
  await shown.getByRole('button', { name: /置顶/ }).first().waitFor()
  await tap(shown, '问答')
  await expect.poll(() => cards(page).count()).toBe(4)
  await tap(shown, '最新发布')
  // Cards load as the list is scrolled, so each poll moves to the last card before it counts.
  await expect
    .poll(async () => {
      await cards(page).last().scrollIntoViewIfNeeded()
      return cards(page).count()
    })
    .toBe(25)
  await says(page, '暂无更多内容')

  await tap(shown.locator('.bar'), '已关注')
  await goBack(page)
  await expect.poll(ownCircles(page)).toEqual(['管理', '带娃去露营'])

  await tap(shown, '作业与学习')
  // After she has left the circle it is missing from 我的, so it has to be found under its subject.
  await tap(group(page, '数学'), MATHS)
  await tap(shown, /^\W?关注$/)
  await tap(shown, /^精华$/)
  await tap(shown, '发帖子')
  await field(page, /标题/).fill('用扑克牌练二十以内的加法')
  await shown.getByRole('textbox', { name: '正文' }).fill('每人翻两张，先说出和的人收牌。')
  await tap(shown, '发表')
  await page.waitForURL(/post-select/)
  await tap(shown, '发表')
  await page.waitForURL(/circle-detail/)
  await expect.poll(() => cards(page).first().innerText()).toContain('用扑克牌练二十以内的加法')
  await goBack(page)
  await expect.poll(ownCircles(page)).toEqual(['管理', '带娃去露营', MATHS])
})

test('the two columns follow each other, and a visitor follows a circle by way of the login', async () => {
  const page = await open(TAB)
  const shown = shownPage(page)
  const topOf = async (name: string) => (await group(page, name).boundingBox())!.y
  await expect.poll(marked(page)).toEqual(['幼升小'])
  const listTop = await topOf('幼升小')

  await tap(shown, '作业与学习')
  await tap(shown.getByRole('group').first(), '英语')
  // A precision of -1 allows a difference of less than 5 pixels, half of ten, from where the first
  // group stood.
  await expect.poll(() => topOf('英语')).toBeCloseTo(listTop, -1)
  expect(await marked(page)()).toEqual(['作业与学习', '英语'])
  // The wheel acts on whatever lies under the mouse, so the pointer has to be over the right
  // column first.
  await group(page, '英语').hover()
  // Scrolls by exactly the distance between the group and the top of the list, which should make
  // 亲子阅读 the marked one.
  await page.mouse.wheel(0, (await topOf('亲子阅读')) - listTop)
  await expect.poll(marked(page)).toEqual(['亲子阅读'])

  await tap(shown, '绘本漂流')
  await tap(shown, /^\W?关注$/)
  await logInHere(page)
  await shown.getByRole('button', { name: '已关注' }).waitFor()
  await goBack(page)
  await expect.poll(ownCircles(page)).toEqual(['管理', MATHS, '睡前十五分钟', '幼升小互助', '绘本漂流'])
})

test('in the dark skin the chosen tab is light blue, whichever tab was shown before', async () => {
  // Starts on another tab, so that the tab bar has already been drawn with a different choice
  // before 社区 is tapped.
  const page = await open('/#/pages/my/my', { userInfo: { currUsr: '', users: [], skinStyle: 'dark' } })
  await shownPage(page).locator('.tabbar').getByText('社区').tap()
  await group(page, '幼升小').waitFor()
  const chosen = shownPage(page).locator('.tabbar .on')
  expect(await chosen.evaluate((tab) => getComputedStyle(tab).color)).toBe('rgb(125, 179, 255)')
})
