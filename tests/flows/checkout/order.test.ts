/*
 * Takes orders from a goods page or a prepared cart through to payment, and checks the outcome on
 * the page and on the server. Each test that pays sets the purse first, so balance, gold and
 * coupons are known and the price can be worked out by hand. openOrder builds the state that the
 * cart would leave behind, while buyNow goes through the goods page. watchOrders collects the ids
 * that ordersBy later looks up. The page shows yuan and the server counts hundredths, so ￥94.70
 * there is 9470 here.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import type { SettlementLine } from '@/features/mall'
import { field, logInHere, reads, says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'
import { logIn, sendCommand } from '../../support/phone.ts'

const { origin, open, demo, signedIn } = await serveApp()

const PHONE = '13800000001'
const GOODS = '/#/mall-sub-pack/mall-product-detail?productId='
const ORDER = '/#/mall-sub-pack/mall-product-multiple-order'
const [UNPAID, TO_SHIP] = [0, 1]

/**
 * Sets the amounts in hundredths of a yuan: a balance of 500 is shown as ￥5.00. Tests that count
 * on a price must call it before the page reads the purse.
 */
const setPurse = (gold: number, balance: number, coupons = '') =>
  demo(`purse?phone=${PHONE}&gold=${gold}&balance=${balance}&coupons=${coupons}`)

const line = (id: string, count: number, supplier_id: string, store_id = '1'): SettlementLine => ({
  ...{ _id: `${id}-${store_id}`, id, store_id, count, supplier_id },
  type: 0,
})

/** The order screen as the cart opens it, with the buyer's token for questions to the server. */
async function openOrder(cartSettlementList: SettlementLine[], phone = PHONE) {
  const { uid, token } = await logIn(origin, phone)
  // The goods go into the cart on the server one after the other, so the order finds there what
  // the stored list below names.
  for (const { id, store_id, count } of cartSettlementList)
    await sendCommand(origin, 'addCartItem', { item_id: id, store_id, num: count }, token)
  // The list is placed in the stored state of the signed-in user, which is where the order screen
  // finds it without a visit to the cart.
  const users = [{ uid, token, temporary: { cartSettlementList } }]
  const page = await open(ORDER, { userInfo: { currUsr: uid, users } })
  return { page, token, orderIds: watchOrders(page) }
}

/** The ids of all orders that the server creates for this phone from now on */
function watchOrders(page: Page) {
  // The array is returned at once and filled later, so callers must read it after the purchase was
  // answered and not copy it before.
  const ids: string[] = []
  page.on('response', async (reply) => {
    // A refused purchase may bring no list, which counts as no orders.
    if (reply.url().endsWith('/cmd_shop_buy_items')) ids.push(...((await reply.json()).body?.order_id_list ?? []))
  })
  return ids
}

const ordersBy = async (token: string, order_id_list: string[]) =>
  (await sendCommand(origin, 'getShopOrderDetail', { order_id_list }, token)).list

/**
 * Gives undefined if the goods or its store is not in the reply, so callers need a fallback.
 */
const stockOf = async (token: string, id: string) =>
  (await sendCommand(origin, 'getShopItemDetailList', { list: [id] }, token)).list[0]?.store_list[0]?.num

/**
 * Amounts are laid out in several pieces; without the white space they can be compared as one
 * string.
 */
const squeezed = (text: string) => text.replace(/\s+/g, '')
const prices = async (page: Page) =>
  squeezed(await shownPage(page).getByRole('region', { name: '金额明细' }).innerText())
const toPay = async (page: Page) => squeezed(await shownPage(page).locator('footer .price').innerText())

/**
 * The button on the page may carry another name, such as the one for a coupon; the one in the
 * dialog is the same for these purchases.
 */
async function buyNow(page: Page, button: string | RegExp = '立即购买') {
  await tap(page, button)
  await tap(page.getByRole('dialog', { name: '选择规格' }), '立即购买')
  await page.waitForURL(/multiple-order/)
}

