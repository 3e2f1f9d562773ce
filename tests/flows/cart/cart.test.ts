/*
 * Works on the cart as its users do: filling it, ticking lines, changing counts and specs,
 * deleting and settling. The demo switches slow down or refuse the server, so that the tests see
 * what becomes of a change that is still on its way or is turned down. Lines, supplier cards and
 * counts are found by their names. What matters is that the count on the page and the one on the
 * server agree in the end, also after a closed tab or a lost session.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { errorCode } from '../../../src/core/server/errorCode.ts'
import { logInHere, says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { origin, open, signedIn, demo } = await serveApp()

const CART = '/#/mall-sub-pack/mall-product-cart'
const GOODS = '/#/mall-sub-pack/mall-product-detail?productId='

const card = (page: Page, name: string) => shownPage(page).getByRole('region', { name })
const line = (page: Page, name: string) => shownPage(page).getByRole('article', { name })
const count = (page: Page, name: string) => line(page, name).getByRole('textbox', { name: '数量' })
const tickAll = (page: Page) => shownPage(page).getByRole('checkbox', { name: '全选' })
const picker = (page: Page) => page.getByRole('dialog', { name: '选择规格' })

/**
 * Compares the whole text of the foot, so a further remark in it would fail too.
 */
const expectTotal = (page: Page, yuan: string) =>
  expect.poll(() => shownPage(page).getByRole('status').textContent()).toBe(`合计:￥${yuan}`)

test('a distributor fills her cart from two suppliers, reaches free postage with two quick taps, and settles', async () => {
  const page = await open(CART, await signedIn('13800000003'))
  await says(page, '您的购物车是空的')
  for (const id of ['3001', '3004']) {
    await page.goto(origin + GOODS + id)
    await tap(shownPage(page), '加入购物车')
    // Waiting for the reply before the next goto keeps that navigation from cutting the request
    // off.
    const added = page.waitForResponse('**/cmd_cart_item_add')
    await tap(picker(page), '加入购物车')
    await added
    await picker(page).waitFor({ state: 'hidden' })
  }
  // The lookbehind passes over 加入购物车, which ends in the same word.
  await tap(shownPage(page), /(?<!加入)购物车/)
  await card(page, '小书桌文具').getByText('满99.00元享包邮').waitFor()
  await tap(page, '结算')
  await says(page, '请选择商品后再结算')

  // With 300 ms per reply the second tap falls while the first change is still under way; both
  // must count, from 1 to 3.
  await demo('slow?ms=300')
  await line(page, '洞洞铅笔').getByRole('button', { name: '增加' }).dblclick()
  await page.getByText('加载中').waitFor({ state: 'hidden' })
  await demo('slow?ms=0')
  expect(await count(page, '洞洞铅笔').inputValue()).toBe('3')
  await card(page, '小书桌文具').getByText('已享包邮').waitFor()

  await tickAll(page).tap()
  // Three pencils at 39.90 make 119.70, and the shoes add 100.00.
  await expectTotal(page, '219.70')
  await says(page, '已选中4件商品，购买最高可获得返佣')
  await line(page, '跑鞋').getByRole('checkbox').tap()
  await expectTotal(page, '119.70')
  // Taking out a single line must also clear the box that stands for all.
  expect(await tickAll(page).isChecked()).toBe(false)

  await tap(page, '结算')
  await expect.poll(() => card(page, '金额明细').innerText()).toMatch(/商品金额\s*￥\s*119\s*\.70\s*运费\D*0\s*\.00/)

  // A count that is changed on the order is the cart's too, and the ticks have stayed.
  await tap(shownPage(page), '增加')
  // The fourth pencil: 4 × 39.90 is 159.60.
  await expect.poll(() => card(page, '金额明细').innerText()).toMatch(/159\s*\.60/)
  await tap(shownPage(page), '返回')
  await expectTotal(page, '159.60')
})

test('quick taps on a count arrive though the tab is closed at once', async () => {
  const page = await open(CART, await signedIn())
  const pieces = () => shownPage(page).getByRole('textbox', { name: '数量' }).first().inputValue()
  const before = Number(await pieces())
  // Slow replies keep changes open at the moment when the page is left.
  await demo('slow?ms=300')
  const more = shownPage(page).getByRole('button', { name: '增加' }).first()
  for (let tap = 0; tap < 5; tap++) await more.tap()
  await page.goto('about:blank')
  await demo('slow?ms=0')
  // The cart's address differs from itself in nothing, so the blank page in between forces a fresh
  // start that reads the count from the server.
  const readAgain = async () => {
    await page.goto('about:blank')
    await page.goto(origin + CART)
    return Number(await pieces())
  }
  // Polled because the last change may reach the server after the tab has gone.
  await expect.poll(readAgain).toBe(before + 5)
})

test('a parent changes a spec, keeps her line when that is refused, and clears out her cart', async () => {
  const page = await open(CART, await signedIn())
  // The refusal meets the first attempt; the same change is tried again below and goes through.
  await demo(`refuse?command=addCartItem&code=${errorCode.ERR_CART_ITEM_COUNT_LIMIT}`)
  await tap(line(page, '罩衣'), /草绿;120;/)
  await tap(picker(page), '天蓝')
  await tap(picker(page), '确定')
  await says(page, '该商品已达到购买上限')
  await picker(page).waitFor({ state: 'hidden' })
  // The old line must survive with its two pieces, though the new spec could not be added.
  expect(await count(page, '罩衣').inputValue()).toBe('2')

  await tap(line(page, '罩衣'), /草绿;120;/)
  await tap(picker(page), '天蓝')
  await tap(picker(page), '确定')
  await line(page, '罩衣').getByText('天蓝;120;').waitFor()

  await card(page, '萤火虫童书').getByRole('checkbox', { name: '选择店铺' }).tap()
  await expectTotal(page, '65.00')
  await tap(page, '编辑')
  await card(page, '失效商品').waitFor({ state: 'hidden' })
  expect(await count(page, '罩衣').isDisabled()).toBe(true)
  await tap(page, '删除')
  await says(page, '确定删除已选择的商品？')
  await tap(page, '确认')
  await card(page, '萤火虫童书').waitFor({ state: 'hidden' })

  await card(page, '失效商品').getByText('已失效').waitFor()
  await tap(card(page, '失效商品'), '删除')
  await card(page, '失效商品').waitFor({ state: 'hidden' })
  await tap(card(page, '小书桌文具'), '去凑单>')
  // The final $ makes the price count in full, so 59900 would not pass for 5990.
  await page.waitForURL(/parmasid=12&supplier_type=2&supplier_value=99&supplier_obj_num=2&supplier_obj_price=5990$/)
})

test("a cart stays the user's when her session is lost, and takes the next tap once she has signed in", async () => {
  const page = await open(CART, await signedIn())
  await demo(`refuse?command=addCartItem&code=${errorCode.ERR_USER_TOKEN_EXPIRED}`)
  const add = () => line(page, '跑鞋').getByRole('button', { name: '增加' }).tap()
  await add()
  await says(page, '登录已失效，请重新登录')
  // The count falls back to 1, as the server never took the piece.
  expect(await count(page, '跑鞋').inputValue()).toBe('1')
  await add()
  await logInHere(page)
  await line(page, '跑鞋').waitFor()
  // Of the three taps this one alone counts: the first was refused and the second led to the
  // sign-in. Hence 2, which the reload confirms from the server.
  await add()
  await expect.poll(() => count(page, '跑鞋').inputValue()).toBe('2')
  await page.reload()
  await expect.poll(() => count(page, '跑鞋').inputValue()).toBe('2')
})
