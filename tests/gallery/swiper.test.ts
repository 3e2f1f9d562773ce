/*
 * Drives two gallery examples, KsShopSwiper and KsPager, with simulated drags and reads back
 * heights, scroll offsets and the chosen tab. The app is served once, while the module loads, and
 * each test opens its own page from it, so no scroll position carries over. Most readings are
 * polled, because a turn goes on after the finger has left.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { drag } from '../support/actions.ts'
import { serveTestApp } from '../support/testApp.ts'

const { open } = await serveTestApp('gallery')

/**
 * Inert pages are skipped because `evaluate` fails when a locator matches more than one element.
 */
const top = (page: Page) => page.locator('.page:not([inert]) .page-scroll').evaluate((element) => element.scrollTop)
const chosen = (page: Page) => page.locator('.tabs .on').textContent()

it('turns the page sideways and scrolls the screen up and down', async () => {
  const page = await open('/#/KsShopSwiper')
  const events = () => page.locator('output').textContent()

  // 10 pixels sideways against 300 upwards counts as scrolling, so no swiper event may be written.
  await drag(page, [300, 500], [290, 200])
  await expect.poll(() => top(page)).toBeGreaterThan(200)
  expect(await events()).toBe('')

  // Now sideways movement prevails, 200 against 50, and the page turns from 0 to 1.
  await drag(page, [300, 400], [100, 450])
  await expect.poll(events).toBe('changebegin 0, transitionbegin 0 1, changed 0 1')
  await expect.poll(() => top(page)).toBe(0)

  // A cancelled touch must leave page 1 in place.
  await drag(page, [100, 400], [300, 400], 'touchCancel')
  await expect.poll(events).toMatch(/changecanceled 1$/)
})

it('grows with what arrives late on its page', async () => {
  const page = await open('/#/KsShopSwiper')
  const height = () => page.locator('.swiper').evaluate((element) => element.clientHeight)
  await expect.poll(height).toBeGreaterThan(1000)
  const before = await height()
  await page
    .locator('.swiper article')
    .first()
    .evaluate((card) => card.style.setProperty('height', `${card.clientHeight + 500}px`))
  // A precision of -1 tolerates a difference below 5 pixels.
  await expect.poll(height).toBeCloseTo(before + 500, -1)
})

it('is as tall as its page, and each page keeps its place on the screen', async () => {
  const page = await open('/#/KsPager')
  const height = () => page.locator('.pager').evaluate((element) => element.clientHeight)
  const tall = await height()
  await page.getByText('推荐 30', { exact: true }).scrollIntoViewIfNeeded()
  // Read before the turn, to be compared once 推荐 is chosen again.
  const place = await top(page)

  await drag(page, [100, 400], [300, 400])
  await expect.poll(() => chosen(page)).toContain('关注')
  expect(await height()).toBeLessThan(tall / 2)
  expect(await page.getByText('关注 1', { exact: true }).isVisible()).toBe(true)

  await page.click('.tabs >> text=推荐')
  await expect.poll(() => top(page)).toBe(place)
})

it('takes a finger below a short page', async () => {
  const page = await open('/#/KsPager')
  await page.click('.tabs >> text=本地')
  await page.locator('.current', { hasText: '本地 1' }).waitFor()
  // The drag starts at a height of 600, under the short page's content.
  await drag(page, [100, 600], [300, 600])
  await expect.poll(() => chosen(page)).toContain('推荐')
})