/**
 * The outcome is the label to tap in the payment step: paid, cancelled, or no payment app
 * installed.
 */
async function submitAndPay(page: Page, outcome: string) {
  await tap(page, '提交订单')
  await tap(page, '立即支付')
  await tap(page, outcome)
}

test('from "立即购买" to the success panel: one paid order however often she taps on a slow line', async () => {
  await setPurse(0, 500, 'A,B')
  const { uid, token } = await logIn(origin)
  const stock = (await stockOf(token, '3001')) ?? 0
  const page = await open(`${GOODS}3001`, { userInfo: { currUsr: uid, users: [{ uid, token }] } })
  const orderIds = watchOrders(page)
  await buyNow(page)
  await says(page, '学院南路')
  // 39.90 + 10.00 − 5.00 − 5.00 leaves 39.90 to pay.
  await expect.poll(() => prices(page)).toBe('商品金额￥39.90运费￥10.00余额抵扣-￥5.00优惠券抵扣-￥5.00')

  await shownPage(page).getByRole('textbox', { name: '数量' }).fill('3')
  // Leaving the field settles the typed count, and the prices follow.
  await shownPage(page).getByRole('textbox', { name: '数量' }).blur()
  // Three pieces pass 99.00, so postage falls away, and the larger coupon now applies: 119.70 −
  // 5.00 − 20.00 = 94.70.
  await expect.poll(() => prices(page)).toBe('商品金额￥119.70运费￥0.00余额抵扣-￥5.00优惠券抵扣-￥20.00')
  expect(await toPay(page)).toBe('￥94.70')

  await tap(page, '提交订单')
  // Slows the purchase alone, so that the second of the two quick taps comes while the first is
  // still unanswered.
  await demo('slow?ms=500&path=cmd_shop_buy_items')
  await page.getByRole('button', { name: '立即支付' }).dblclick()
  await tap(page, '已支付')
  await says(page, '支付成功')

  // The array has to match in length too, so a second order from the double tap would fail here.
  expect(await ordersBy(token, orderIds)).toMatchObject([{ progress: TO_SHIP, total: 11970, pay_money: 9470 }])
  expect(await stockOf(token, '3001')).toBe(stock - 3)
  const purse = await sendCommand(origin, 'getMyCoupons', {}, token)
  expect(purse.balance).toBe(0)
  // The coupon of 20 yuan was spent and the smaller one is still unused.
  expect(purse.list.filter(({ status }) => status === 0).map(({ id }) => id)).toEqual(['B'])
  await tap(page, '查看订单')
  await page.waitForURL(new RegExp(`order-detail\\?orderId=${orderIds[0]}$`))
})

test("a new start of the app doesn't bring back an address that is gone", async () => {
  await setPurse(0, 0)
  const { uid, token } = await logIn(origin)
  const gone = {
    address_id: 'gone',
    name: '林晓',
    mobile: PHONE,
    province: '北京市',
    city: '市辖区',
    district: '东城区',
  }
  const address = { ...gone, address: '旧居路 1 号', is_default: 1 }
  // The vanished address is stored both as the chosen and as the default one, so paying can
  // succeed only if the app replaces it with one that the server knows.
  const temporary = { currSelectAddress: address, currDefaultAddress: { hasDefalutAddress: true, address } }
  const page = await open(`${GOODS}3001`, { userInfo: { currUsr: uid, users: [{ uid, token, temporary }] } })
  await buyNow(page)
  await submitAndPay(page, '已支付')
  await says(page, '支付成功')
})

