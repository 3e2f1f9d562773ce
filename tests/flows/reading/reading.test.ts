/*
 * Drives the thread reader through Playwright pages: answering, jumping between floors, voting,
 * going through a diary and reading as a visitor. One app is served at module level, and each test
 * opens its own page from it, with or without a signed-in session. The steps tap what is written
 * on the screen and then wait for the outcome to show there, because reads such as count() catch a
 * single moment. The two helpers turn a floor number or a text into something whose presence or
 * height can be compared before and after a step.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { logInHere, says, shownPage, started, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'
import { tooWide } from '../../support/inspect.ts'

const { open, allCame, signedIn } = await serveApp()

const READER = '/#/pages/index/news/news'
const FATHER_ZHOU = '13800000008'

/**
 * The exact match compares the whole text of an element, so floor 1 is found neither at 21楼 nor at
 * a reply that quotes (1楼).
 */
const floor = (page: Page, number: number) =>
  page.locator('.all-thread-reply-wrap article', { has: page.getByText(`${number}楼`, { exact: true }) })
const top = async (page: Page, text: string) => (await page.getByText(text).last().boundingBox())?.y

test('a thread is read, answered and left where it was opened', async () => {
  const page = await open('/', await signedIn(FATHER_ZHOU))
  const card = page.getByText('用了四个月的数学启蒙课')
  await started(page)
  await card.scrollIntoViewIfNeeded()
  await card.tap({ trial: true }) // the cards that have come in sight take their true height first
  // Measured after the card has settled and before it is opened, since the way back must end at
  // this very height.
  const place = await top(page, '用了四个月')
  await card.tap()
  await page.waitForURL(/news\/news\?id=t1008/)

  await tap(page, '点赞')
  await page.getByRole('button', { name: '点赞', pressed: true }).getByText('97').waitFor()
  await tap(page, '收藏')
  await page.getByRole('button', { name: '收藏', pressed: true }).getByText('49').waitFor()
  await tap(page, '关注')
  await page.getByRole('button', { name: '已关注' }).waitFor()

  await tap(page, '回帖')
  // The first 回帖 goes to the replies and the second opens the input. Waiting for floor 1 keeps the
  // two taps apart.
  await floor(page, 1).waitFor()
  await tap(page, '回帖')
  await page.getByPlaceholder('回复').fill('第一行\n<i>第二行</i>')
  expect((await page.getByPlaceholder('回复').boundingBox())?.width, 'the field fills its row').toBeGreaterThan(300)
  await tap(page, '发送')
  // The tags must show as typed instead of becoming markup. getByText folds white space, so the
  // line break matches as a blank.
  await floor(page, 24).getByText('第一行 <i>第二行</i>').waitFor()

  await page.getByRole('button', { name: '返回' }).tap()
  await expect.poll(() => top(page, '用了四个月')).toBe(place)
  await shownPage(page).getByRole('article').filter({ hasText: '用了四个月' }).getByText('24 评论').waitFor()
})

test('few replies never reach the title bar: the first tap leads to them all the same, and the next to the input', async () => {
  const page = await open(`${READER}?id=t1101`, await signedIn(FATHER_ZHOU))
  await floor(page, 3).waitFor()
  await allCame()
  const place = await top(page, '3楼')
  await tap(page, '回帖')
  // y counts from the top of the viewport, so a smaller value means that the replies have moved
  // up.
  await expect.poll(() => top(page, '3楼')).toBeLessThan(place!)
  await tap(page, '回帖')
  await page.getByPlaceholder('回复').waitFor()
})

test('the floors of a thread are found by number and by their author, and one’s own is edited', async () => {
  const page = await open(`${READER}?id=t1001`, await signedIn(FATHER_ZHOU))
  await tap(page, /1\/3 页/)
  await page.getByPlaceholder('请输入要跳转的楼层').fill('40')
  await tap(page, '确定')
  await expect.poll(async () => (await floor(page, 40).boundingBox())?.y).toBeLessThan(200)
  await tap(page, '回到正文')
  await page.getByText('先吃饱，再坐下').waitFor()

  await tap(page, '筛选')
  await tap(page, '只看楼主')
  // count() does not wait for the list to change, hence the poll.
  await expect.poll(() => page.locator('.all-thread-reply-wrap article').count()).toBe(2)
  await tap(page, '只看楼主')
  await tap(page, '最早')

  await floor(page, 1).getByRole('button', { name: '回复' }).tap()
  await page.getByPlaceholder('回复1楼').fill('饭团就行')
  await tap(page, '发送')
  // A locator is looked up at every use, so this one can be made before the reply has arrived and
  // still finds it after the edit.
  const own = floor(page, 46)
  await own.getByText('(1楼)').waitFor()
  await own.getByRole('button', { name: '更多操作' }).tap()
  await page.getByRole('button', { name: '编辑' }).tap()
  // The field is found by the text it already holds, which proves that editing starts from what
  // was sent.
  await page.getByRole('textbox').filter({ hasText: '饭团就行' }).fill('饭团，两个')
  await tap(page, '发表')
  await own.getByText('饭团，两个').waitFor()
})

