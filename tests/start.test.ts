/*
 * Starts the built app in the ways a user may come to it: on a new phone, signed in, by a link,
 * with a slow or failing back end, with damaged or blocked storage. Each test then checks where
 * the app lands and what it has stored or sent. `open` goes to an address at once, while
 * `newScreen` gives a phone on which listeners and routes can be set before the first request.
 * Changes to the demo hold until they are reset after each test, so they are made before the start
 * they should affect.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { demoSettings } from '../demo/settings.ts'
import { field, says, shownPage, started, tap } from './support/actions.ts'
import { serveApp } from './support/browser.ts'

const { origin, newScreen, open, signedIn, demo, smsCode } = await serveApp()

const LOGIN = /#\/pages\/login\/login\?noThird=1&firstOpen=1$/
const HOME = /#\/pages\/index\/index$/
const LATE = 500

/**
 * A missing key gives an empty string instead of `null`, so callers can read a property of the
 * result without a check.
 */
const stored = (page: Page, key: string) => page.evaluate((key) => JSON.parse(localStorage.getItem(key) ?? '""'), key)
/**
 * The visitor is the last user stored, with a token that ends in "-0". Before any users are stored
 * the value is undefined, which doesn't match, and the poll goes on.
 */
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
  // The first start fetches the ad that the second one shows, so it has to be stored before the
  // app is opened again.
  await expect.poll(() => stored(page, 'adList')).toBeTruthy()
  // Shares the storage of the first page. It isn't made by `newScreen`, whose script would remove
  // the fetched ad before the app starts.
  const secondStart = await page.context().newPage()
  await secondStart.goto(`${origin}/`)
  await secondStart.getByRole('button', { name: '跳过' }).click()
  await secondStart.getByRole('button', { name: '跳过' }).waitFor({ state: 'detached' })
  expect(secondStart.url()).toMatch(HOME)
})

test('a visitor who follows a link gets its page first, before reports, housekeeping and the login', async () => {
  const page = await newScreen()
  const asked: string[] = []
  page.on('request', (request) => {
    // Notes the command, or "LoginScreen" for that script, or an empty string for other requests.
    // `slice(1)` drops the whole match, and `join` turns the group that didn't match into nothing.
    asked.push(/\/api\/(cmd_\w+)|(LoginScreen).*js/.exec(request.url())?.slice(1).join('') ?? '')
  })
  await page.goto(`${origin}/#/mall-sub-pack/mall-product-detail?productId=2001&share=1&url_share_user_id=10003`)
  await says(page, '英语分级读物')
  const late = ['cmd_boot_ad', 'cmd_heart_beat', 'cmd_shop_share_browse', 'cmd_market_share_view', 'LoginScreen']
  // Once all late requests have been seen, `indexOf` can't give -1 for one of them below, which
  // would count as too early.
  await expect.poll(() => asked).toEqual(expect.arrayContaining(late))
  const first = asked.indexOf('cmd_shop_item_detail')
  expect(late.filter((name) => asked.indexOf(name) < first)).toEqual([])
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
  // Waits for a failed answer, so that the look at the splash falls into the time when the app has
  // to try again.
  await page.waitForResponse((response) => response.url().includes('/ver_check') && response.status() === 500)
  expect(await page.locator('[data-skin=dark] #splash').isVisible()).toBe(true)
  await page.waitForURL(LOGIN)
  await started(page)
})

/** Lets the version server answer only after the configuration has come, and notes the commands sent for nobody. */
async function delayVersionCheck(page: Page) {
  // Returned while still empty; the listener fills it as requests go out. Read it only when the
  // page has shown what it was to load.
  const sentForNobody: string[] = []
  page.on('request', (request) => {
    const command = /\/api\/(cmd_\w+)$/.exec(request.url())?.[1]
    // A request that goes out before there is a user carries the token "empty".
    if (command && request.postDataJSON().common.token === 'empty') sentForNobody.push(command)
  })
  await page.route('**/cmd_get_version_info', async (route) => {
    await new Promise((resolve) => setTimeout(resolve, LATE))
    await route.continue()
  })
  return sentForNobody
}

test('a screen that opens before a late version check loads for the stored user', async () => {
  const page = await open('/#/mine/black-list/black-list', await signedIn('13800000007'))
  const rows = shownPage(page).getByRole('button', { name: '解除拉黑' })
  await rows.first().waitFor()

  // Set up after the first load and before the reload, so only the second start is delayed and
  // watched. The route outlasts the reload.
  const sentForNobody = await delayVersionCheck(page)
  await page.reload()
  await expect.poll(() => rows.count()).toBe(3)
  expect(sentForNobody).toEqual([])
})

