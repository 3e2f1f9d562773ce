/*
 * Plays both ends of the customer service chat, a buyer and the staff, each on a page of their own
 * against the same server. What one page sends is awaited in its own log and then looked for on
 * the other, so the steps of the two stay in order. Further tests cover a failed product notice,
 * older messages, pictures, text typed by a screen keyboard, and access to the service centre.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { command } from '../../../src/core/server/command.ts'
import { drag, field, press, says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'
import { screenKeyboard } from '../../support/screenKeyboard.ts'

const { open, signedIn, demo } = await serveApp()

const STAFF = '13800000004'
const CHAT = '/#/mall-sub-pack/customer-service/customer-service'
const CENTRE = '/#/mine/serve-center/serve-center'

const message = (page: Page, text: string) => shownPage(page).getByRole('log').getByText(text)

/**
 * Returns once the text stands in the sender's log, so a following step can rely on it. The
 * button's name is anchored because 发送商品 and 发送订单 contain the same word.
 */
async function write(page: Page, text: string) {
  await field(page, '请输入您想说的话').fill(text)
  await press(page, /^发送$/)
  await message(page, text).waitFor()
}

test('the chat opens although the staff could not be told of the goods', async () => {
  const page = await open('/#/mall-sub-pack/mall-product-detail?productId=1003', await signedIn('13800000021'))
  // The route is in place before the chat opens, so the notice to the staff fails, and 发送商品 must
  // be offered all the same.
  await page.route(`**/${command('shopSendGoodMessage')}`, (route) => route.abort())
  await press(page, '客服')
  await press(page, '发送商品')
})

test('a buyer asks about a goods, and the staff answer, recall, read her orders and block her', async () => {
  await demo('clock?on=0')
  const buyer = await open('/#/mall-sub-pack/mall-product-detail?productId=1003', await signedIn('13800000021'))
  await press(buyer, '客服')
  await press(buyer, '发送商品')
  await expect.poll(() => shownPage(buyer).getByRole('article').count()).toBe(2)
  // The tags are part of the text searched for in the log, so this passes only if they are shown
  // as characters and not turned into bold type.
  await write(buyer, '<b>有现货吗</b>')

  const staff = await open(CENTRE, await signedIn(STAFF))
  await press(staff, /有现货吗/)
  await says(staff, /^用户正在咨询：/)
  await says(staff, '商品编号：1003')
  await write(staff, '没有了')
  await press(buyer, '有新消息')
  await message(buyer, '没有了').waitFor()

  await message(staff, '没有了').hover()
  // Holds the button down until 撤回 appears, as a long press does, and lets go before tapping it.
  await staff.mouse.down()
  await shownPage(staff).getByRole('button', { name: '撤回' }).waitFor()
  await staff.mouse.up()
  await press(staff, '撤回')
  await says(staff, '你撤回了一条消息')
  await says(buyer, '客服撤回了一条消息')

  await press(staff, '查看订单')
  await says(staff, '江江&湖湖的订单')
  await press(staff, '返回')
  await message(staff, '你撤回了一条消息').waitFor()
  await press(staff, '返回')

  const row = shownPage(staff).locator('.conversation', { hasText: '江江&湖湖' })
  // A trial tap waits until the row is visible and at rest but does not tap it. The box measured
  // next would be wrong while the page is still sliding in.
  await row.tap({ trial: true })
  const { y } = (await row.boundingBox())!
  await drag(staff, [300, y + 30], [100, y + 30])
  await tap(row, '屏蔽')
  await says(staff, '屏蔽成功')
  await press(staff, '黑名单')
  await shownPage(staff).locator('.row', { hasText: '江江&湖湖' }).getByRole('button').tap()
  await says(staff, '已解除')
})

test('older messages come in above without moving the reader, and a buyer alone gets an answer', async () => {
  const page = await open(`${CHAT}?orderId=8600152006`, await signedIn())
  await shownPage(page).getByRole('button', { name: '发送订单' }).waitFor()
  const log = shownPage(page).getByRole('log')
  const top = log.locator('.chat-row').first()
  // Remembers the topmost message. Once the older ones have brought the log to 40 rows, the same
  // text must still lie between 0 and 250 px, so the reader keeps the place.
  const firstShown = await top.locator('.bubble').innerText()
  await log.evaluate((box) => box.scrollTo(0, 0))
  await expect.poll(() => log.locator('.chat-row').count()).toBe(40)
  const place = await message(page, firstShown).boundingBox()
  expect(place?.y).toBeGreaterThan(0)
  expect(place?.y).toBeLessThan(250)

  await write(page, '什么时候到？')
  await says(page, '有新消息')
  await message(page, '我是客服小薇').waitFor()
})

test('a buyer sends a picture, and a text whose last word the keyboard still holds open', async () => {
  await demo('clock?on=0')
  const page = await open(CHAT, await signedIn('13800000007'))
  await press(page, '发图片')
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), press(page, '相册')])
  await chooser.setFiles('public/static/logo.png')
  await shownPage(page).getByRole('button', { name: '查看图片' }).waitFor()

  const input = field(page, '请输入您想说的话')
  await input.tap()
  const keyboard = await screenKeyboard(page)
  await keyboard.compose('haode', '好的')
  // Nothing ends this word before 发送 is pressed; the message must still hold both parts, 好的 and
  // ok, and the input must be empty afterwards.
  await keyboard.spell('ok')
  await press(page, /^发送$/)
  await message(page, '好的ok').waitFor()
  expect(await input.inputValue()).toBe('')
})

test('anybody but the staff is turned away from the service centre', async () => {
  const page = await open(CENTRE, await signedIn())
  await says(page, '没有权限')
})
