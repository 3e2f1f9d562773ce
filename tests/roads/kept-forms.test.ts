/*
 * Checks that a half-filled form comes back after a reload. Each entry gives an address, the steps
 * that fill the form in and a pattern for what must show afterwards. The shared test opens it
 * signed in, fills it, tries to go back unless the form is light, reloads and polls the content.
 * The login form has a test of its own, since one of its two fields must come back empty.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { field, pick, press, says, shownPage, tap } from '../support/actions.ts'
import { serveApp } from '../support/browser.ts'

const { open, signedIn } = await serveApp()

/** How a user begins to fill in a form, and what must show once the browser has reloaded it */
interface Form {
  path: string
  fill(page: Page): Promise<unknown>
  /**
   * Matched against the output of content(), where the page's text comes first and the field
   * values follow.
   */
  shows: RegExp
  /** Back out of it asks nothing. */
  isLight?: boolean
}

const forms: Record<string, Form> = {
  'a refund': {
    path: '/packageTools/afterSale/after-application?applyId=5200310001&isModification=1',
    async fill(page) {
      await pick(page, '申请原因', '质量问题')
      await field(page, '必填，请详细填写申请说明').fill('写了一半')
    },
    shows: /质量问题.*写了一半/,
  },
  'an address': {
    path: '/mall-sub-pack/shipping-address/add',
    fill: (page) => shownPage(page).getByRole('textbox', { name: '详细地址' }).fill('写了一半'),
    shows: /写了一半/,
  },
  'a comment': {
    path: '/community/faqs/answer-detail/answer-detail?answerId=s1601',
    async fill(page) {
      await press(page, '写下您的回复…')
      await field(page, '回复 陈老师讲绘本').fill('写了一半')
    },
    shows: /写了一半/,
    isLight: true,
  },
  'a vote': {
    path: '/community/post/vote',
    // Fills the title and the third option and leaves the first two options empty, so the pattern
    // also shows that the third text is kept while earlier ones are blank.
    async fill(page) {
      await shownPage(page).getByRole('textbox', { name: '投票标题' }).fill('寒假')
      await press(page, '新增选项')
      await field(page, /^选项三/).fill('滑雪')
      await press(page, '自定义')
      await tap(page, '确定')
    },
    shows: /自定义 \d{4}-.*寒假 +滑雪/,
  },
  'a message to the shop': {
    path: '/mall-sub-pack/customer-service/customer-service',
    fill: (page) => field(page, '请输入您想说的话').fill('写了一半'),
    shows: /写了一半/,
  },
  'a quiz': {
    path: '/packageTools/family_education/contentDetails/contentDetails?link=course_101&id=101&type=3&index=1',
    // Answers the first question and moves on, so that the reload has to come back to question 2
    // of 3 and not to the start.
    async fill(page) {
      await shownPage(page).getByRole('radio', { name: '讲一个故事' }).tap()
      await press(page, '提交')
      await tap(page, '下一题')
    },
    shows: /2\/3/,
  },
  'a gift code': {
    path: '/mine/conversion/conversion',
    fill: (page) => shownPage(page).getByLabel('兑换码', { exact: true }).fill('GIFT0003'),
    shows: /GIFT0003/,
    isLight: true,
  },
  'what an app has cost': {
    path: '/community/post/score-cost?editorType=0',
    async fill(page) {
      await shownPage(page).getByRole('radio', { name: '4星' }).tap()
      await field(page, /花费/).fill('19.9')
    },
    shows: /推荐.*￥19\.9/,
    isLight: true,
  },
  'the day of a diary entry': {
    path: '/community/post/post?editorType=5&diary_book_id=d60',
    async fill(page) {
      await press(page, '编辑日期')
      await shownPage(page).getByLabel('第几天').fill('77')
      await press(page, '完成')
    },
    shows: /第77天/,
    isLight: true,
  },
  'the questions on enrolment': {
    path: '/packageTools/student_status/student_status_tools?areaId=5',
    async fill(page) {
      await press(page, '下一题')
      await shownPage(page)
        .getByRole('button', { name: /^\d{4}年$/ })
        .first()
        .tap()
    },
    shows: /1 \d{4}年/,
  },
}

/** The texts and values of a page, in their order */
const content = (page: Page) =>
  shownPage(page).evaluate((root) => {
    // What a user types is not part of textContent, so the values are read from the fields and
    // appended. For the vote, “寒假”, two empty options and “滑雪” are joined with several spaces,
    // which the replacement shrinks to one. Line breaks go the same way, which lets a plain dot in
    // the patterns match across the whole page.
    const fields = [...root.querySelectorAll<HTMLInputElement | HTMLTextAreaElement>('input, textarea')]
    return `${root.textContent} ${fields.map(({ value }) => value).join(' ')}`.replace(/\s+/g, ' ')
  })

/**
 * Cancelling the question keeps the form open, which the reload after it depends on.
 */
async function backAsksFirst(page: Page) {
  await page.goBack()
  await says(page, '确认放弃')
  await tap(page, '取消')
}

test.each(Object.entries(forms))('%s outlives a reload, and back out of a long form asks first', async (_, form) => {
  const page = await open(`/#${form.path}`, await signedIn())
  await form.fill(page)
  // Must come before the reload, while the form holds what was just typed.
  if (!form.isLight) await backAsksFirst(page)
  await page.reload()
  await expect.poll(() => content(page)).toMatch(form.shows)
})

test('the number at the login outlives a reload, and the code does not', async () => {
  const page = await open('/#/pages/login/login')
  await field(page, '请输入手机号').fill('13912345678')
  await field(page, '请输入验证码').fill('1234')
  await page.reload()
  // Polling the number first waits until the form has been restored. Only then does an empty code
  // mean that it was dropped, and not that the page is still loading.
  await expect.poll(() => field(page, '请输入手机号').inputValue()).toBe('13912345678')
  expect(await field(page, '请输入验证码').inputValue()).toBe('')
})