test('several suppliers: another address, a coupon in place of gold and back, and the balance', async () => {
  await setPurse(2550, 2000, 'A')
  // Two lines share supplier 9 and one belongs to 7, which makes two orders later.
  const { page, token, orderIds } = await openOrder([line('3002', 1, '9'), line('3003', 1, '9'), line('3004', 1, '7')])
  await expect.poll(() => prices(page)).toContain('商品金额￥165.00运费￥26.00余额抵扣-￥20.00金币抵扣-￥25.00')
  await tap(page, '共2件')
  await says(page, '经典童话故事')
  await tap(page, '关闭')

  await tap(page, /学院南路/)
  await tap(shownPage(page), /林建国.*天河北路/)
  // The new address raises the postage from 26.00 to 28.00, of which one supplier asks 18.00.
  await tap(page, /运费.*28\.00/)
  await says(page, '运费：￥18.00')
  await tap(page, '我知道了')

  // Works as a toggle: the first call puts the coupon on in place of the gold, the second takes it
  // off and the gold comes back.
  const pickCoupon = async () => {
    await tap(page, '优惠券抵扣')
    await page.getByRole('dialog').getByText('满百立减券').tap()
    await tap(page, '确认使用')
  }
  await pickCoupon()
  await expect.poll(() => prices(page)).toBe('商品金额￥165.00运费￥28.00余额抵扣-￥20.00优惠券抵扣-￥20.00')
  await pickCoupon()
  // Switches the gold off, which leaves 165 + 28 − 20 = 173; the next tap takes its 25 off again
  // and gives 148.
  await page.getByRole('switch').tap()
  await expect.poll(() => toPay(page)).toBe('￥173.00')
  await page.getByRole('switch').tap()
  await expect.poll(() => toPay(page)).toBe('￥148.00')

  await tap(page, '提交订单')
  await page.getByText('支付宝支付').tap()
  await tap(page, '立即支付')
  await tap(page, '已支付')
  await says(page, '支付成功')

  const orders = await ordersBy(token, orderIds)
  expect(orders).toMatchObject(Array(2).fill({ progress: TO_SHIP, province: '广东省' }))
  // How the discounts are split between the two orders is left open; their sum must be the price
  // that was shown.
  expect(orders.reduce((sum, order) => sum + order.pay_money, 0)).toBe(14800)
  // Of 2550 in gold 2500 were used, so 50 remain, and the coupon that was taken off again is still
  // unused.
  expect(await sendCommand(origin, 'getMyCoupons', {}, token)).toMatchObject({
    gold: 50,
    balance: 0,
    list: [{ status: 0 }],
  })
  const cart = await sendCommand(origin, 'getCartItemList', {}, token)
  // The ordered suppliers 9 and 7 have left the cart, while lines that were there before stay.
  expect(cart.list?.map(({ supplier_id }) => supplier_id)).toEqual(['12', 's2'])
})

test('a course asks for phone and remarks, keeps them through a refusal, and the balance alone pays it', async () => {
  await setPurse(0, 10_000)
  const { page, token, orderIds } = await openOrder([line('3010', 1, '6')])
  await field(page, '请填写开课手机号').fill('1391234')
  await tap(page, '提交订单')
  await says(page, '请填写正确的手机号')
  await field(page, '请填写开课手机号').fill('13912345678')
  // The phone is checked before the remarks, so the grade is asked for only after the number is
  // right.
  await tap(page, '提交订单')
  await says(page, '请填写孩子年级')
  await field(page, /^必填/).fill('二年级')

  // The refusal meets the next purchase. Nothing is typed again after it, so the second attempt
  // proves that the entries were kept.
  await demo('refuse?command=shopBuyItems&code=10087')
  await tap(page, '提交订单')
  await says(page, '该商品已达到购买上限')
  await tap(page, '提交订单')
  // No payment step is tapped, since the balance covers the whole price.
  await says(page, '支付成功')
  // The ids are read from the reply on the side and may arrive a little after the success message.
  await expect.poll(() => orderIds).toHaveLength(1)
  const remark_list = [
    { name: '孩子年级', value: '二年级' },
    { name: '微信号', value: '' },
  ]
  expect(await ordersBy(token, orderIds)).toMatchObject([
    { progress: TO_SHIP, balance: 6000, items: [{ special: { course_mobile: '13912345678' }, remark_list }] },
  ])
})