test('a vote keeps the choice of a visitor over the login, and shows its results to those who have voted', async () => {
  const page = await open(`${READER}?id=t1101`)
  await tap(page, '金山海边')
  const vote = page.getByRole('button', { name: '投票', disabled: false })
  await vote.tap()
  await logInHere(page, FATHER_ZHOU)
  // Nothing is chosen again after the login. The locator matches an enabled button only, so this
  // tap relies on the choice having been kept.
  await vote.tap()
  await page.getByText('12票 48.0%').waitFor()
  await page.reload()
  await page.getByText('金山海边(已选)').waitFor()
})

test('a title fills its lines, and a long word in it does not widen the article', async () => {
  const page = await open(`${READER}?id=t1002`)
  const title = page.getByRole('heading', { name: '上海周边带娃露营' }).first()
  // A range over the heading yields its text line by line, and the first rectangle is the first
  // line. With a heading 340 px wide and a first line of 320 px, 20 px are left, which passes.
  const roomLeftInFirstLine = await title.evaluate((heading) => {
    const text = document.createRange()
    text.selectNodeContents(heading)
    return heading.clientWidth - text.getClientRects()[0]!.width
  })
  expect(roomLeftInFirstLine).toBeLessThan(30)

  // A word without a place to break would push the heading wider than its box, and scrollWidth
  // would then grow with it.
  await title.evaluate((heading) => heading.append('Pneumonoultramicroscopicsilicovolcanoconiosis'))
  expect(await tooWide(page)).toEqual([])
  expect(await title.evaluate((heading) => heading.scrollWidth)).toBeLessThan(375)
})

test('a diary is read from day to day', async () => {
  const page = await open(`${READER}?form=diary&bid=d30&id=d1104`, await signedIn(FATHER_ZHOU))
  await page.getByText('小满的共读日记').waitFor()
  await tap(page, '下一篇')
  await page.getByText('认出了“月”').waitFor()
  await tap(page, '上一篇')
  await page.getByText('自己翻完了一本').waitFor()
})

test('a visitor reads the first 200 floors, and goes on there after a login', async () => {
  const page = await open(`${READER}?id=t1018`)
  await page.getByText('为您推荐').waitFor()
  // The count is read once, so the recommendations have to be there first.
  expect(await page.locator('.all-thread-reply-wrap article').count()).toBe(200)
  await tap(page, '登录后查看全部231个回帖')
  await logInHere(page, FATHER_ZHOU)
  await floor(page, 201).waitFor()
  // Floor 1 must be absent: the reader goes on from where the visitor stopped instead of starting
  // over. Floor 201 is awaited first, or a list still empty would pass as well.
  expect(await floor(page, 1).count()).toBe(0)
})

test('the arrows turn the pictures of an article', async () => {
  const page = await open(`${READER}?id=t1002`, await signedIn())
  await page.getByRole('button', { name: '查看大图' }).first().tap()
  await says(page, '1 / 3')
  await page.keyboard.press('ArrowRight')
  await says(page, '2 / 3')
  await page.keyboard.press('ArrowLeft')
  await says(page, '1 / 3')
})

test('an author learns where a text can be edited that the app can’t edit', async () => {
  const page = await open(`${READER}?id=t1001`, await signedIn())
  await tap(page, '更多')
  await tap(page, '编辑')
  // The match runs from http to the next white space, and a dialog without an address makes the
  // test fail here.
  const address = (await page.getByRole('dialog').getByText('地址 http').innerText()).match(/http\S+/)![0]
  await page.goto(address)
  await says(page, '作者会在这里编辑')
})
