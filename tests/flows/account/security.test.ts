/*
 * Walks through the account security screens, and some screens opened by address alone, as a user
 * in a browser would. The tests share one served app, and `signedIn` yields the storage that
 * `open` starts a page with. `openSecurity` enters by way of the settings, so that the tests can
 * check a return to them. Where a code must prove a number, `proveNumber` does all but the last
 * confirmation.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { button, field, says, started, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { origin, open, signedIn, demo, smsCode } = await serveApp()

/**
 * Plays two parts: a number that another account may not take, and the account that the test of
 * the three tries signs in with.
 */
const CERTIFIED = '13800000003'
/**
 * Anchored at its end, so that a screen below the settings does not pass for them.
 */
const SETTINGS = /#\/mine\/setting$/

async function openSecurity(phone?: string) {
  const page = await open('/#/mine/setting', await signedIn(phone))
  await tap(page, '账号与安全')
  return page
}

/** Has a code sent and types it, after a wrong one. */
async function proveNumber(page: Page, phone: string, confirm: string) {
  // The tap waits until the button is without its `waiting` class.
  await button(page, '获取验证码').and(page.locator(':not(.waiting)')).tap()
  // The new label shows that the sending has begun; only then is the code looked up.
  await page.getByRole('button', { name: '重新获取' }).waitFor()
  const code = await smsCode(phone)
  // The wrong code must differ from the real one: a real 0000 gives 1111, anything else gives
  // 0000.
  await field(page, '请输入验证码').fill(code === '0000' ? '1111' : '0000')
  await tap(page, confirm)
  await says(page, '验证码不正确，请重新输入')
  // Leaves the right code typed but unconfirmed. The caller has to tap the confirming button
  // itself.
  await field(page, '请输入验证码').fill(code)
}

test('the phone is changed to a free number, which the account then shows', async () => {
  const page = await openSecurity()
  await tap(page, '手机号 138****0001')
  const phone = field(page, '请输入手机号')
  // The answers to a refused number come on typing alone, without a tap.
  await phone.fill(CERTIFIED)
  await says(page, '该手机号不能使用，请换一个试试')
  await phone.fill('13800000001')
  await says(page, '新手机号与当前手机号相同')

  await phone.fill('13912340001')
  await proveNumber(page, '13912340001', '确定')
  await tap(page, '确定')
  await says(page, '手机号更换成功')
  // The masked form keeps the first three and the last four digits: 13912340001 becomes
  // 139****0001.
  await page.getByRole('button', { name: '手机号 139****0001' }).waitFor()
  await tap(page, '返回')
  await page.waitForURL(SETTINGS)
})

test("a certified account takes only its holder's numbers, with three tries a day", async () => {
  const page = await openSecurity(CERTIFIED)
  await tap(page, '手机号')
  // The order matters, as each round uses up a try: two left, one left, none. The last answer is
  // matched by its end only.
  for (const answer of ['今天还有2次验证机会', '今天还有1次验证机会', /的名下。今天号码验证机会已用完/]) {
    // The number is the same in each round, so the field is emptied first to make the input change
    // again.
    await field(page, '请输入手机号').fill('')
    await field(page, '请输入手机号').fill('13912340004')
    await page.locator('.send:not(.waiting)').tap()
    await says(page, answer)
  }
  await tap(page, '确认')
  await page.waitForURL(SETTINGS)
})

test('a password is set with the help of the carrier, and changed with a code', async () => {
  const phone = '13912340002'
  // No session is stored, only the number of the SIM card, which the login by carrier then uses.
  const page = await open('/', { 'emulator.simNumber': phone })
  await tap(page, '本机号码一键登录')
  await page.waitForURL(/complete-information/)
  await page.goto(`${origin}/#/mine/safe/safe`)

  await tap(page, '登录密码 去设置')
  await tap(page, '本机号码一键验证')
  // Five letters, one below the minimum of six; `velmora1` with its eight characters fits.
  await field(page, '6-16位字母或数字').fill('short')
  await tap(page, '确定')
  await says(page, '密码长度或格式不正确，请重新输入')
  await field(page, '6-16位字母或数字').fill('velmora1')
  await tap(page, '确定')
  await says(page, '修改成功!')

  await tap(page, '登录密码 修改')
  // Leaves the carrier's check for the one by code, which `proveNumber` needs.
  await tap(page, '切换号码')
  await field(page, '6-16位字母或数字').fill('velmora123')
  await proveNumber(page, phone, '确定')
  await tap(page, '确定')
  await page.getByRole('button', { name: '登录密码 修改' }).waitFor()
  expect(await signedIn(phone)).toHaveProperty('userInfo.currUsr')
})

