/*
 * Covers the school list with its levels, filters, search word and paging, and then the news and
 * the marks of a school. Most checks compare the headings shown with an exact, ordered list,
 * polled because a new choice takes a moment to load. The long filter test is one chain in which
 * later steps build on the filters left by earlier ones, so its steps cannot be reordered. The
 * slow answers requested through demo open the gaps in which a loading sign or a late page can be
 * observed.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { eErrorFeedbackMainType, eUserPageStatusType } from '../../../src/core/content/enums.ts'
import { command } from '../../../src/core/server/command.ts'
import { drag, field, says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { open, signedIn, demo } = await serveApp()

const LIST = '/#/packageTools/school-choice/school-choice'

const rows = (page: Page) => shownPage(page).locator('article')
const names = (page: Page) => rows(page).getByRole('heading').allTextContents()
const lists = (page: Page, ...schools: string[]) => expect.poll(() => names(page)).toEqual(schools)

/**
 * The taps run strictly one after another, since a choice such as 朝阳区 can be tapped only once 区域
 * has been opened.
 */
async function tapAll(page: Page, ...buttons: string[]) {
  for (const name of buttons) await tap(shownPage(page), name)
}

async function scrollToEnd(page: Page, count: number) {
  const scrollAndCount = async () => {
    await rows(page).last().scrollIntoViewIfNeeded()
    return rows(page).count()
  }
  await expect.poll(scrollAndCount).toBe(count)
  // The rows are counted after the scroll, so the last page may have arrived below the row
  // scrolled to. This second scroll reaches the true end.
  await rows(page).last().scrollIntoViewIfNeeded()
  await page.evaluate(() => new Promise(requestAnimationFrame)) // the page hears of a scroll with the next frame
}

test('an article on the home tab leads to the list, which pages to its end and is narrowed by every filter', async () => {
  const page = await open('/', await signedIn())
  await page.getByText('选学校先查这三样').tap()
  await shownPage(page).getByText('学校库', { exact: true }).tap()
  await says(page, '松果实验小学北校区')
  await scrollToEnd(page, 25)

  await tapAll(page, '区域', '朝阳区')
  await expect.poll(() => rows(page).count()).toBe(4)
  await tapAll(page, '性质', '公办', '出国留学', '民办', '确定')
  await lists(page, '蓝岸双语小学', '橡树湖外籍人员子女学校')
  // A filter's button takes the name of its choice, so 性质 is now opened as 民办.
  await tapAll(page, '民办', '双语', '确定')
  await lists(page, '蓝岸双语小学')
  await tapAll(page, '筛选', '走读', '确定')
  await says(page, '没有符合条件的学校')
  await tapAll(page, '筛选', '重置', '本市学籍', '确定', '民办', '重置', '确定')
  await lists(page, '南风外国语学校附属小学')

  await tapAll(page, '筛选', '重置')
  // Typed key by key, so that the field meets the letter on its own and has to end up with 3 as
  // the lower bound.
  await field(page, '最低年龄').pressSequentially('a3')
  await field(page, '最高年龄').tap()
  await page.keyboard.type('5')
  await tapAll(page, '确定')
  await lists(page, '橡树湖外籍人员子女学校')

  await tapAll(page, '高中', '筛选')
  await field(page, '最低分数').fill('450')
  await field(page, '最高分数').tap()
  await page.keyboard.type('470')
  await tapAll(page, '确定')
  await lists(page, '观星台中学')

  // The second tap on 性质 replaces 确定, so 民办 is picked but not confirmed. 松果实验中学 is a 公办 school and
  // must still be found.
  await tapAll(page, '初中', '性质', '民办', '性质')
  await field(page, '搜索学校名称').fill('松果')
  await page.keyboard.press('Enter')
  await lists(page, '松果实验中学')
  await tapAll(page, '清空', '小学')
  // Back at 小学, the age range set there earlier still holds, while the filters of the other levels
  // do not interfere.
  await lists(page, '橡树湖外籍人员子女学校')
})

