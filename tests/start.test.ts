import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { settings } from '../src/settings.ts'
import { serveApp } from './browser.ts'

const { origin, open, signedIn, demo } = await serveApp()

const LOGIN = /#\/pages\/login\/login\?noThird=1&firstOpen=1$/
const HOME = /#\/pages\/index\/index$/

const started = (page: Page) => page.locator('#splash').waitFor({ state: 'detached' })
const stored = (page: Page, key: string) => page.evaluate((key) => JSON.parse(localStorage.getItem(key) ?? '""'), key)
const hasVisitor = (page: Page) =>
  expect.poll(async () => (await stored(page, 'userInfo')).users?.at(-1).token).toMatch(/-0$/)

test('a new phone is led to the login screen, and a visitor is registered', async () => {
  const page = await open()
  await page.waitForURL(LOGIN)
  await started(page)
  await hasVisitor(page)
})

test('an installation from some shops asks for the agreement first, and once', async () => {
  const page = await open('/?appSource=6')
  await page.waitForURL(/#\/pages\/agreement\/agreement\?type=2&first=1$/)
  await page.getByRole('button', { name: '确定' }).click()
  await page.waitForURL(LOGIN)
  await hasVisitor(page)
  await page.goto(`${origin}/`)
  await page.waitForURL(LOGIN)
})

test('a signed-in user starts on the home tab, from the second time on with an ad', async () => {
  const page = await open('/', await signedIn())
  await started(page)
  expect(page.url()).toMatch(HOME)
  await expect.poll(() => stored(page, 'adList')).toBeTruthy()
  await page.reload()
  await page.getByRole('button', { name: '跳过' }).click()
  await page.getByRole('button', { name: '跳过' }).waitFor({ state: 'detached' })
  expect(page.url()).toMatch(HOME)
})

test('without a back end the app says so and ends', async () => {
  await demo('down?on=1')
  const page = await open()
  await page.getByText('获取更新失败，请检查网络').waitFor()
  await page.getByRole('button', { name: '确认' }).click()
  await page.waitForURL(/closed/)
  await demo('down?on=0')
  await page.getByRole('link').click()
  await page.waitForURL(LOGIN)
})

test('a slow back end that fails at first keeps the splash until it answers', async () => {
  await demo('slow?ms=200')
  await demo('fail?times=2&path=/ver_check')
  const page = await open('/', { userInfo: { skinStyle: 'dark' } })
  await page.waitForResponse((response) => response.url().includes('/ver_check') && response.status() === 500)
  expect(await page.locator('[data-skin=dark] #splash').isVisible()).toBe(true)
  await page.waitForURL(LOGIN)
  await started(page)
})

test('a frozen account is left for a new visitor', async () => {
  const phone = '13800000007'
  const page = await open('/', await signedIn(phone))
  await started(page)
  await demo(`freeze?phone=${phone}`)
  await page.reload()
  await page.waitForURL(/login\?isFromRetCode=1$/)
  await hasVisitor(page)
})

test.each([
  `/?open=${encodeURIComponent('velmora://mine/setting')}`,
  `/ulink/iosapp.html?vevozeva=${encodeURIComponent('/mine/setting')}`,
])('a link from outside opens its page, for a visitor after the login: %s', async (link) => {
  const page = await open(link, await signedIn())
  await page.waitForURL(/#\/mine\/setting$/)
  const visitor = await open(link)
  await visitor.waitForURL(LOGIN)
  expect(await stored(visitor, 'h5Url')).toBe('/mine/setting')
})

test.each([
  ['/mine/setting', '/#/mine/setting?code=2'],
  ['/mine/setting?a=1', '/#/mine/setting?a=1&code=2'],
  ['https://other.example/', ''],
  ['javascript:alert(1)', ''],
])('the callback page forwards to the web build only: %s', async (address, target) => {
  const callback = `/hybrid/html/commoncallback.html?vevozeva=${encodeURIComponent(address)}&code=2`
  const page = await open(callback)
  await page.waitForURL(origin + (target || callback))
})

test('the callback page knows the schemes of the build', async () => {
  const script = await (await fetch(`${origin}/hybrid/html/commoncallback.js`)).text()
  expect(script).toContain(`['${settings.appScheme}:', '${settings.wechatScheme}:']`)
})
