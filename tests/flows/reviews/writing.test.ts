/*
 * Takes a written review through its life, from draft to deletion, and then through a refusing
 * server, a cut network and an expired session. The tests share one served app, whose faults are
 * switched on through demo and cutNetwork, so a fault has to be set before the tap that should
 * meet it. What was typed is the thread through the failures: it is left behind in one visit to
 * the editor and looked for in the next. The locators at the top keep the review apart from its
 * replies, as both are articles.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { errorCode } from '../../../src/core/server/errorCode.ts'
import { field, logInHere, says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { open, origin, cutNetwork, demo, signedIn } = await serveApp()

const PAGES = '/#/mall-sub-pack/online-education'
const DIMENSIONS = ['课程内容', '老师讲解', '学习效果', '使用体验']

const text = (page: Page) => field(page, '请对商品发表评价吧')
const explanation = (page: Page) => shownPage(page).getByText('评分从哪里来')
const review = (page: Page) => page.getByRole('article', { name: '点评' })
const replies = (page: Page) => page.getByRole('region', { name: '全部回复' }).getByRole('article')

/**
 * Stars count from 1 and nth() from 0, so 5 stars tap the radio at index 4.
 */
const rate = (page: Page, name: string, stars: number) =>
  page
    .getByRole('radiogroup', { name })
    .getByRole('radio')
    .nth(stars - 1)
    .tap()

async function choose(page: Page, item: string) {
  await tap(page, '更多')
  await tap(page, item)
}

async function addPicture(page: Page) {
  // A screenshot of the page serves as a real PNG, so no picture file is needed.
  const buffer = await page.screenshot()
  // The wait has to begin before the tap, or the file chooser could open unnoticed.
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), tap(page, '添加图片')])
  await chooser.setFiles({ name: 'photo.png', mimeType: 'image/png', buffer })
  await page.getByRole('button', { name: '删除图片' }).waitFor()
}

test('a review is kept as a draft, sent, liked, answered, edited and deleted', async () => {
  const page = await open(`${PAGES}/paraphrase?appId=a1`, await signedIn())
  // Visited first so that the arrow of the editor has this page to return to.
  await explanation(page).waitFor()
  await page.goto(`${origin}${PAGES}/write-remark?appId=a1`)
  await rate(page, '课程内容', 5)
  await field(page, /花费/).fill('19.99')
  await text(page).fill('孩子<b>很喜欢</b>')
  await addPicture(page)
  await tap(shownPage(page), '返回')
  await tap(page, '保存')
  await explanation(page).waitFor()

  await page.goto(`${origin}${PAGES}/write-remark?appId=a1`)
  // The markup counts as plain characters: 2 for 孩子, 3 for the opening tag, 3 for 很喜欢 and 4 for
  // the closing one make 12.
  await says(page, '12/500')
  await page.reload()
  await says(page, '12/500')
  await tap(page, '提交')
  // 课程内容 has its stars from the draft, so the first dimension found without any is 老师讲解.
  await says(page, '请为老师讲解评分')
  for (const name of DIMENSIONS.slice(1)) await rate(page, name, 4)
  // The answer carries the id of the new review, from which its address is built. Waiting starts
  // together with the tap so that a quick answer is not missed.
  const [sent] = await Promise.all([page.waitForResponse(/reviews_add$/), tap(page, '提交')])
  const reviewPage = `${origin}${PAGES}/remark-info?appId=a1&remarkId=${(await sent.json()).body.id}`
  await explanation(page).waitFor()

  await page.goto(reviewPage)
  // One rating of 5 and three of 4 give 17 / 4 = 4.25, shown as 4.3. The s flag lets the dots run
  // across line breaks.
  await expect.poll(() => review(page).innerText()).toMatch(/花费: ￥19\.99.*4\.3.*孩子<b>很喜欢<\/b>/s)
  await review(page).getByRole('img', { name: '查看大图' }).waitFor()
  await tap(page, '点赞')
  await page.getByRole('button', { name: '点赞', pressed: true }).getByText('1').waitFor()
  await tap(page, '0条回复')
  await page.getByPlaceholder(/^回复 /).fill('补充：没有广告')
  await tap(page, '发送')
  await replies(page).getByText('补充：没有广告').waitFor()

  await choose(page, '编辑')
  await expect.poll(() => text(page).inputValue()).toBe('孩子<b>很喜欢</b>')
  await text(page).fill('用了一个月，还是喜欢')
  await field(page, /花费/).fill('')
  await tap(page, '删除图片')
  await tap(page, '提交')
  // The new text is awaited first, because the two checks below read the page once and could
  // otherwise still meet the old review.
  await review(page).getByText('用了一个月，还是喜欢').waitFor()
  expect(await review(page).innerText()).not.toContain('花费')
  expect(await review(page).getByRole('img', { name: '查看大图' }).count()).toBe(0)

  await choose(page, '删除')
  await tap(page, '确认')
  await explanation(page).waitFor()
  await page.goto(reviewPage)
  await says(page, '这条点评已被删除')
})

