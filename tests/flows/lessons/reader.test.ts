/*
 * Reads a course from its test through its lessons, and enters it as a new reader, from the
 * classroom and as a visitor by a shared link. The way in is chosen by the query: the tests add
 * the type and further marks to one common address. Scores and likes build up in the course of the
 * first test, so its later checks hold only after the answers given before them.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { open, signedIn } = await serveApp()

const READER = '/#/packageTools/family_education/contentDetails/contentDetails'
const SLEEP = `${READER}?link=course_101&id=101&nav_title=好好睡觉&cate=生活习惯`

async function answer(page: Page, option: string, outcome: string) {
  await page.getByRole('radio', { name: option }).tap()
  await tap(page, '提交')
  await says(page, outcome)
}

async function submitWithDoubleTap(page: Page, option: string) {
  await page.getByRole('radio', { name: option }).tap()
  // The second click can fall on whatever takes the button's place. The tests then look for the
  // outcome of the answer, which must not have been skipped.
  await page.getByRole('button', { name: '提交' }).dblclick()
}

const isLiked = (page: Page) => shownPage(page).getByRole('button', { name: '有用' }).getAttribute('aria-pressed')

test('a new course leads from its test through the lessons and their links', async () => {
  const page = await open(`${SLEEP}&type=3&index=1&isFirst=true&from=family_education`, await signedIn())
  await tap(page, '知道了')
  await submitWithDoubleTap(page, '看一集动画片')
  await says(page, '回答错误')
  await tap(page, '下一题')
  await answer(page, '不超过一小时', '回答正确')
  await tap(page, '下一题')
  await answer(page, '轻声回应', '回答正确')
  await tap(page, /展开全部/)
  await tap(page, '查看结果')
  // One wrong answer out of three leaves two: 2 / 3 is 66.7 percent, shown as 67.
  await says(page, '67分')
  await says(page, '睡前一小时不看屏幕')

  await tap(page, '再测一次')
  for (const option of ['讲一个故事', '不超过一小时', '轻声回应']) {
    await answer(page, option, '回答正确')
    await tap(page, /下一题|查看结果/)
  }
  // This run has three right answers, so the 67 shown here must come from the run before.
  await says(page, '上次得分：67分')

  await tap(page, '开始学习')
  await tap(page, /有用/)
  await expect.poll(() => isLiked(page)).toBe('true')
  await tap(page, '下一课')
  // A like belongs to its lesson: the next one starts without it, and the first still has it on
  // the way back.
  await expect.poll(() => isLiked(page)).toBe('false')
  await tap(page, '上一课')
  await expect.poll(() => isLiked(page)).toBe('true')
  // Its second tap must not hit what stands there then, and end the course.
  await page.getByRole('button', { name: '下一课' }).dblclick()

  await shownPage(page).getByRole('link', { name: '检查是谁的事' }).tap()
  await says(page, '三年级起交给他自己')
  await says(page, '返回课程')
  await tap(shownPage(page), '返回')

  await shownPage(page).getByRole('link', { name: '长高的三件事' }).tap()
  await says(page, '不需要额外的增高产品')
  // 返回课程 does not step back but opens a further page. One 返回 leads from there to the article, and
  // another to the lesson.
  await tap(shownPage(page), '返回课程')
  await says(page, '遗传预测')
  await tap(shownPage(page), '返回')
  await says(page, '不需要额外的增高产品')
  await tap(shownPage(page), '返回')

  await tap(page, '完成')
  await tap(shownPage(page), '分数')
  // The score is now that of the second run, three out of three.
  await says(page, '100分')
  await tap(shownPage(page), '返回')
  await tap(shownPage(page), '想一想')
  await says(page, '选一个最接近您的做法')
})

test('the classroom question gets its advice and leads to the first lesson', async () => {
  const page = await open(`${SLEEP}&type=1&index=1`, await signedIn())
  await tap(page, '提交')
  // Nothing is chosen yet, so the answer is refused with a request to pick one.
  await says(page, '请选择一项')
  await submitWithDoubleTap(page, '马上关灯')
  await says(page, '突然结束容易哭闹')
  await tap(page, '开始学习')
  await says(page, '每天按同样的顺序做三件事')
})

test('a visitor reads a shared lesson and logs in to go on; a wrong file is missing', async () => {
  const page = await open(`${READER}?type=2&link=course_0`)
  await says(page, '内容不存在')
  // The address is resolved against the current page, as no origin is at hand here.
  await page.goto(new URL(`${SLEEP}&type=2&index=1&share=1`, page.url()).href)
  await tap(page, '下一课')
  await expect.poll(() => page.url()).toContain('/login')
})
