/*
 * Drives the mall's product page in a browser through choosing a spec, filling the cart, buying,
 * failed loads, shared links, courses, sharing and the picture viewer. One serveApp call at module
 * level supplies the page openers, the sign-in and the demo switches that the tests share. A test
 * builds its address from GOODS and a product id, acts by tapping visible names, and judges by
 * texts, addresses or captured requests. A wait for a response is set up before the tap that
 * causes it, and a demo refusal before the load that is to meet it.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { field, says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { origin, open, newScreen, demo, signedIn } = await serveApp()

const GOODS = '/#/mall-sub-pack/mall-product-detail?productId='
/**
 * The first test expects the cart button to go from 0 to 1, so this account has to start with an
 * empty cart.
 */
const WITHOUT_CART = '13800000015'

/**
 * The page's bar and this dialog both have buttons named 加入购物车 and 立即购买, so taps meant for the
 * dialog must be scoped to it.
 */
const picker = (page: Page) => page.getByRole('dialog', { name: '选择规格' })
const button = (page: Page, name: string | RegExp) => shownPage(page).getByRole('button', { name })
/**
 * Resolves on the next matching response only, so call it before the tap; a quick answer would
 * otherwise pass unseen and the wait would time out.
 */
const answered = (page: Page, command: string) => page.waitForResponse(`**/api/${command}`)

/** Taps, and waits for the fresh record that the tap asks for. */
const tapAndReload = (page: Page, within: Parameters<typeof tap>[0], name: string | RegExp) =>
  Promise.all([answered(page, 'cmd_shop_item_detail'), tap(within, name)])

test('the spec that was chosen outlives every reload, goes into the cart and is bought', async () => {
  const page = await open(`${GOODS}1001`, await signedIn(WITHOUT_CART))
  await button(page, /购物车 0/).waitFor()
  await tap(page, '评价')
  await says(page, '买家评价')

  await tapAndReload(page, page, '加入购物车')
  await tap(picker(page), '加宽款')
  // Set before the tap on 增加, so that the reload this tap asks for is the one refused. The amount
  // must survive it: 1 plus one tap gives the num 2 checked in the cart request below.
  await demo('refuse?command=shopItemDetail&code=1')
  await tapAndReload(page, picker(page), '增加')
  await tap(picker(page), '关闭')
  await picker(page).waitFor({ state: 'detached' })
  await says(page, '买家评价')

  await tapAndReload(page, page, '加入购物车')
  const [added] = await Promise.all([answered(page, 'cmd_cart_item_add'), tap(picker(page), '加入购物车')])
  expect(added.request().postDataJSON().data).toMatchObject({ item_id: '1001', store_id: '2', num: 2 })
  await says(page, '加入购物车成功')
  await button(page, /购物车 1/).waitFor()

  await tap(page, '立即购买')
  await tap(picker(page), '立即购买')
  await page.waitForURL(/mall-product-multiple-order$/)
})

test('the picker starts with the default address, and a double tap on its button only fills the cart', async () => {
  const page = await open(`${GOODS}1001`, await signedIn())
  await tap(page, '加入购物车')
  await picker(page).getByText('海淀区').waitFor()

  const confirm = picker(page).getByRole('button', { name: '加入购物车' })
  const { width } = (await confirm.boundingBox())!
  // The position counts from the button's own corner: a button 300 wide is hit at x 240. The
  // second click falls on the same spot after the first has closed the picker, and must not open
  // it again.
  await confirm.dblclick({ position: { x: 0.8 * width, y: 30 } }) // over "立即购买" of the bar
  await says(page, '加入购物车成功')
  expect(await picker(page).count()).toBe(0)
})

test('parts whose files fail to come leave the buy bar at the foot, and come with a later tap', async () => {
  // The page has not navigated yet, so the route that aborts the files is in place before the app
  // first asks for them.
  const page = await newScreen(await signedIn(WITHOUT_CART))
  page.removeAllListeners('pageerror')
  const files = /(GoodsSections|sharing.components)-.*js/
  await page.route(files, (file) => file.abort())
  await page.goto(`${origin}${GOODS}1001`)
  await says(page, '加载失败，请检查网络')
  const { y, height } = (await button(page, '加入购物车').boundingBox())!
  // The bar's lower edge has to lie within 20 px of the foot: in a viewport 800 high, y + height
  // must exceed 780.
  expect(y + height).toBeGreaterThan(page.viewportSize()!.height - 20)

  await tap(page, '分享')
  await says(page, '加载失败，需要重新打开应用')
  await tap(page, '取消')
  await page.unroute(files)
  await tap(page, '分享')
  await says(page, '分享到')
  await tap(page, '取消')
  await tap(page, '重试')
  await says(page, '商品介绍')
})

