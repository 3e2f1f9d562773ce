/*
 * Checks that lists of threads keep up with what is done to their cards, on the spot, after a
 * visit to the thread and after a reload. It also makes requests fail on purpose and expects a
 * single tap to repair the page. Cards are found by a piece of their title, and one helper works
 * the menu of a card until that card has gone.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { open, signedIn, demo } = await serveApp()

const MOTHER_XIA = '13800000014'

const card = (page: Page, title: string) => shownPage(page).locator('article', { hasText: title })

/**
 * Opens the menu of one card and taps the given buttons in turn. The last dialog is used for every
 * tap, because a confirmation can open on top of the menu. It returns only once the card has left
 * the list, so it suits only choices that remove it.
 */
async function choose(page: Page, title: string, ...buttons: (string | RegExp)[]) {
  await tap(card(page, title), '更多操作')
  for (const name of buttons) await tap(page.getByRole('dialog').last(), name)
  await card(page, title).waitFor({ state: 'detached' })
}

test('in a circle a card is liked and read, and its menu removes that card and no other', async () => {
  const page = await open('/#/community/post/circle-detail?category=c102', await signedIn(MOTHER_XIA))
  const shop = card(page, '周末在家开了个小超市')
  await tap(shop, '1206')
  await shop.getByRole('heading').tap()
  await page.waitForURL(/news\/news/)
  await tap(page, '返回')
  // The like raised 1206 to 1207 before the thread was opened. The list must still show it on
  // return, and again after the reload.
  await shop.getByRole('button', { name: '1207' }).waitFor()

  await choose(page, '凑十法讲了三遍没懂', /举报/, '广告或推销')
  await choose(page, '第十二天', /删除/, '确认')
  await says(page, '删除成功')
  // The neighbouring diary card has to survive the deletion, which shows that only the chosen one
  // was taken out.
  await card(page, '二十以内退位减法').waitFor()

  await page.reload()
  await shop.getByRole('button', { name: '1207' }).waitFor()
  expect(await shop.getAttribute('class')).toContain('read')
  expect(await card(page, '第十二天').count()).toBe(0)
  await shownPage(page).locator('article').last().scrollIntoViewIfNeeded()
  await card(page, '第十一天').waitFor() // the rest of her diary book
})

test('a thread that is deleted on its own page leaves its circle', async () => {
  const page = await open('/#/community/post/circle-detail?category=c105', await signedIn())
  await card(page, '元旦三天假').getByRole('heading').tap()
  await page.waitForURL(/news\/news/)
  await tap(page, '更多')
  await tap(page, '删除')
  await tap(page, '确认')
  // Another card is awaited first, as a missing card also counts as detached. Without this line
  // the next one could pass before the circle is back on screen.
  await card(page, '上海周边带娃露营').waitFor()
  await card(page, '元旦三天假').waitFor({ state: 'detached' })
})

test('a partition and a school are followed from their lists', async () => {
  const page = await open('/#/community/thread_list/thread_list?category=12', await signedIn())
  await tap(page, '关注')
  await choose(page, '小升初开放日跑了六所', /不感兴趣/)
  await says(page, '会为您减少这类内容')
  // The reload proves that following was stored by the server and not merely drawn on the button.
  await page.reload()
  await says(page, '已关注')

  const school = await open('/#/community/thread_list/school_tag_list?schoolTag=1', await signedIn())
  await tap(school, '关注')
  await says(school, '已关注')
  await says(school, '点击查看更多资讯')
  await says(school, '已无更多数据')
  await card(school, '松果一年级的午饭').tap()
  await says(school, '两荤一素一汤')
})

test('one tap brings head and threads of a circle that have both failed to load', async () => {
  // Each refusal names its own command and is set before the page opens, so head and list both
  // fail on the first load.
  await demo('refuse?command=circleTopInfo&code=1')
  await demo('refuse?command=getViewInfoList&code=1')
  const page = await open('/#/community/post/circle-detail?category=c103', await signedIn())
  await shownPage(page).locator('.list').getByText('加载失败').waitFor()
  // Several retry buttons may be present, hence the first; the count of 0 at the end shows that
  // one tap has served both parts.
  await shownPage(page).getByRole('button', { name: '重试' }).first().tap()
  await shownPage(page).getByRole('article').first().waitFor()
  await expect.poll(() => shownPage(page).getByRole('button', { name: '重试' }).count()).toBe(0)
})

test('a school whose lists failed to load says so once, and one tap brings both', async () => {
  // Both lists of the school use this same command, so two refusals are needed to make both fail.
  await demo('refuse?command=getThreadsListByTag&code=1&times=2')
  const page = await open('/#/community/thread_list/school_tag_list?schoolTag=1')
  // A locator that is waited for must match one element only, so a second message inside the list
  // would fail the test here.
  await shownPage(page).locator('.list').getByText('加载失败').waitFor()
  await tap(page, '重试')
  await says(page, '学校资讯')
  await says(page, '松果一年级的午饭')
})
