/*
 * Enters, edits, deletes and chooses shipping addresses. `box` and `addresses` read the screen
 * shown, by the names of its fields and by the phone numbers in its rows. The region is set on
 * wheels that roll on after a touch, so the tests let them come to rest before they confirm or
 * cancel. The last test follows an address out of the list and back into the product's spec
 * picker.
 */
import type { Locator, Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { origin, open, signedIn, demo } = await serveApp()

const LIST = '/#/mall-sub-pack/shipping-address/address-list'

const box = (page: Page, name: string) => shownPage(page).getByRole('textbox', { name })
/**
 * A row is known by a phone number in its name, a 1 and ten more digits. The texts are read at
 * once without waiting, which is why callers poll.
 */
const addresses = (page: Page) =>
  shownPage(page)
    .getByRole('button', { name: /1\d{10}/ })
    .allInnerTexts()

/** Ends when the chosen rows of the wheels have rolled into the middle. */
const comeToRest = (wheels: Locator) =>
  expect.poll(() => wheels.evaluate((sheet) => sheet.getAnimations({ subtree: true }).length)).toBe(0)

async function turnTo(page: Page, name: string) {
  const wheels = page.getByRole('dialog')
  await wheels.getByText(name).tap()
  await comeToRest(wheels)
}

/** Only a development zone has a name that is too long for its wheel. */
const cutNames = (names: Element[]) =>
  names
    .filter(({ scrollWidth, clientWidth }) => scrollWidth > clientWidth)
    .map(({ textContent }) => textContent)
    .filter((name) => name.length < 8)

test('a parent enters her first address, once however often she taps, and it is the default', async () => {
  const page = await open(LIST, await signedIn('13800000002'))
  await says(page, '还没有收货地址')
  // Only the list is slowed, so the form is opened while the list may still be loading.
  await demo('slow?ms=300&path=address_list')
  await page.reload()
  await tap(shownPage(page), '新建收货地址')
  await box(page, '姓名').fill('陈雨')
  await box(page, '电话').fill('13800000002')
  // The save is tried without a region first and must ask for one.
  await tap(page, '保存并使用')
  await says(page, '请选择地区')

  await tap(page, '地区')
  const wheels = page.getByRole('dialog')
  await wheels.getByText('北京市').hover()
  // Two turns of the mouse wheel bring the provinces from 北京市 to 河北省, and the arrow key takes the
  // city from 石家庄市 to 唐山市.
  await page.mouse.wheel(0, 100)
  await page.mouse.wheel(0, 100)
  await wheels.getByRole('radio', { name: '石家庄市' }).press('ArrowDown')
  expect(await wheels.locator('.van-ellipsis').evaluateAll(cutNames)).toEqual([])
  await comeToRest(wheels)
  await tap(page, '确定')
  await says(page, '河北省 唐山市 路南区')
  await box(page, '详细地址').fill('新华道 8 号')
  // The delay keeps the first save under way when the second tap of the double tap comes.
  await demo('slow?ms=300')
  await page.getByRole('button', { name: '保存并使用' }).dblclick()
  await page.waitForURL((url) => !url.hash.includes('shipping-address'))

  await page.goto(origin + LIST)
  // Exactly one element: a second save would show as a second address.
  await expect
    .poll(() => addresses(page))
    .toEqual([expect.stringMatching(/陈雨.*默认.*河北省唐山市路南区新华道 8 号/s)])
})

test('the form opens with the stored address, also after a reload, keeps its region when the wheels are cancelled, and deletes it', async () => {
  const page = await open(LIST, await signedIn())
  await tap(page, '编辑林建国的地址')
  await says(page, '广东省 广州市 天河区')
  // After a reload the form cannot rely on what the list had in memory.
  await page.reload()
  await says(page, '广东省 广州市 天河区')
  expect(await box(page, '电话').inputValue()).toBe('13902201958')
  await tap(page, '清空')
  expect(await box(page, '姓名').inputValue()).toBe('')

  await tap(page, '地区')
  await turnTo(page, '韶关市')
  // The wheels stand on 韶关市 by now, so a cancel that still took their value would change the
  // region.
  await tap(page, '取消')
  await says(page, '广东省 广州市 天河区')
  await page.getByRole('dialog').waitFor({ state: 'detached' })

  await tap(page, '删除地址')
  await says(page, '请问确认要删除吗')
  await tap(page, '确认')
  // The default address is gone, and the other one is all that remains.
  await expect.poll(() => addresses(page)).toEqual([expect.stringContaining('林晓')])
})

test('an address that is chosen or saved shows in the spec picker, which has kept its spec', async () => {
  const page = await open('/#/mall-sub-pack/mall-product-detail?productId=3011', await signedIn())
  const picker = page.getByRole('dialog', { name: '选择规格' })
  await tap(page, '加入购物车')
  await tap(picker, '天蓝')
  await tap(picker, /配送/)
  await tap(shownPage(page), /13902201958/)
  await picker.getByText('广东省 广州市 天河区').waitFor()

  await tap(picker, /配送/)
  await tap(page, '编辑林晓的地址')
  await box(page, '详细地址').fill('知春路 1 号')
  await tap(page, '保存并使用')
  await picker.getByText('海淀区 知春路 1 号').waitFor()
  // 天蓝 was tapped before the picker was left. 110 is pressed although the test never taps it, and
  // both must survive two visits to the address list.
  expect(await picker.getByRole('button', { pressed: true }).allInnerTexts()).toEqual(['天蓝', '110'])
})
