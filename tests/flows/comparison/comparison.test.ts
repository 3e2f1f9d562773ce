/*
 * Plays through the comparison of learning apps, where each app is a column, from choosing a
 * subject and picking apps to pinning, scrolling and sharing. The order of the column headings is
 * the main thing observed, because it reflects picking, pinning and removal alike. Further tests
 * reopen a comparison from its address, reload it halfway, or let it fail to load. Positions are
 * measured in whole pixels, so those checks depend on the size of the test screen.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { errorCode } from '../../../src/core/server/errorCode.ts'
import { copyLink, drag, field, says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { open, newScreen, signedIn, cutNetwork, demo } = await serveApp()

const head = (page: Page, app: string) => shownPage(page).getByRole('region', { name: app })
const columns = (page: Page) => shownPage(page).getByRole('region').getByRole('heading').allTextContents()
/**
 * Matches the start of the accessible name, which for a row runs on into its cells. The name goes
 * into a pattern unescaped, so it must not hold characters with a special meaning there.
 */
const row = (page: Page, name: string) => shownPage(page).getByRole('row', { name: new RegExp(`^${name}`) })
/**
 * An app can be listed in the browsing history as well as in the full list. Taking the last match
 * ticks the later one in the document.
 */
const tick = (page: Page, name: string) => shownPage(page).getByRole('checkbox', { name }).last().tap()
const leftOf = async (part: ReturnType<typeof head>) => Math.round((await part.boundingBox())!.x)
const scrolled = (page: Page) =>
  shownPage(page)
    .locator('.page-scroll')
    .evaluate(({ scrollTop }) => scrollTop)

test('apps are laid side by side, changed, slid under a finger and shared', async () => {
  const page = await open('/', await signedIn(), { permissions: ['clipboard-read', 'clipboard-write'] })
  await tap(page, /课程对比/)
  await says(page, '请选择需要对比的学科')
  // Going back has to close the subject sheet and leave the page underneath in place, so the same
  // entry can be tapped again.
  await page.goBack()
  await page.getByText('请选择需要对比的学科').waitFor({ state: 'detached' })
  await tap(page, /课程对比/)
  await tap(shownPage(page), '数学')
  await expect.poll(() => columns(page)).toHaveLength(2)
  // The two suggested apps are read from the page and not fixed here, so the following steps work
  // whichever they are.
  const hot = await columns(page)

  await tap(head(page, hot[0]!), '更换')
  await says(page, '已选2个，还可选2个')
  // Unticks both suggestions. With nothing chosen the confirm button must be disabled.
  for (const name of hot) await tick(page, name)
  expect(await shownPage(page).getByRole('button', { name: '确定' }).isDisabled()).toBe(true)
  await tick(page, '思维小火车')
  await shownPage(page).getByRole('region', { name: '浏览历史' }).getByRole('checkbox', { name: '口算小达人' }).tap()
  await tap(shownPage(page), '确定')
  await expect.poll(() => columns(page)).toEqual(['思维小火车', '口算小达人'])

  await drag(page, [340, 500], [200, 500])
  await tap(page, '添加APP')
  await says(page, '已选2个')
  await tap(shownPage(page), '#')
  await tick(page, '24点大挑战')
  await field(page, '输入APP名称').fill('猫头鹰')
  await tap(shownPage(page), '搜索')
  await tick(page, '猫头鹰作业辅导')
  await says(page, '已选4个，还可选0个')
  await tap(shownPage(page), '确定')
  await expect.poll(() => columns(page)).toEqual(['思维小火车', '口算小达人', '24点大挑战', '猫头鹰作业辅导'])

  // Only the two apps for practice have this row.
  const counts = row(page, '题目数量').getByRole('cell')
  // The cells come in column order, so the second and third apps have a number of questions and
  // the outer two do not.
  expect((await counts.allTextContents()).map((text) => text.includes('道'))).toEqual([false, true, true, false])

  await tap(head(page, '口算小达人'), '固定')
  // The finger moves 300 pixels sideways but also 20 down. The page must still be at scroll
  // position 0 afterwards, so a mostly sideways drag may not move it vertically.
  await drag(page, [340, 500], [40, 520])
  await expect.poll(() => leftOf(head(page, '猫头鹰作业辅导'))).toBe(255)
  // Heading and cell of the last app share the same left edge, which shows that header and table
  // body slide together.
  expect([await leftOf(counts.last()), await scrolled(page)]).toEqual([255, 0])
  // The pinned app has moved to the front and keeps its place at 93 while the others slide past.
  expect([await leftOf(head(page, '口算小达人')), await leftOf(counts.first())]).toEqual([93, 93])
  await tap(head(page, '猫头鹰作业辅导'), '移除')
  // Pinning put 口算小达人 first, the others kept their order, and the removed fourth app is gone.
  const compared = ['口算小达人', '思维小火车', '24点大挑战']
  await expect.poll(() => columns(page)).toEqual(compared)

  // Both drop-down lists must be closed by the browser's back step without leaving the comparison.
  for (const list of ['课程对比(数学)', '基本信息']) {
    await tap(page, list)
    await page.goBack()
    await shownPage(page).getByRole('button', { name: list, expanded: false }).waitFor()
  }
  await tap(page, '基本信息')
  await tap(page, '课程内容')
  await tap(page, '单节时长')
  await says(page, '指一节正课的平均时长')
  await tap(page, '关闭')
  expect(await scrolled(page)).toBeGreaterThan(0)
  // The subject is the same for all three apps and its row disappears, while the suitable age
  // differs and stays.
  await page.getByRole('switch', { name: '隐藏相同项' }).tap()
  await row(page, '学科').waitFor({ state: 'detached' })
  await row(page, '适合年龄').waitFor()
  // This time the drag is almost vertical, 480 pixels up and only 10 to the side, so the page has
  // to scroll.
  await drag(page, [250, 760], [240, 280])
  await expect.poll(() => scrolled(page)).toBeGreaterThan(300)
  // The button carries the name of the section in view, so its old name goes once the page has
  // scrolled into another one.
  await page.getByRole('button', { name: '基本信息' }).waitFor({ state: 'detached' })

  await tap(page, '分享')
  const link = await copyLink(page)
  const friend = await newScreen()
  await friend.goto(link)
  // The friend sees the same apps in the same order, pinned one included, but gets no buttons to
  // pin or remove them.
  await expect.poll(() => columns(friend)).toEqual(compared)
  expect(await friend.getByRole('button', { name: /固定|移除/ }).count()).toBe(0)
  await says(friend, '打开VelmoraAPP对比更多APP课程要素')
  await tap(friend, '课程对比(数学)')
  await says(friend, '现在打开VelmoraAPP')
  await tap(friend, '立即打开')
  await friend.waitForURL(/invitation-download/)

  await tap(shownPage(page), '返回')
  await page.getByRole('switch').waitFor({ state: 'detached' })
  // Opened again from the home page, the comparison comes back as it was left, without asking for
  // a subject.
  await tap(page, /课程对比/)
  await expect.poll(() => columns(page)).toEqual(compared)
})

