/*
 * Covers an answer and its replies, for readers, its author and visitors. `replies` finds the
 * replies at every level, because those of the second level are articles within articles; `reply`
 * narrows them down by text and `card` finds an answer on its question. Lists and counts change
 * some time after a tap, so the tests wait for a visible sign before they check that something is
 * absent. Most of them sign in and open an answer or its question by address.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { field, says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { origin, open, allCame, signedIn } = await serveApp()

/**
 * Both addresses end where the id goes, and further parameters can follow it.
 */
const QUESTION = '/#/community/faqs/question-detail/question-detail?questionId='
const ANSWER = '/#/community/faqs/answer-detail/answer-detail?answerId='

const replies = (page: Page) => shownPage(page).getByRole('region', { name: '全部回复' }).getByRole('article')
/** The innermost reply with this text */
const reply = (page: Page, text: string) => replies(page).filter({ hasText: text }).last()
const card = (page: Page, text: string) => shownPage(page).getByRole('article').filter({ hasText: text })

test('a parent replies to an answer on two levels, deletes a reply and blocks an author', async () => {
  const page = await open(`${ANSWER}s1601`, await signedIn('13800000007'))
  await tap(page, '展开全部')
  // Unfolding must show all ten replies nested in this one.
  await expect.poll(() => reply(page, '要怎么练').getByRole('article').count()).toBe(10)

  await tap(reply(page, '小满就是照'), /^回复/)
  // Two spaces count as an empty reply.
  await field(page, '回复 林小满妈妈').fill('  ')
  await tap(page, '发送')
  await says(page, '回复不可为空')
  // The tags must come out as plain text, not as bold type.
  await field(page, /^回复/).fill('<b>请教</b>一下')
  await tap(page, '发送')
  await reply(page, '<b>请教</b>一下').getByText('林小满妈妈').waitFor()

  await tap(page, '写下您的回复…')
  await field(page, '回复 陈老师讲绘本').fill('受教了')
  await tap(page, '发送')
  await replies(page).first().getByText('受教了').waitFor()
  // The two replies sent make it 43, and the deletion below takes it to 42.
  await says(page, /全部回复\s*43/)

  await tap(reply(page, '受教了'), '更多操作')
  await tap(page, /^删除/)
  // Matches 确定 as well as 确认, and no longer label that begins with either.
  await tap(page, /^确[定认]$/)
  await says(page, /全部回复\s*42/)
  await reply(page, '受教了').waitFor({ state: 'detached' })

  await tap(reply(page, '数学也是一个道理'), '更多操作')
  await tap(page, /^拉黑/)
  await reply(page, '数学也是一个道理').waitFor({ state: 'detached' })
  // Further replies load as the last one comes into view. The absence checked below means
  // something only when the list has reached its end.
  await expect
    .poll(async () => {
      await replies(page).last().scrollIntoViewIfNeeded()
      return page.getByText('暂无更多').count()
    })
    .toBe(1)
  await says(page, '此评论已被删除')
  expect(await reply(page, '说得轻巧').count()).toBe(0)
})

test('the number of replies leads to them and back, and to the input where all of them are in view', async () => {
  const user = await signedIn('13800000007')
  const long = await open(`${ANSWER}s1601`, user)
  // Measures anew at each call, as scrolling moves the replies.
  const place = () => replies(long).first().boundingBox()
  await replies(long).first().waitFor()
  // Anything that loaded after the measuring would shift the replies, and the return to `below`
  // could not be exact.
  await allCame()
  const below = await place()
  await tap(long, '回复 41')
  await expect.poll(async () => (await place())!.y).toBeLessThan(200)
  await tap(long, '回复 41')
  await expect.poll(place).toEqual(below)

  const short = await open(`${ANSWER}s1603`, user)
  // A locator that has to wait accepts a single match, so this also shows that there is just one
  // reply.
  await replies(short).waitFor()
  await tap(short, '回复 1')
  await field(short, /^回复/).waitFor()
})

test('what is done to an answer shows on its question, which stands on the stack once', async () => {
  const page = await open(`${QUESTION}q1404`, await signedIn('13800000007'))
  await card(page, '不用纠正').tap()
  await tap(shownPage(page), '点赞')
  await tap(shownPage(page), '收藏')
  await shownPage(page).getByRole('button', { name: '收藏', pressed: true }).waitFor()
  await tap(shownPage(page), '下一个回答')
  await card(page, '小满也掰过').waitFor()
  await tap(shownPage(page), '查看全部回答')
  // The like given on the answer's own screen must show here, in the number as well as in the
  // pressed state.
  await card(page, '不用纠正').getByRole('button', { name: '59', pressed: true }).waitFor()
  // Going on to the question must not lay a second copy of it over the first.
  await expect.poll(() => page.locator('.page').count()).toBe(1)
})

test('back from an answer leads to its question, unless it was opened to return to a list', async () => {
  // Gives the history a screen outside the questions, to which the first 返回 can lead.
  const page = await open('/', await signedIn())
  await page.goto(`${origin}${ANSWER}s1602&isBack=1&isOther=1`)
  await says(page, '查看全部回答')
  await tap(shownPage(page), '返回')
  await page.waitForURL((url) => !url.hash.includes('faqs'))

  // The same answer without the two flags, and now back goes to its question.
  await page.goto(`${origin}${ANSWER}s1602`)
  await says(page, '查看全部回答')
  await tap(shownPage(page), '返回')
  await page.waitForURL(/question-detail\?questionId=q1009/)
})

test('the author edits an answer and deletes it', async () => {
  const page = await open(`${QUESTION}q1009`, await signedIn())
  await tap(page, '查看回答')
  await says(page, '查看全部回答')
  await tap(shownPage(page), '更多')
  await tap(page, '编辑')
  await shownPage(page).getByRole('textbox', { name: '正文' }).fill('改主意了，还是不学')
  await tap(shownPage(page), '发布')
  await card(page, '改主意了').waitFor()

  await tap(shownPage(page), '更多')
  await tap(page, '删除')
  await tap(page, /^确[定认]$/)
  await says(page, '全部答案')
  await says(page, '写回答')
  // The two lines above wait for the question to be shown; then neither the new text nor 小满没学 may
  // be found.
  expect(await page.getByText(/改主意了|小满没学/).count()).toBe(0)
})

test('a visitor who scans a code reads the folded answer and the first level of its replies', async () => {
  // The scene holds two values joined by `&`. Encoded as `10001%26s1601` it stays one parameter.
  const page = await open(`/#/community/faqs/answer-detail/answer-detail?scene=${encodeURIComponent('10001&s1601')}`)
  await says(page, '为您推荐')
  await says(page, '展开全部')
  await expect.poll(() => replies(page).count()).toBeGreaterThan(20)
  // No article within another: the second level is left out, though more than twenty replies of
  // the first are shown.
  expect(await replies(page).getByRole('article').count()).toBe(0)
  expect(await page.getByRole('button', { name: /写回答|最热/ }).count()).toBe(0)
})