test('a page that the app starts with waits for its user, however slow the servers are', async () => {
  // The storage is fetched before the delay is switched on, so the delay falls on the opening of
  // the page.
  const storage = await signedIn()
  await demo('slow?ms=300')
  const page = await open('/#/mine/safe/safe', storage)
  await page.getByRole('button', { name: '手机号 138****0001' }).waitFor()
})

test('a link cannot make the screen say anything', async () => {
  const page = await open('/#/mine/safe/safe?msg=请转账', await signedIn())
  // `count` does not wait. Without this line the check could pass on a screen that is still empty.
  await page.getByRole('button', { name: '登录密码 修改' }).waitFor()
  expect(await page.getByText('请转账').count()).toBe(0)
})

test.each([
  ['mine/about/about_desc?type=99', '内容不存在'],
  ['mine/about/about_desc', '内容不存在'],
  ['pages/preview/preview-images', '没有可以预览的图片'],
])('%s says that it has nothing to show', async (address, message) => {
  await says(await open(`/#/${address}`, await signedIn()), message)
})

test('the agreement page without a type shows the privacy policy', async () => {
  const page = await open('/#/pages/agreement/agreement', await signedIn())
  await page.frameLocator('iframe').getByRole('heading', { name: '隐私政策' }).first().waitFor()
})

test('a WeChat account is released and bound', async () => {
  const page = await openSecurity()
  // Finds the switch only in the given state, so a tap on it also checks that state: after the
  // cancelled dialog it must still be on.
  const weChat = (checked: boolean) => page.getByRole('switch', { name: '微信', checked })
  await weChat(true).tap()
  await tap(page, '取消')
  await weChat(true).tap()
  await tap(page, '确认')
  await weChat(false).tap()
  await tap(page, '同意')
  await says(page, '满满当当')
  await weChat(true).waitFor()
})

test('the agreement opens in the app, a page of another site only in the browser', async () => {
  const page = await open('/#/mine/about/about', await signedIn())
  await tap(page, '用户协议')
  await page.frameLocator('iframe').getByRole('heading', { name: 'Velmora用户使用协议' }).waitFor()
  await tap(page, '返回')
  await page.goto(`${origin}/#/mine/web_view/web_view?url=https://other.example/`)
  await page.getByRole('button', { name: '在浏览器中打开' }).waitFor()
  expect(await page.locator('iframe').count()).toBe(0)
})

test('a page that the app chose can lead through other pages and back into the app', async () => {
  const storage = (await signedIn()) as { userInfo: { users: object[] } }
  // Has to happen before `open` takes the storage. The address below names only the key
  // `contract-open`, and the page's own address comes from here.
  Object.assign(storage.userInfo.users[0]!, { temporary: { 'contract-open': 'https://sign.example/' } })
  const page = await open('/#/mine/setting', storage)
  const pages = {
    'https://sign.example/': `<a href="/next">Sign</a>`,
    'https://sign.example/next': `<a href="${origin}/signed">Return</a>`,
    [`${origin}/signed`]: `<script src="/hybrid/html/webview.js"></script><script>webView.leave()</script>`,
  }
  // The routes are set before the frame loads, so these addresses are answered here and not by the
  // network. The chain runs from the first page to `/next` and on to `/signed`, which is of the
  // app's own origin and calls `leave`.
  for (const [url, body] of Object.entries(pages)) {
    await page.route(url, (route) => route.fulfill({ contentType: 'text/html', body }))
  }
  await page.goto(`${origin}/#/mine/web_view/web_view?urlkey=contract-open`)
  await started(page)
  await page.frameLocator('iframe').getByRole('link', { name: 'Sign' }).tap()
  await page.frameLocator('iframe').getByRole('link', { name: 'Return' }).tap()
  await page.waitForURL(SETTINGS)
  await page.getByRole('button', { name: '账号与安全' }).waitFor()
})