test('in the app a shared comparison can be changed like any other', async () => {
  // The subject and the apps travel in the address as JSON, so the page can be built from the link
  // alone.
  const query = 'share=1&subjectDetail={"id":"102","name":"数学"}&appList=["a1","a7"]'
  const page = await open(`/#/mall-sub-pack/course-comparison/course-contrast?${query}`, await signedIn())
  await expect.poll(() => columns(page)).toEqual(['思维小火车', '猫头鹰作业辅导'])
  await tap(head(page, '猫头鹰作业辅导'), /固定/)
  await expect.poll(() => columns(page)).toEqual(['猫头鹰作业辅导', '思维小火车'])
  await tap(head(page, '思维小火车'), '更换')
  await says(page, '已选2个')
  await tap(shownPage(page), '返回')
  await tap(page, '课程对比(数学)')
  await tap(shownPage(page), '英语')
  await says(page, '课程对比(英语)')
})

test('after a reload at the app picker the comparison is the same, or has what was chosen', async () => {
  const page = await open(
    '/#/mall-sub-pack/course-comparison/course-contrast?comeFrom=1&appId=a1&subjectDetail={"id":"102","name":"数学"}',
    await signedIn(),
  )
  await tap(page, '课程对比(数学)')
  await tap(shownPage(page), '英语')
  await expect.poll(() => columns(page)).toHaveLength(2)
  const compared = await columns(page)

  // Runs twice from the same state. The first round leaves the reloaded picker by the back arrow
  // and must change nothing; the second confirms a new choice. The list itself is compared by
  // identity to tell the rounds apart.
  for (const chosen of [compared, compared.toReversed()]) {
    await tap(head(page, compared[0]!), '更换')
    await says(page, '已选2个')
    await page.reload()
    await says(page, '已选2个')
    if (chosen === compared) await tap(shownPage(page), '返回')
    else {
      // With apps A and B this taps A, B, B, A. The first two taps clear the ticks and the last
      // two set them in reverse, so the columns must follow the order of ticking and read B, A.
      for (const name of [...compared, ...chosen]) await tick(page, name)
      await tap(shownPage(page), '确定')
    }
    await says(page, '课程对比(英语)')
    await expect.poll(() => columns(page)).toEqual(chosen)
  }
})

test('a shared comparison that is reloaded before it has come shows its own apps', async () => {
  // The refused request leaves the page without its apps, so the reload has to take them from the
  // address again and not from an empty comparison kept in between.
  await demo(`refuse?command=cmdGetAppCourseElements&code=${errorCode.ERR_TARGET_NOT_EXISTS}`)
  const query = 'share=1&subjectDetail={"id":"102","name":"数学"}&appList=["a1","a7"]'
  const page = await open(`/#/mall-sub-pack/course-comparison/course-contrast?${query}`)
  await says(page, '加载失败')
  await page.reload()
  await expect.poll(() => columns(page)).toEqual(['思维小火车', '猫头鹰作业辅导'])
})

test('a subject that fails to load shows no table until a retry brings its own', async () => {
  const page = await open(
    '/#/mall-sub-pack/course-comparison/course-contrast?comeFrom=1&appId=a1&subjectDetail={"id":"102","name":"数学"}',
  )
  await tap(head(page, '思维小火车'), '已固定')
  await cutNetwork()
  await tap(page, '课程对比(数学)')
  await tap(page, '英语')
  await says(page, '加载失败')
  // The columns of 数学 must not stay on screen under the new subject's name.
  expect(await columns(page)).toEqual([])
  await demo('down?on=0')
  await tap(page, '重试')
  // The name of the row includes its cells, so this waits until both columns belong to 英语.
  await row(page, '学科 英语 英语').waitFor()
})