test('a cancelled payment and a missing payment app each leave one unpaid order, and lead to it', async () => {
  await setPurse(0, 0)
  const cancelled = await openOrder([line('3005', 1, '5')])
  await submitAndPay(cancelled.page, '取消')
  await cancelled.page.waitForURL(/order-detail\?orderId=/)
  expect(await ordersBy(cancelled.token, cancelled.orderIds)).toMatchObject([{ progress: UNPAID, pay_money: 5000 }])

  const { page, token, orderIds } = await openOrder([line('3005', 1, '5')])
  await submitAndPay(page, '未安装客户端')
  await says(page, '微信未安装')
  // The order already exists on the server, so its count can no longer be changed.
  expect(await page.getByRole('button', { name: '增加' }).isDisabled()).toBe(true)
  await tap(page, '提交订单')
  await page.waitForURL(/order-detail\?orderId=/)
  // A list of one shows that the second tap on the submit button opened the unpaid order and did
  // not create another.
  expect(await ordersBy(token, orderIds)).toMatchObject([{ progress: UNPAID }])
})

test('a goods that is gone sends the buyer back with a message', async () => {
  // One missing goods is enough to send the whole order back, though the other line could be
  // bought.
  const { page } = await openOrder([line('3005', 1, '5'), line('404', 1, '5')])
  await says(page, '商品已下架，去看看别的吧')
  await page.waitForURL((url) => !url.hash.includes('multiple-order'))
})

// The goods cost 269.00: the link's coupon takes off 10, her own takes off 20. The button's name
// shows which of the two cases the page is in.
test.each([
  ['free', '领取优惠券成功', '用劵购买', '￥259.00'],
  ['gone', '优惠券领光了', '立即购买', '￥249.00'], // her own coupon of 20 yuan takes its place
])(
  "the coupon of a distributor's link is taken off only if the buyer got it: %s",
  async (coupon, message, button, price) => {
    await setPurse(0, 0, 'A')
    const page = await open(`${GOODS}1001&share=1&share_uid=10003&coupon_id=${coupon}`, await signedIn())
    await says(page, message)
    // A pattern rather than a string, because the label of the button can hold a price after these
    // words.
    await buyNow(page, new RegExp(button))
    await expect.poll(() => toPay(page)).toBe(price)
    await submitAndPay(page, '已支付')
    await says(page, '支付成功')
  },
)

test('a visitor who signs in to buy pays what the button has promised her, also on a slow network', async () => {
  await setPurse(0, 0)
  await demo('slow?ms=300')
  const page = await open(`${GOODS}1001&share=1&share_uid=10003&coupon_id=free`)
  await tap(page, /用劵购买.*259\.00/)
  await logInHere(page)
  // The button must make the same offer after the sign-in as before it, and the order must keep to
  // it.
  await buyNow(page, /用劵购买.*259\.00/)
  await expect.poll(() => toPay(page)).toBe('￥259.00')
})

test('a buyer who has to sign in anew while she pays finds her own price', async () => {
  await setPurse(0, 1500, 'B')
  await demo('slow?ms=300')
  const page = await open(`${GOODS}3001`, await signedIn())
  await buyNow(page)
  // 39.90 + 10.00 postage − 15.00 balance − 5.00 coupon.
  await expect.poll(() => toPay(page)).toBe('￥29.90')
  await tap(page, '提交订单')
  // Set once the order page is loaded, so that the refusal hits the payment and leads to a new
  // sign-in.
  await demo('refuse?command=shopBuyItems&code=11003')
  await tap(page, '立即支付')
  await tap(page, '提交订单')
  await logInHere(page)
  await page.waitForURL(/multiple-order/)
  await tap(page, '提交订单')
  // The same price as before shows that balance and coupon were applied again for the user who
  // came back.
  await reads(page.getByRole('dialog', { name: '确认支付' }), /￥29\.90/)
})