test('a new phone sends nothing for nobody but the registration of its visitor', async () => {
  const page = await newScreen()
  const sentForNobody = await delayVersionCheck(page)
  await page.goto(`${origin}/#/mine/black-list/black-list`)
  await says(page, '您的黑名单是空的~')
  // The whole list is compared: a second registration would fail the test just like another
  // command.
  expect(sentForNobody).toEqual(['cmd_user_visitor_reg'])
})

// Text instead of an object, an object where the list of users should be, and a list without a
// real user in it.
test.each([['text'], [{ currUsr: 'a', users: {} }], [{ currUsr: 'a', users: [null] }]])(
  'a phone with the stored users %j starts like a new one',
  async (userInfo) => {
    const page = await open('/', { userInfo })
    await page.waitForURL(LOGIN)
    await started(page)
    await hasVisitor(page)
  },
)

// The outer brackets of each case hold the arguments, so the second one stores `[null]`.
test.each([['text'], [[null]], [{ pic_list: null, length: 1, sub_type: 8, list: 5 }]])(
  'a signed-in user starts though everything else is stored as %j',
  async (wrong) => {
    // A real start supplies an intact user. Only two of its parts are spoiled then, so that it
    // still counts as signed in.
    const user = await stored(await open('/', await signedIn()), 'userInfo')
    Object.assign(user.users[0], { temporary: wrong, configuration: wrong })
    const keys = ['adList', 'circleCache', 'payload', 'h5Url', 'is_focus_list', 'isFirstOpenApp', 'isAgreement']
    const page = await open('/', { ...Object.fromEntries(keys.map((key) => [key, wrong])), userInfo: user })
    await started(page)
    // None of the wrong values has a `url`, so finding one shows that the app has replaced the
    // list.
    await expect.poll(async () => (await stored(page, 'adList')).url).toBeTruthy()
    expect(page.url()).toMatch(HOME)
  },
)

test('where the browser blocks storage, the app starts and its user can log in', async () => {
  const phone = '13800000001'
  const page = await newScreen()
  await page.addInitScript(() => {
    for (const name of ['localStorage', 'sessionStorage', 'indexedDB']) {
      Object.defineProperty(window, name, {
        // The getter throws as soon as the name is read, before any method of the storage is
        // called.
        get() {
          throw new DOMException('Access is denied for this document.', 'SecurityError')
        },
      })
    }
  })
  await page.goto(`${origin}/`)
  await started(page)
  await field(page, '请输入手机号').fill(phone)
  await tap(page, '获取验证码')
  await tap(page, '同意')
  await page.getByRole('button', { name: '重新获取(' }).waitFor()
  // Typed without naming a field, so the app must have put the focus where the code belongs.
  await page.keyboard.type(await smsCode(phone))
  await tap(page, '登录')
  await page.waitForURL(HOME)
  await page.getByText('我的', { exact: true }).tap()
  await says(page, '林小满妈妈')
})

test('a frozen account is left for a new visitor', async () => {
  const phone = '13800000007'
  const page = await open('/', await signedIn(phone))
  await started(page)
  // Frozen only after a good start, so the stored user is turned away at the reload.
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
  // The visitor sees the login first, and the target is stored for afterwards.
  expect(await stored(visitor, 'h5Url')).toBe('/mine/setting')
})

test('an iPhone without the app is led to the store by such a link, or on in the web build', async () => {
  // The same link as above; the browser's name alone brings up the offer of the store.
  const page = await open(`/ulink/iosapp.html?vevozeva=${encodeURIComponent('/mine/setting')}`, await signedIn(), {
    userAgent: 'Mozilla/5.0 (iPhone; CPU iPhone OS 18_1 like Mac OS X) Mobile Safari/604.1',
  })
  const store = page.getByRole('link', { name: '去 App Store 下载' })
  expect(await store.getAttribute('href')).toBe(demoSettings.VITE_APP_STORE_URL)
  await page.getByRole('link', { name: '继续用网页版' }).tap()
  await page.waitForURL(/#\/mine\/setting$/)
})

// `code` is added with "?", or with "&" where the address has a query already. An empty target
// means that the browser stays on the callback page.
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
