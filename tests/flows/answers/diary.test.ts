/*
 * Plays the life of a diary book through the rendered app: its author begins, fills, edits and
 * deletes one, another parent reads, follows and collects one, and a reload cuts a creation short.
 * Pages come from the app that serveApp started for these tests, and the steps mostly act on the
 * page in front, found by shownPage. Waits for texts, controls and addresses stand between the
 * steps, so the order of the lines is part of the test.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { field, says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { open, signedIn } = await serveApp()

const BOOK = '/community/diary-detail/diary-detail'

async function chooseInSheet(page: Page, name: string) {
  await tap(shownPage(page), '更多')
  await tap(page.getByRole('dialog'), name)
}

test('a parent begins a diary book, writes into it, edits it and deletes it', async () => {
  const page = await open('/#/mine/person?pageType=publish&tabType=5', await signedIn())
  const shown = shownPage(page)
  await says(page, '我的发表')
  await says(page, '2个日记本')
  expect(await shown.getByText(/^￥/).allInnerTexts()).toEqual(['￥99'])
  await tap(shown, '新建日记本')
  await tap(page.getByRole('dialog'), '思维小火车')
  await tap(shown, '完成')
  await says(page, '请丰富标题')
  await field(page, /输入日记本标题/).fill('小满&谷雨的闯关日记')
  await shown.getByRole('radio', { name: '4星' }).tap()
  await field(page, /花费/).fill('199.5')
  await tap(shown, '完成')
  await says(page, '请选择商品')

  await tap(shown, '选择课程')
  await shown.getByRole('checkbox', { name: /训练营/ }).tap()
  // Tapping whichever box is checked takes the first course off again; the next line waits until
  // the page shows that.
  await shown.getByRole('checkbox', { checked: true }).tap()
  await shown.getByText('已选择课程').waitFor({ state: 'detached' })
  await shown.getByRole('checkbox', { name: /系统课/ }).tap()
  await shown.getByRole('checkbox', { name: /系统课/, checked: true }).waitFor()
  await page.goBack()
  await shown.getByRole('button', { name: /选择课程.*系统课/ }).waitFor()
  await tap(shown, '推荐年龄')
  await tap(page.getByRole('dialog'), '确定')
  await says(page, '0岁~18岁')
  await tap(shown, '完成')

  await says(page, '第1天')
  await field(page, /标题/).fill('第一关')
  await shown.locator('[contenteditable=true]').fill('数到二十，一次就过了。')
  await tap(shown, '发表')
  await says(page, '学习思维小火车 · 第1篇日记')
  await says(page, '小满&谷雨的闯关日记')

  await chooseInSheet(page, '编辑')
  await shown.getByRole('radio', { name: '4星', checked: true }).waitFor()
  await shown.getByRole('radio', { name: '5星' }).tap()
  await field(page, /输入日记本标题/).fill('姐弟俩的闯关日记')
  // Leaving with unsaved changes asks first, and this answer keeps the form open, so the new title
  // can still be saved.
  await page.goBack()
  await tap(page, '否')
  await tap(shown, '完成')
  await says(page, '修改成功')
  await shown.getByRole('heading', { name: '姐弟俩的闯关日记' }).waitFor()
  await says(page, '花费：￥199.50')

  await tap(shown, '写日记')
  await says(page, '第2天')
  await page.goBack()
  await chooseInSheet(page, '删除')
  await tap(page, '确认')
  await page.waitForURL(/mine\/person/)
  await says(page, '2个日记本')
})

test('another parent reads a book in both orders, follows its author and collects it', async () => {
  const page = await open(`${BOOK}?book_id=d50`, await signedIn('13800000003'))
  const shown = shownPage(page)
  const entries = shown.getByRole('article')
  await says(page, '共23篇日记')
  // count() does not wait, so the missing button proves something only after the line above has
  // seen the book.
  expect(await shown.getByRole('button', { name: '写日记' }).count()).toBe(0)
  await tap(shown, '关注')
  await says(page, '已关注')

  // These are the 10th, 20th and 23rd entries. Scrolling waits until the entry exists, which gives
  // later portions time to load.
  for (const last of [9, 19, 22]) await entries.nth(last).scrollIntoViewIfNeeded()
  await tap(shown, '倒序')
  await expect.poll(() => entries.first().textContent()).toContain('第23篇日记')

  await entries.first().tap()
  await page.waitForURL(/news\?id=d5023&bid=d50&form=diary&is_desc=1/)
  await chooseInSheet(page, '收藏')
  await page.goBack()
  await says(page, '共23篇日记')
  await chooseInSheet(page, '取消收藏')
  await tap(shown, '更多')
  // The match has to be exact, as 取消收藏 contains 收藏 and would pass too.
  await page.getByRole('button', { name: '收藏', exact: true }).waitFor()
})

test('a reload while a new book is on its way says that it may exist', async () => {
  const page = await open('/#/community/keep-diary/keep-diary?app_id=a1', await signedIn())
  await field(page, /输入日记本标题/).fill('小满的闯关日记')
  await page.route('**/api/cmd_diary_book_add', () => {}) // it gets no answer
  // The wait is set up before the tap, and the reload must not come before the request has left.
  await Promise.all([page.waitForRequest('**/api/cmd_diary_book_add'), tap(page, '完成')])
  await page.reload()
  await says(page, '内容可能已发布')
  expect(await field(page, /输入日记本标题/).inputValue()).toBe('小满的闯关日记')
})