test('a tab brings even the last section to the top, where it stays while more reviews arrive', async () => {
  const page = await open(`${GOODS}1001`)
  const reviews = page.getByRole('region', { name: '家长评测' }).locator('.review')
  await reviews.nth(9).waitFor({ state: 'attached' })
  await tap(page, '使用方法')
  // Index 10 is the eleventh review, so at least one more has arrived since the wait for the
  // tenth, and the heading's place is measured after the list has grown.
  await reviews.nth(10).waitFor({ state: 'attached' })
  const top = async () => (await page.getByRole('heading', { name: '使用方法' }).boundingBox())?.y
  await expect.poll(top).toBeLessThan(140)
})

test("a distributor's link gives its coupon, and sells at once only", async () => {
  const page = await open(`${GOODS}1001&share=1&share_uid=10003&coupon_id=free`, await signedIn())
  await says(page, '领取优惠券成功')
  await says(page, '乔乔妈在浦东 送你优惠')
  expect(await button(page, /购物车/).count()).toBe(0)

  await tap(page, /用劵购买.*259\.00/)
  await tap(picker(page), '立即购买')
  await page.waitForURL(/order\?share_uid=10003&share_coupon_id=free&goodId=1001&onlyBuy=1&onlyCoupon=1$/)
})

test('a link whose coupons are gone promises no coupon price', async () => {
  const page = await open(`${GOODS}1001&share=1&share_uid=10003&coupon_id=gone`, await signedIn())
  await says(page, '优惠券领光了')
  // A negative check also passes on an empty page, so it comes after the wait for the coupon
  // message.
  expect(await shownPage(page).innerText()).not.toMatch(/用劵购买|送你优惠/)
})

test('a course asks for a phone number, and on an iPhone has no price and is not sold', async () => {
  const user = await signedIn()
  const android = await open(`${GOODS}3010`, user)
  await tap(android, '目录')
  await says(android, '试看')
  await tap(android, '购买课程')
  await field(android, '请填写开课手机号').waitFor()

  // The query has to stand before the hash, so slice(1) drops the leading slash of GOODS and gives
  // /?device=ios#/mall-sub-pack/...
  const iphone = await open(`/?device=ios${GOODS.slice(1)}3010`, user)
  await tap(iphone, '立即购买')
  await says(iphone, 'iOS端暂不支持购买')
  expect(await shownPage(iphone).innerText()).not.toContain('￥')
})

test('a visitor shares but has to log in to buy, and a distributor shares a link that earns', async () => {
  const visitor = await open(`${GOODS}1003`)
  await tap(visitor, '分享')
  await tap(visitor, '复制链接')
  await tap(visitor, '立即购买')
  await visitor.waitForURL(/login/)

  const distributor = await open(`${GOODS}2003`, await signedIn('13800000003'))
  await button(distributor, /自购返佣最高/).waitFor()
  // Lets the requests of the loading page finish, so that the one caught below comes from the tap.
  await distributor.waitForLoadState('networkidle')
  const [shortened] = await Promise.all([distributor.waitForRequest(/short/i), tap(distributor, /~/)])
  expect(shortened.postDataJSON().data.url).toContain('productId=2003&share=1&share_uid=10003')
  await says(distributor, '分享到')
})

test('only a goods that is gone sends the user to the mall; any other refusal can be retried', async () => {
  await demo('refuse?command=shopItemDetail&code=1')
  const page = await open(`${GOODS}1006&share=1`)
  await button(page, '重试').waitFor()
  await tap(page, '重试')
  await page.waitForURL(/mall-hall/)
})

test('the pictures of a goods are one stop for Tab, turn with the arrows, and close with Escape', async () => {
  const page = await open(`${GOODS}1001`, await signedIn())
  const picture = (number: number) => button(page, `图片${number}`)
  const title = (text: string) => shownPage(page).getByRole('heading', { name: text }).waitFor()
  // Reads how far each direct child of the picture's button is scrolled sideways. The expected [0]
  // means one child, left unscrolled by the moves of the focus.
  const scrolled = () => picture(3).evaluate((box) => [...box.children].map(({ scrollLeft }) => scrollLeft))

  await picture(1).focus()
  await page.keyboard.press('ArrowRight')
  await picture(2).waitFor()
  await page.keyboard.press('ArrowRight')
  await picture(3).waitFor()
  await page.keyboard.press('Tab')
  expect(await button(page, '商品介绍').evaluate((next) => next === document.activeElement)).toBe(true)
  expect(await scrolled()).toEqual([0])

  await picture(3).press('Enter')
  await title('3/5')
  await page.keyboard.press('ArrowLeft')
  await title('2/5')
  await page.keyboard.press('Escape')
  await says(page, '商品介绍')
})
