/*
 * Checks the two kinds of reviews on a product page: buyers' comments, which are liked and paged,
 * and parents' reviews, which are written in the editor and then head the list. Rows are found
 * through the named region they stand in, so the same helpers serve both lists.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { field, says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { origin, open, signedIn } = await serveApp()

const GOODS = '/#/mall-sub-pack/mall-product-detail?productId='
const LAMP = '1001'
const UNREVIEWED = '3010'

const rows = (page: Page, name: string) => shownPage(page).getByRole('region', { name }).getByRole('article')

/**
 * Returns an unfinished assertion: the caller adds the matcher and awaits it. Each round scrolls
 * the last row into view, which brings the next page, and counts again until the number fits.
 */
const readToEnd = (page: Page, name: string) =>
  expect.poll(async () => {
    await rows(page, name).last().scrollIntoViewIfNeeded()
    return rows(page, name).count()
  })

test('the comments of buyers are liked and read to their end', async () => {
  const page = await open(GOODS + LAMP, await signedIn())
  await tap(page, '评价')
  await says(page, '长按底座右边的圆键')
  const first = rows(page, '买家评价').first()
  // The like button is named by its count, so one tap turns 18 into 19 and sets its pressed state.
  await tap(first, '18')
  await first.getByRole('button', { name: '19', pressed: true }).waitFor()
  await readToEnd(page, '买家评价').toBe(23)
  await says(page, '没有更多评价了')
})

test('a review written on a goods page heads its list, and not that of another goods', async () => {
  const title = '台灯用了一个月的真实感受'
  const page = await open(GOODS + LAMP, await signedIn())
  await tap(page, '评测')
  await tap(page, /写评测/)
  await field(page, /标题/).fill(title)
  await shownPage(page).getByRole('textbox', { name: '正文' }).fill('光很匀，孩子不再往灯下凑了。')
  await tap(shownPage(page), '发表')
  await page.waitForURL(/post-select/)
  await shownPage(page)
    .getByRole('button', { name: /推荐年龄/ })
    .waitFor()
  expect(await page.getByText('所属圈子').count(), 'the server takes no circle with a review').toBe(0)
  await tap(shownPage(page), '发表')
  await rows(page, '家长评测').first().getByText(title).waitFor()
  await readToEnd(page, '家长评测').toBe(13)

  await page.goto(origin + GOODS + UNREVIEWED)
  await says(page, '还没有评测')
})
