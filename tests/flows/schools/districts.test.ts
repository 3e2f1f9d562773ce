/*
 * Walks through the school district searches: address to schools, school to estates, and
 * counterparts between primary and middle schools, along with the rules of a district. A search
 * goes from the input over a hit to a result, and the way back shows the recent searches that it
 * left behind. The helpers look at the page that shows, and most of their reads do not wait, so
 * callers poll them or first wait for a text. Sharing is tested by opening the copied link on a
 * second screen.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { copyLink, press, says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'
import type { Storage } from '../../support/phone.ts'

const { open, newScreen, signedIn } = await serveApp()

const HOUSING = '/#/packageTools/school_district_housing/school_district_housing'

/** Its height in px */
const TITLE_BAR = 44

const box = (page: Page) => shownPage(page).getByRole('textbox')
const isFocused = (page: Page) => box(page).evaluate((input) => input === document.activeElement)
const rows = (page: Page, name: string) =>
  shownPage(page).getByRole('list', { name }).getByRole('listitem').allInnerTexts()
const recent = (page: Page) =>
  shownPage(page).getByRole('region', { name: '最近搜索' }).getByRole('listitem').allInnerTexts()

async function openFromArticle(link: string, storage?: Storage) {
  const page = await open('/#/pages/index/news/news?id=f1039', storage)
  await shownPage(page).getByText(link, { exact: true }).tap()
  return page
}

/**
 * What is typed may be just a part of the hit that is then pressed. The 有用 button marks the result
 * as shown, so a caller can go on to its lists.
 */
async function search(page: Page, typed: string, hit: string) {
  await box(page).fill(typed)
  await press(page, hit)
  await shownPage(page).getByRole('button', { name: '有用' }).waitFor()
}

async function clearRecent(page: Page, answer: string) {
  await press(page, '删除最近搜索')
  await tap(page.getByRole('dialog'), answer)
}

/** Copies the link of the page that shows, and opens it on another phone. */
async function passOn(page: Page) {
  await press(page, '分享')
  const link = await copyLink(page)
  // Everything behind the # names the page and its query, and the copied link has to hold it
  // unchanged.
  expect(link).toContain(page.url().split('#')[1])
  const friend = await newScreen()
  await friend.goto(link)
  return friend
}

test('a parent finds the schools of an address and the estates of a school, each with its recent searches', async () => {
  const page = await openFromArticle('学区房查询')
  await press(page, '住址查学校')
  await expect.poll(() => isFocused(page)).toBe(true)
  await box(page).fill('没有这里')
  await says(page, '(暂无匹配项)')
  // A bracket, a lone % and an & have meanings in patterns and addresses. The search has to carry
  // them as plain text: a raw & would end a query value, and a stray % cannot be decoded.
  await search(page, '(100%', 'A&B公寓(100%)')
  await expect.poll(() => rows(page, '该学区对应的小学如下')).toEqual(['松果实验小学', '青禾里小学'])

  await press(page, '本区本年实际规则')
  await says(page, '海淀区学区房政策规则')
  await press(page, '返回')
  await press(page, '请输入您用来选校的住房的具体地址')
  await expect.poll(() => isFocused(page)).toBe(true)
  expect(await box(page).inputValue()).toBe('')

  await search(page, '界河', '界河桥农场')
  await says(page, /^\s*暂无数据，\s*$/)
  await press(page, '返回')
  // The latest search comes first. Coming back by the arrow leaves the input without focus, while
  // opening the search by a press focuses it.
  await expect.poll(() => recent(page)).toEqual(['界河桥农场', 'A&B公寓(100%)'])
  expect(await isFocused(page)).toBe(false)

  await page.reload()
  await press(page, 'A&B公寓(100%)')
  await says(page, '青禾里小学')
  await press(page, '返回')
  // Repeating an older search moves it to the front and does not list it twice.
  await expect.poll(() => recent(page)).toEqual(['A&B公寓(100%)', '界河桥农场'])

  await press(page, '返回')
  await press(page, '学校查小区')
  await search(page, '新芽', '新芽小学')
  await says(page, '点此反馈')
  await press(page, '返回')
  // The search by school starts with a list of its own, so none of the addresses appear in it.
  await expect.poll(() => recent(page)).toEqual(['新芽小学'])
  await press(page, '新芽小学')
  await press(page, '点此反馈')
  await page.waitForURL(/login/)
})

test('a parent follows the counterparts in both directions and reads the rules of two districts', async () => {
  const page = await openFromArticle('对口查询', await signedIn())
  await press(page, '小学对口初中')
  await search(page, '松果', '松果实验小学')
  await expect.poll(() => rows(page, '对口直升')).toEqual(['松果实验中学'])
  expect(await rows(page, '派位入学')).toEqual(['澄湖中学'])

  await press(page, '请输入您要搜索的小学')
  await clearRecent(page, '取消')
  // This press works only because 取消 left the list as it was. The counterpart search keeps the
  // typed word and not the school, so 松果 leads back to its hits, where another one is picked.
  await press(page, '松果')
  await press(page, '松果实验小学北校区')
  await press(page, '请输入您要搜索的小学')
  await clearRecent(page, '确认')
  await search(page, '谷雨', '谷雨小学')
  await press(page, '请输入您要搜索的小学')
  // With the list cleared, the one search made since then is left, again as it was typed.
  await expect.poll(() => recent(page)).toEqual(['谷雨'])

  await press(page, '返回')
  await press(page, '初中对口小学')
  await search(page, '松果', '松果实验中学')
  await expect.poll(() => rows(page, '对口直升')).toEqual(['松果实验小学', '松果实验小学北校区'])

  await press(page, '返回')
  await press(page, '返回')
  await press(page, '政策与规则')
  await page.setViewportSize({ width: 320, height: 568 })
  const useful = (pressed: boolean) => shownPage(page).getByRole('button', { name: '有用', pressed })
  await press(page, '选择分区')
  await press(page, '海淀区')
  await useful(false).tap()
  await useful(true).waitFor()
  await press(page, '选择分区')
  await press(page, '平谷区')
  await says(page, '在平谷区小学就读')
  const chooser = shownPage(page).getByRole('button', { name: '选择分区' })
  // A y above 44 means that the chooser stands clear of the title bar after the switch to another
  // district.
  await expect.poll(async () => (await chooser.boundingBox())?.y).toBeGreaterThan(TITLE_BAR)
  // The mark belongs to one district: given to 海淀区, it must not show on 平谷区.
  await useful(false).waitFor()
})

test('a shared result and shared rules open in a fresh browser, and their arrow leads home', async () => {
  const page = await open(
    `${HOUSING}_result?searchId=1001&type=1`,
    {},
    { permissions: ['clipboard-read', 'clipboard-write'] },
  )
  const friend = await passOn(page)
  await says(friend, '松果家园一区')
  // The estates may come in any order and among others. One has a price and one has none, which
  // must read 暂无.
  expect(await rows(friend, '符合该学校入学条件的小区')).toEqual(
    expect.arrayContaining([
      expect.stringMatching(/松果家园一区\s+均价\s+98500\/㎡/),
      expect.stringMatching(/松果路教工宿舍\s+均价\s+暂无/),
    ]),
  )
  await press(friend, '回首页')
  await friend.waitForURL(/pages\/index\/index/)

  // The clipboard works only in a focused document, and the friend's page was opened last.
  await page.bringToFront()
  await press(page, '本区本年实际规则')
  await says(page, '海淀区学区房政策规则')
  await says(await passOn(page), '孩子户口在海淀区')
})
