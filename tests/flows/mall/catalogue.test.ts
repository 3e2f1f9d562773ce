/*
 * Goes through the mall as a visitor and as a distributor: reading on to the end, moving by
 * category, sorting, and losing a goods that is gone. Cards, prices and the scroller are looked up
 * on the page on show, because the list and the hall use the same elements. Where timing matters,
 * the tests hold an answer back or order a refusal before the step that meets it. What a
 * distributor alone gets to see is checked from both sides.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { origin, open, newScreen, demo, signedIn } = await serveApp()

const MALL = '/#/pages/mall-hall/mall-hall'
const DISTRIBUTOR = '13800000003'

const cards = (page: Page) => shownPage(page).locator('article')
const scroller = (page: Page) => shownPage(page).locator('.page-scroll')
/**
 * The first character is the currency sign: ￥12.50 becomes 12.5. Without a sign in front, a digit
 * would be lost.
 */
const prices = async (page: Page) =>
  (await cards(page).locator('.price').allTextContents()).map((price) => Number(price.slice(1)))

async function scrollToEnd(page: Page) {
  await expect
    .poll(async () => {
      // The height grows as goods arrive, so it is read anew at each try.
      await scroller(page).evaluate((element) => element.scrollTo(0, element.scrollHeight))
      return shownPage(page).getByText('已经到底了').isVisible()
    })
    .toBe(true)
}

test('a visitor reads the recommendations to their end, and finds a goods through the categories', async () => {
  const page = await open(MALL)
  await shownPage(page).getByRole('region', { name: '即将下架' }).getByText('后下架').first().waitFor()
  await scrollToEnd(page)
  const titles = await cards(page).getByRole('heading').allTextContents()
  expect(titles.length).toBeGreaterThan(20)
  expect(new Set(titles).size).toBe(titles.length)
  // Earnings are for distributors; the last test waits for the same label under a distributor's
  // number.
  expect(await page.getByText('赚￥').count()).toBe(0)

  await tap(page, '学习用品')
  await says(page, '科学观察')
  // The list had been scrolled to its end; another category has to begin at the top again.
  expect(await scroller(page).evaluate((element) => element.scrollTop)).toBe(0)
  await tap(shownPage(page), '更多')
  await shownPage(page).getByRole('button', { name: '学习用品', pressed: true }).waitFor()
  await tap(shownPage(page), '图书绘本')
  await tap(shownPage(page), '绘本故事')
  await shownPage(page).getByRole('heading', { name: '绘本故事', exact: true }).waitFor()

  await cards(page).first().tap()
  await page.waitForURL(/mall-product-detail\?productId=/)
  await page.goBack()
  await page.waitForURL(/mall-product-list/)
  expect(await shownPage(page).getByRole('button', { name: '佣金' }).count()).toBe(0)
})

test('the recommendations stay where they are while the goods over them arrive', async () => {
  // An empty screen is taken, so that the route is in place before the page sends its first
  // search.
  const page = await newScreen()
  let answer = () => {}
  const isAnswered = new Promise<void>((resolve) => {
    answer = resolve
  })
  // Searches wait until answer is called. The promise stays resolved after that, so later ones
  // pass at once.
  await page.route('**/api/cmd_shop_item_search', (search) => isAnswered.then(() => search.continue()))
  await page.goto(origin + MALL)
  const heading = shownPage(page).getByRole('heading', { name: '为您推荐' })
  await heading.waitFor()
  const place = await heading.boundingBox()
  answer()
  await cards(page).getByText('国标护眼台灯').waitFor()
  // An equal box means that room for the goods was kept before they came.
  expect(await heading.boundingBox()).toEqual(place)
})

test.each([MALL, '/#/mall-sub-pack/mall-product-list'])('%s drops a goods that turns out to be gone', async (path) => {
  const page = await open(path)
  const lamp = cards(page).filter({ hasText: '国标护眼台灯' })
  await demo('refuse?command=shopItemDetail&code=10050')
  await Promise.all([page.waitForResponse('**/api/cmd_shop_item_detail'), lamp.tap()])
  // Another goods is awaited first. The lamp would also be missing while its own detail page is on
  // show, so the list must be back before its absence counts.
  await cards(page).getByText('晚安故事绘本').waitFor()
  await lamp.waitFor({ state: 'detached' })
})

test('a distributor sorts and narrows the newest goods', async () => {
  const page = await open(MALL, await signedIn(DISTRIBUTOR))
  await tap(page.getByRole('region', { name: '最新上架' }), '更多')
  await shownPage(page).getByRole('button', { name: '佣金' }).waitFor()

  const isSorted = (direction: number) => async () => {
    const shown = await prices(page)
    // Each price is compared with the one before it, and the direction turns the sign: for 30, 20,
    // 20 the differences are -10 and 0, which pass with -1 and fail with 1. Equal prices pass both
    // ways. At least three are required, so that a list still loading does not count as sorted.
    return shown.length > 2 && shown.slice(1).every((price, place) => (price - shown[place]!) * direction >= 0)
  }
  await tap(shownPage(page), '价格')
  await expect.poll(isSorted(1)).toBe(true)
  await tap(shownPage(page), '价格')
  await expect.poll(isSorted(-1)).toBe(true)

  await tap(shownPage(page), '学习用品')
  await cards(page).getByText('国标护眼台灯').waitFor()
  // The goods of the former choice may stay until the new answer is drawn, so their absence is
  // polled.
  await expect.poll(() => cards(page).getByText('高钙奶酪小方').count()).toBe(0)
  await cards(page).getByText('赚￥').first().waitFor()
})