test('level, filter, word and place outlive a reload', async () => {
  const page = await open(LIST)
  await scrollToEnd(page, 25)
  const last = () => rows(page).last().boundingBox()
  const place = await last()
  await page.reload()
  // The whole box is compared, so the reload must bring back as many pages as before and also the
  // scroll position.
  await expect.poll(last).toEqual(place)

  await tapAll(page, '初中', '性质', '公办', '确定')
  await field(page, '搜索学校名称').fill('松果')
  await page.keyboard.press('Enter')
  await lists(page, '松果实验中学')
  await page.reload()
  await lists(page, '松果实验中学')
  await tapAll(page, '清空')
  // Clearing takes away the word alone: more schools show again, while the level and the 公办 filter
  // stay.
  await expect.poll(() => rows(page).count()).toBeGreaterThan(1)
  await shownPage(page).getByRole('button', { name: '初中', pressed: true }).waitFor()
  await shownPage(page).getByRole('button', { name: '公办' }).waitFor()
})

test('another filter shows its list from the first school', async () => {
  const page = await open(LIST)
  await says(page, '松果实验小学北校区')
  const placeOfFirst = async () => (await rows(page).first().boundingBox())?.y
  const atTop = await placeOfFirst()
  await scrollToEnd(page, 25)
  await tapAll(page, '性质', '公办', '确定')
  await expect.poll(placeOfFirst).toBe(atTop)
})

test('a pulled list shows under its filters that it is loading', async () => {
  const page = await open(LIST)
  await says(page, '松果实验小学北校区')
  // A second of delay keeps the loading sign up long enough to be measured.
  await demo('slow?ms=1000&path=/api/')
  await drag(page, [180, 400], [180, 600])
  const filters = await shownPage(page).getByRole('button', { name: '区域' }).boundingBox()
  const sign = page.getByText('加载中 ...').filter({ visible: true })
  // The sign has to begin below the lower edge of the filters: with a button at 90 px that is 40
  // px high, its y must exceed 130.
  await expect.poll(async () => (await sign.boundingBox())?.y).toBeGreaterThan(filters!.y + filters!.height)
})

test('a late page never shows under another level', async () => {
  const page = await open(LIST)
  await says(page, '松果实验小学北校区')
  await demo('slow?ms=400&path=/api/')
  // 高中 is tapped while the delayed answer for 初中 can still be under way. That answer must not add
  // its schools to the three expected.
  await tapAll(page, '初中', '高中')
  await rows(page).first().waitFor()
  expect(await names(page)).toEqual(['澄湖高级中学', '远山国际高中', '观星台中学'])
})

test("a school's news page to their end and open in the reader", async () => {
  const page = await open('/#/packageTools/school-choice/school-news-more/shool-news-more?share=1&id=p1005')
  await scrollToEnd(page, 23)
  await says(page, '已经到底了')
  await rows(page).last().tap()
  await page.waitForURL(/news\/news\?id=\w+&category=\d+&comments=\d+/)
})

test("a school's mark outlives a restart for that user alone, and an error report names the school", async () => {
  const page = await open(LIST, await signedIn())
  await rows(page).getByText('青禾里小学').tap()
  await tapAll(page, '有用')
  const mark = (phone: Page, name: string) => phone.getByRole('button', { name, pressed: true })
  await mark(page, '有用').waitFor()

  const visitor = await open(`/${new URL(page.url()).hash}`)
  // The mark could appear only after the server has told the status. Without this wait, the count
  // of 0 would prove nothing.
  await (await visitor.waitForResponse(`**/${command('getUserPageStatus')}`)).finished()
  expect(await mark(visitor, '有用').count()).toBe(0)
  await tapAll(visitor, '没用')
  await mark(visitor, '没用').waitFor()
  await tapAll(visitor, '纠错')
  await visitor.waitForURL(/login/)

  await page.reload()
  await mark(page, '有用').waitFor()
  await tapAll(page, '纠错')
  await field(page, '请您具体说明').fill('门牌号写错了')
  // Listening starts before the tap that sends the report, and the promise is awaited after it.
  const report = page.waitForRequest(`**/${command('errorFeedback')}`)
  await tapAll(page, '完成')
  expect((await report).postDataJSON().data).toMatchObject({
    type: eErrorFeedbackMainType.tools,
    target_type: String(eUserPageStatusType.school),
    detail: { id: 'p1003', schoolName: '青禾里小学' },
  })
})
