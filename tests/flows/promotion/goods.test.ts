/*
 * Checks how a distributor finds goods to promote and shares them, and where users without that
 * right end up. Many expectations look at what the page sends and not at what it draws: sentBy
 * joins an action to the request it causes and hands back the data in it. Refusals are ordered
 * through demo before the tap that shall meet them. The locators are made from the page at each
 * call, so they follow it from screen to screen.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { logInHere, says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { origin, open, demo, allCame, signedIn } = await serveApp()

const DISTRIBUTOR = '13800000003'
const LIST = '/#/mall-sub-pack/extend-goods/extend-goods'

const cards = (page: Page) => shownPage(page).getByRole('article')
const poster = (page: Page) => page.getByRole('img', { name: '海报', exact: true })
/**
 * The currency sign goes first because parseFloat gives NaN on it. Anything behind the number is
 * ignored, so "￥199起" would give 199.
 */
const lowestPrices = async (page: Page) =>
  (await cards(page).locator('.price').allInnerTexts()).map((text) => Number.parseFloat(text.replace('￥', '')))

/** Does something, and answers the data of the next command whose path matches. */
async function sentBy(page: Page, path: RegExp, action: () => Promise<unknown>) {
  // Waiting begins before the action, or a quick request would be missed. An action that sends
  // nothing matching makes the test fail by timeout.
  const [request] = await Promise.all([page.waitForRequest(path), action()])
  return request.postDataJSON().data
}

test('a distributor picks goods by type, sort and ranges, and shares one as a link and as a poster', async () => {
  const page = await open(LIST, await signedIn(DISTRIBUTOR))
  // Opens the menu under a caption and picks a row. It returns once the list has been answered, so
  // that a following step does not work on the menu or list of the choice before.
  const choose = async (caption: string, row: string) => {
    await tap(shownPage(page), caption)
    await Promise.all([page.waitForResponse(/promotion_item/), tap(shownPage(page), row)])
  }
  await cards(page).first().waitFor()
  await choose('全部', '实体商品')
  await choose('全部', '学习用品')

  // A slider that was moved but not confirmed changes nothing.
  const highestPrice = page.getByRole('region', { name: '价格' }).getByRole('slider', { name: '最高' })
  await tap(shownPage(page), '筛选')
  // One press moves the upper end by 10, from 500 to 490.
  await highestPrice.press('ArrowLeft')
  await says(page, '0~490元')
  const sorted = await sentBy(page, /promotion_item/, () => choose('销量优先', '高价优先'))
  // The request still carries 500 as the upper price, although the slider already showed 490. The
  // type and category chosen before are kept when the sort changes.
  expect(sorted).toMatchObject({ type: 2, big_cate: '12', sort: 4, price_end: 500 })
  await cards(page).getByText('国标护眼台灯').waitFor()

  await tap(shownPage(page), '筛选')
  // Thirty presses of 10 each bring 500 down to 200, the bound that is checked below.
  for (let step = 0; step < 30; step++) await highestPrice.press('ArrowLeft')
  await tap(page, '确定')
  // The lamp was on the old list, so its going shows that the narrowed list has arrived. Without
  // this wait the prices could be read too early.
  await cards(page).getByText('国标护眼台灯').waitFor({ state: 'detached' })
  const prices = await lowestPrices(page)
  // With the dearest first, the first price bounds the rest. An empty list fails here too, as
  // there is no number to compare.
  expect(prices[0]).toBeLessThanOrEqual(200)
  // Sorting works in place, so a copy is sorted. Otherwise the list would be compared with itself
  // and match in any order.
  expect(prices).toEqual([...prices].sort((one, other) => other - one))

  // One refusal is ordered, so the first tap on the share button fails and the second one goes
  // through.
  await demo('refuse?command=shopItemDetail&code=1&times=1')
  await tap(cards(page).first(), '分享')
  await says(page, '分享失败，请重试')
  const { url } = await sentBy(page, /short_url/, () => tap(cards(page).first(), '分享'))
  const { item_id } = await sentBy(page, /share_record/, () => tap(page, '复制链接'))
  // The id comes from the record of the share and the address from the request for a short link.
  // Comparing them proves that both speak of the same goods.
  expect(url).toContain(`productId=${item_id}&share=1&share_uid=10003&share_id=&coupon_id=`)
  await tap(page, '生成海报')
  await poster(page).waitFor()
})

test('a goods with reviews is shared by one of them, and then by itself', async () => {
  const page = await open(LIST, await signedIn(DISTRIBUTOR))
  await tap(shownPage(page), '销量优先')
  await tap(shownPage(page), '佣金优先')
  await tap(cards(page).filter({ hasText: '国标护眼台灯' }), '分享')
  await says(page, '分享详情')

  const review = await sentBy(page, /short_url/, () => tap(cards(page).first(), /分销收益/))
  // A shared review leads to the article and names its writer beside the sharer, while the goods
  // shared below carry the sharer alone.
  expect(review.url).toContain('news?id=t1801&share=1&creator_uid=10016&share_uid=10003')
  await tap(page, '生成海报')
  await page.waitForURL(/new-poster/)
  await says(page, '借了照度计')
  await tap(shownPage(page), '关闭')
  await says(page, '分享到')
  await page.goBack()

  const goods = await sentBy(page, /short_url/, () => tap(page, /直接分享商品/))
  expect(goods.url).toContain('productId=1001&share=1&share_uid=10003')
})

test('a banned distributor is told so, and led to the home tab', async () => {
  const page = await open(LIST, await signedIn('13800000010'))
  await tap(page, '我知道了')
  await page.waitForURL(/pages\/index\/index|#\/$/)
})

test('a user who is no distributor is led away', async () => {
  const page = await open(LIST, await signedIn())
  await page.waitForURL(/pages\/index\/index|#\/$/)
})

test('a double tap on the arrow goes back one screen', async () => {
  const page = await open('/#/mine/distributor/distributor', await signedIn('13800000009'))
  await tap(page, '推广商品')
  await cards(page).first().waitFor()
  // Both clicks happen inside one call in the page, so no new screen can come between them. Two
  // taps sent from the test could be far enough apart to miss the case.
  await shownPage(page)
    .getByRole('button', { name: '返回' })
    .evaluate((arrow: HTMLElement) => [arrow.click(), arrow.click()])
  // This button is on the distributor's page, so finding it shows that the second click did not go
  // back one screen further.
  await tap(page, '申请结算')
  await says(page, '本月可申请结算')
})

// The last column is a text of the list itself. It is awaited before the article opens and again
// after the login, which proves that the user returns to the same list.
test.each([
  ['the promotable goods', LIST, '分销收益'],
  ['the team', '/#/mine/distributor/invite/invite', '果果妈爱读书'],
])('a session that ends on an article over %s leads to the login on the way back', async (_, list, shows) => {
  const page = await open(list, await signedIn(DISTRIBUTOR))
  await says(page, shows)
  // The address differs in its hash alone, so the document is not loaded anew and the list stays
  // one step back in the history.
  await page.goto(`${origin}/#/pages/index/news/news?id=t1018`)
  await says(page, '热门回帖')
  // The like is refused with code 11003, on which the page reports that the login has expired.
  await demo('refuse?command=likeOperate&code=11003')
  await shownPage(page).getByRole('button', { name: /赞/ }).first().tap()
  await says(page, '登录已失效')
  await allCame()
  await page.goBack()
  await logInHere(page, DISTRIBUTOR)
  await shownPage(page).getByText(shows).first().waitFor()
})
