/*
 * Drives the question page in a real browser against the demo back end. Each test opens a new
 * phone at a question, acts by the visible Chinese labels and waits for the text that proves the
 * result. The tests cover a reader, the asker, the deletion of a question and a visitor without an
 * account. Within a test the order counts, because later steps rest on what earlier ones left on
 * the server.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { says, shownPage, tap } from './support/actions.ts'
import { serveApp } from './support/browser.ts'

const { origin, open, signedIn } = await serveApp()

const QUESTION = '/#/community/faqs/question-detail/question-detail?questionId='

const answers = (page: Page) => shownPage(page).getByRole('region', { name: '回答' }).getByRole('article')
/**
 * Filters by a piece of the answer's text, so the locator still finds the same answer after the
 * list is sorted anew or its buttons change.
 */
const answer = (page: Page, text: string) => answers(page).filter({ hasText: text })

test('a parent reads all answers, follows the question and answers it', async () => {
  const page = await open(`${QUESTION}q1009`, await signedIn('13700000020'))
  await answer(page, '教了十二年').getByText('展开全部').waitFor()
  await answer(page, '花了六千').getByText('Velm用户').tap()
  await tap(answer(page, '花了六千'), '131')
  // The button's name is its count, so one tap must turn 131 into 132 and also mark the button as
  // pressed.
  await answer(page, '花了六千').getByRole('button', { name: '132', pressed: true }).waitFor()
  await expect
    .poll(async () => {
      // The list grows as its end comes into view. Each poll scrolls to the answer that is last by
      // then, until all 31 are there.
      await answers(page).last().scrollIntoViewIfNeeded()
      return answers(page).count()
    })
    .toBe(31)
  await tap(page, '关注问题')
  await says(page, '已关注')
  await tap(page, '最新')
  await answers(page).first().getByText('试听课退了').waitFor()
  await tap(page, '默认')

  await tap(page, '写回答')
  // The tags must come out as plain text in the list. If they were taken as markup, the text
  // looked for below would not be found.
  await shownPage(page).getByRole('textbox', { name: '正文' }).fill('先等等看，<i>不急</i>')
  await tap(shownPage(page), '发布')
  await answers(page).first().getByText('先等等看，<i>不急</i>').waitFor()
  await says(page, '查看回答')
  expect(await page.locator('.page').count()).toBe(1)
})

test('the asker gives the rest of the reward, invites others, and then cannot delete the question', async () => {
  const page = await open(`${QUESTION}q1102`, await signedIn())
  await tap(page, '关注问题')
  await says(page, '您不能关注自己的问题')

  await tap(answer(page, '漏过两次'), '分配赏金')
  await says(page, '剩余悬赏金额 ￥12.34')
  // One cent more than the 12.34 that remain, so the button must stay disabled. The exact rest is
  // accepted next.
  await page.getByPlaceholder('请输入金额').fill('12.35')
  expect(await page.getByRole('button', { name: '确定' }).isDisabled()).toBe(true)
  await page.getByPlaceholder('请输入金额').fill('12.34')
  await tap(page, '确定')
  await answer(page, '漏过两次').getByAltText('已获赏金').waitFor()
  // With the whole reward given away, no answer may offer a share of it any longer.
  await expect.poll(() => page.getByAltText('分配赏金').count()).toBe(0)

  await tap(page, '邀请回答')
  await tap(shownPage(page).getByRole('listitem').first(), '邀请')
  await says(page, '已邀请')
  await tap(shownPage(page), '关注')
  await says(page, '陈老师讲绘本')
  await tap(page, '一键邀请')
  // `exact` is needed because the names 一键邀请 and 已邀请 also contain 邀请.
  await expect.poll(() => page.getByRole('button', { name: '邀请', exact: true }).count()).toBe(0)
  await page.goBack()

  await tap(page, '更多')
  await tap(page, '删除')
  await tap(page, /^确[定认]$/)
  // The refusal depends on the invitations sent above.
  await says(page, '已经有人受邀回答，暂时不能删除')
})

test('a deleted question closes every page of it, and does not open again', async () => {
  const page = await open('/', await signedIn())
  // The two addresses differ in `index` alone, which leaves two pages of one question in the
  // history. Deleting it from the second must close the first as well, so the address may not
  // contain "question" afterwards.
  for (const address of ['q1107', 'q1107&index=2']) {
    await page.goto(origin + QUESTION + address)
    await answer(page, '让孩子自己挑').waitFor()
  }
  await tap(shownPage(page), '更多')
  await tap(page, '删除')
  await tap(page, /^确[定认]$/)
  await page.waitForURL((url) => !url.hash.includes('question'))

  await page.goto(`${origin}${QUESTION}q1107`)
  await says(page, '问题已经被删除')
  await page.waitForURL((url) => !url.hash.includes('question'))
})

test('a visitor reads the answers without orders or a way to write', async () => {
  const page = await open(`${QUESTION}q1009&share=1`)
  await says(page, '共31回答')
  await says(page, '为您推荐')
  // `count` does not wait, so the texts above have to be on the screen first. Otherwise zero
  // buttons would prove nothing.
  expect(await page.getByRole('button', { name: /写回答|最新/ }).count()).toBe(0)
})