test('a failing server never costs a written review', async () => {
  const page = await open(`${PAGES}/remark-info?remarkId=ar2&appId=a5`, await signedIn())
  await choose(page, '编辑')
  await text(page).fill('写了很久的点评')
  await rate(page, '课程内容', 1)

  await demo('refuse?command=cmdAppReviewsUpdate&code=10093')
  // The response is awaited so that the refusal has arrived before the network is cut. The two
  // failures are thus met one after the other.
  await Promise.all([page.waitForResponse(/reviews_update$/), tap(page, '提交')])
  await cutNetwork()
  await tap(page, '提交')
  await says(page, '网络请求失败')
  await tap(shownPage(page), '返回')
  await tap(page, '保存')

  await choose(page, '编辑')
  // The editor is opened while the network is still down: the draft shows, but sending stays
  // disabled until the retry has succeeded.
  await shownPage(page).getByRole('button', { name: '重试' }).waitFor()
  expect(await text(page).inputValue()).toBe('写了很久的点评')
  expect(await page.getByRole('button', { name: '提交' }).isDisabled()).toBe(true)

  await demo('down?on=0')
  await tap(shownPage(page), /重试/)
  await tap(page, '提交')
  // Both the single star and the text were entered before the failures, so the draft must have
  // kept the two of them.
  await expect.poll(() => review(page).innerText()).toMatch(/课程内容\s+1\.0.*写了很久的点评/s)
})

test('a review that a reload finds without a session is there again after the login', async () => {
  const page = await open(`${PAGES}/write-remark?appId=a1`, await signedIn())
  const rateAll = async () => {
    for (const name of DIMENSIONS) await rate(page, name, 4)
  }
  await rateAll()
  await text(page).fill('写了很久的点评')
  await demo(`refuse?command=cmdAppReviewsAdd&code=${errorCode.ERR_USER_TOKEN_EXPIRED}`)
  await tap(page, '提交')
  await says(page, '登录已失效，请重新登录')
  await page.reload()
  // The stars are given again after the reload but the text is not, so the value found after the
  // login can come only from what was kept.
  await rateAll()
  await tap(page, '提交')
  await logInHere(page)
  await expect.poll(() => text(page).inputValue()).toBe('写了很久的点评')
})

test("another parent's review is read to its last reply, answered, and its author followed", async () => {
  const page = await open(`${PAGES}/remark-info?remarkId=ar1&appId=a1&share=1`, await signedIn('13800000008'))
  await tap(review(page), '关注')
  await says(page, '已关注')
  await expect
    .poll(async () => {
      // Every round of the poll scrolls to the last reply, which brings in the next ones, until 12
      // are there.
      await replies(page).last().scrollIntoViewIfNeeded()
      return replies(page).count()
    })
    .toBe(12)

  await page.getByText('和学校的进度对得上吗？').tap()
  await page.getByPlaceholder(/^回复 /).fill('比学校快半个学期')
  await tap(page, '发送')
  await expect.poll(() => replies(page).first().innerText()).toMatch(/比学校快半个学期.*@.*对得上吗/s)
  await tap(replies(page).first(), '0')
  await replies(page).first().getByRole('button', { name: '1', pressed: true }).waitFor()

  await tap(page, '更多')
  await page.getByRole('button', { name: '举报' }).waitFor()
  // Absence can be checked only once the menu is open, which the wait for 举报 ensures.
  expect(await page.getByRole('button', { name: /编辑|收藏/ }).count()).toBe(0)
})
