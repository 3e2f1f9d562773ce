/*
 * Follows a distributor's earnings through the lists of cash and coins. One test makes a real
 * purchase as a customer and moves the order through its states with demo, comparing the card on
 * the page with the balance asked straight from the server. The others look at how the lists load,
 * scroll and return to their place. scrollUntil serves both lists, since both show their entries
 * as articles.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'
import { logIn, sendCommand } from '../../support/phone.ts'

const { origin, open, signedIn, demo } = await serveApp()

const DISTRIBUTOR = '13800000003'
const CASH = '/#/mine/distributor/cash/cash-detail'

const cards = (page: Page) => shownPage(page).getByRole('article')

/**
 * Brings the outermost card into view again and again, because newly loaded cards make another one
 * the first or last. The count has to be met exactly: a list that grows past it fails after 15
 * seconds.
 */
async function scrollUntil(page: Page, end: 'first' | 'last', count: number) {
  const scrollOn = async () => {
    await cards(page)
      [end]()
      .evaluate((card) => card.scrollIntoView({ block: 'center' }))
    return cards(page).count()
  }
  await expect.poll(scrollOn, { timeout: 15_000 }).toBe(count)
}

test("a customer's purchase is to settle, then in the balance, and 0.00 after its refund", async () => {
  const { token } = await logIn(origin, DISTRIBUTOR)
  const balance = async () => (await sendCommand(origin, 'getMyCoupons', {}, token)).balance
  // Taken before the purchase, since the check below is on the difference and not on a fixed sum.
  const before = await balance()

  const shoes = JSON.stringify({ id: '3004', store_id: '1', count: 1, phone: '' })
  // Empties the buyer's purse, so neither balance, coins nor coupons can take part in the payment.
  await demo('purse?phone=13800000001&balance=0&gold=0&coupons=')
  const buyer = await open(`/#/mall-sub-pack/mall-product-order?curBuyProduct=${shoes}`, await signedIn())
  await tap(buyer, '提交订单')
  // Both waits are set up before the taps that cause the answers and are awaited afterwards. Set
  // up later, they could miss an answer that has already come.
  const ordered = buyer.waitForResponse(/cmd_shop_buy_items$/)
  const paid = buyer.waitForResponse('**/demo/paid')
  await tap(buyer, '立即支付')
  await tap(buyer, '已支付')
  await paid
  const [order] = (await (await ordered).json()).body.order_id_list

  const page = await open(CASH, await signedIn(DISTRIBUTOR))
  const sale = () => cards(page).first().textContent()
  // The s flag lets the dots run across line breaks within the card's text.
  await expect.poll(sale).toMatch(/林小满妈妈\s*的购买\s*新\s*待结算.*跑鞋.*待收货.*销售佣金：\s*8\.00/s)
  await tap(cards(page).first(), '结算说明')
  await says(page, '买家确认收货后进入结算期，结算期为7天。')

  // The steps are awaited one by one because they build on each other: goods are shipped, then
  // received, and then the settling period runs out.
  for (const step of ['ship', 'confirm', 'expire']) await demo(`order?id=${order}&to=${step}`)
  await page.reload()
  await page.getByRole('button', { name: /^待审核$/ }).waitFor() // it comes with the sums, and moves the next tab aside
  await tap(page, /^已到账$/)
  await expect.poll(sale).toMatch(/已到账.*跑鞋.*到账时间.*8\.00/s)
  // The balance counts in hundredths, so the 8.00 on the card is 800 here.
  expect(await balance()).toBe(before + 800)

  await demo(`order?id=${order}&to=refund`)
  await page.reload()
  await expect.poll(sale).toMatch(/已退款.*跑鞋.*销售佣金：\s*0\.00/s)
})

test('the list opens on the order of a notice, grows both ways, and keeps its place behind another tab', async () => {
  const page = await open(`${CASH}?id=8600152011`, await signedIn(DISTRIBUTOR))
  const target = cards(page).filter({ hasText: '点点妈' }).first()
  // True when the card begins less than 20 pixels from the lower edge of the tabs. With tabs at 50
  // that are 40 high, the card may start between 70 and 110. The target is looked up anew at each
  // call, so cards loaded above it do not matter.
  const isOnTop = async () => {
    const [card, tab] = [await target.boundingBox(), await page.getByRole('group').boundingBox()]
    return Math.abs(card!.y - tab!.y - tab!.height) < 20
  }
  await expect.poll(isOnTop).toBe(true)

  await tap(page, /^待审核$/)
  // Compares the whole list, so it must hold exactly six cards and each has to match.
  await expect.poll(() => cards(page).allTextContents()).toEqual(Array(6).fill(expect.stringMatching(/号可申请提取/)))
  await tap(page, /^全部$/)
  // Read once and not polled: the place has to be right as soon as the tab is back.
  expect(await isOnTop()).toBe(true)

  await scrollUntil(page, 'last', 25)
  // After growing to 25 at the lower end, the list gains 20 more cards at the upper end.
  await scrollUntil(page, 'first', 45)
  await cards(page).nth(5).scrollIntoViewIfNeeded()
  await tap(page, /顶部/)
  await page.getByRole('button', { name: /顶部/ }).waitFor({ state: 'hidden' })
  await tap(cards(page).first(), '萌萌妈妈')
  await page.waitForURL(/client-details\?uid=30101/)
})

test('the coins page to their end and have rules; a parent who is no distributor is led home', async () => {
  const GOLD = '/#/mine/distributor/gold/gold-detail'
  const page = await open(GOLD, await signedIn(DISTRIBUTOR))
  await says(page, '来自新用户浏览')
  await scrollUntil(page, 'last', 25)
  await tap(page, '近30天金币收益说明')
  await says(page, '同一位好友每天只计一次')

  const parent = await open(GOLD, await signedIn())
  await parent.waitForURL(/pages\/index\/index/)
})