test("the cash back of a distributor's link is paid as the success panel tells it, and takes no add-ons", async () => {
  await setPurse(0, 0)
  const seller = await logIn(origin, '13800000003')
  const giveAway = { item_id: '3001', cash_back: 1.5, page_id: '', page_type: 2 }
  const { share_id } = await sendCommand(origin, 'marketShareCash', giveAway, seller.token)
  const { uid, token } = await logIn(origin)
  // The link names the seller and the share that she has just created; the share has to exist
  // before the page opens.
  const link = `${GOODS}3001&share=1&share_uid=${seller.uid}&share_id=${share_id}`
  const page = await open(link, { userInfo: { currUsr: uid, users: [{ uid, token }] } })
  await says(page, '返现1.5元')
  await buyNow(page)
  await tap(page, '增加')
  // 2 × 39.90 stays below 99.00, so postage is due and the add-on button would normally be
  // offered.
  await expect.poll(() => prices(page)).toBe('商品金额￥79.80运费￥10.00')
  expect(await page.getByRole('button', { name: '去凑单>' }).count()).toBe(0)

  await submitAndPay(page, '已支付')
  await says(page, '3元现金券已经打入当前账户')
  // 1.5 yuan for each of two pieces makes 3 yuan, or 300 in the purse, which began empty.
  expect((await sendCommand(origin, 'getMyCoupons', {}, token)).balance).toBe(300)
})

test('a direct purchase is filled up to free postage in the add-on list, which another order over it leaves alone', async () => {
  await setPurse(0, 0)
  const page = await open(`${GOODS}3001`, await signedIn())
  await buyNow(page)
  await tap(page, '增加')
  await expect.poll(() => prices(page)).toBe('商品金额￥79.80运费￥10.00')

  await tap(page, '去凑单>')
  // A locator is looked up anew at each use, so this one also works after the detour through other
  // pages.
  const pencil = shownPage(page).getByRole('article').filter({ hasText: '洞洞铅笔' })
  await pencil.tap()
  await page.waitForURL(/product-detail/)
  // Opens a second order on top of the first one, which must keep its own two pieces.
  await buyNow(page)
  await expect.poll(() => prices(page)).toContain('商品金额￥39.90')
  await tap(shownPage(page), '返回')
  await page.waitForURL(/product-detail/)
  // The first step back left the second order, and this one leaves the goods page for the add-on
  // list.
  await tap(shownPage(page), '返回')
  await tap(pencil, '购买')
  await tap(page.getByRole('dialog', { name: '选择规格' }), '确定')
  await tap(page, '回到提交订单页')
  // Two pieces from the first order and the added one: 3 × 39.90 = 119.70, now free of postage.
  await expect.poll(() => prices(page)).toBe('商品金额￥119.70运费￥0.00')
  expect(await page.getByRole('button', { name: '去凑单>' }).count()).toBe(0)
  await submitAndPay(page, '已支付')
  await says(page, '支付成功')
})

test('a count that is still being typed is part of the order when the button is tapped', async () => {
  await setPurse(0, 0)
  const page = await open(`${GOODS}1001`, await signedIn(PHONE))
  await tap(page, '立即购买')
  const picker = page.getByRole('dialog', { name: '选择规格' })
  // The filter drops hidden fields, so the locator means the count in the open dialog.
  const count = page.getByLabel('数量').filter({ visible: true })
  await count.fill('3')
  // No blur comes before this click, so the button itself has to take in the 3 that is still being
  // typed.
  await picker.getByRole('button', { name: '立即购买' }).click()
  await page.waitForURL(/multiple-order/)
  await expect.poll(() => shownPage(page).getByLabel('数量').inputValue()).toBe('3')

  await shownPage(page).getByLabel('数量').fill('2')
  await shownPage(page).getByRole('button', { name: '提交订单' }).click()
  await says(page, '立即支付')
  // 2 × 269.00 = 538.00; the price of three pieces would mean that the last entry was lost.
  expect(await toPay(page)).toContain('538.00')
})
