/*
 * Checks how tabs of one browser follow each other's logins and logouts. `openTab` adds a page to
 * the context of the first one, so both share their storage, while each keeps its own screen and
 * history. One tab then signs in or out by hand, and the tests wait for the others to react
 * without being touched.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { field, logInHere, press, says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { origin, open, signedIn, smsCode } = await serveApp()

const HOME = /#\/pages\/index\/index$/

/** Another tab of the same browser */
async function openTab(first: Page, path: string) {
  const tab = await first.context().newPage()
  await tab.goto(origin + path)
  return tab
}

test('a logout and a login in one tab count in all, and what was written stays with its author', async () => {
  const first = await open('/#/mine/setting', await signedIn())
  const my = await openTab(first, '/#/pages/my/my')
  await says(my, '林小满妈妈')
  const orders = await openTab(first, '/#/mine/order/order')
  await says(orders, '待收货')
  const feedback = await openTab(first, '/#/mine/help-feedback/my_feedback')
  await says(feedback, '书包的尺码表有点看不清。')
  const post = await openTab(first, '/#/community/post/post?editorType=0')
  // A locator is looked up anew at each use, so this one also serves after the reload below.
  const text = shownPage(post).getByRole('textbox', { name: '正文' })
  await text.fill('只有我能看见')
  const address = await openTab(first, '/#/mall-sub-pack/shipping-address/add')
  const street = shownPage(address).getByRole('textbox', { name: '详细地址' })
  await street.fill('只有我能看见')

  await tap(first, '退出登录')
  await tap(first, '确认')
  // The two tabs react differently: this one stays and offers the login, the orders need an
  // account and move to it.
  await says(my, '登录/注册')
  await orders.waitForURL(/login/)

  await logInHere(first, '13800000003')
  // Neither the former name nor the offer to log in may be left, which means that the tab shows
  // the new account.
  await expect.poll(() => shownPage(my).innerText()).not.toMatch(/林小满妈妈|登录\/注册/)
  await says(feedback, '还没有反馈记录')
  await expect.poll(() => text.innerText()).not.toContain('只有我能看见')
  await expect.poll(() => street.inputValue()).toBe('')
  // A reload must not bring the text back from a stored draft either.
  await post.reload()
  await text.waitFor()
  expect(await text.innerText()).not.toContain('只有我能看见')
})

test('whoever has signed in by another tab gets past the login by a reload', async () => {
  const first = await open()
  await first.waitForURL(/login/)
  await first.goto('about:blank') // as a phone's browser does with a tab that has waited
  const other = await openTab(first, '/#/pages/login/login')
  await logInHere(other)
  await other.waitForURL(HOME)
  // Going back loads the login address again, now with a session in the shared storage, and it has
  // to lead on to the home tab.
  await first.goBack()
  await first.waitForURL(HOME)
})

// Each row gives the words for the title, the address opened without a session, and where the
// login must lead. The screen that sent the user to the login is the one she gets.
test.each([
  ['the home tab', '/', HOME],
  ['the page that needs it', '/#/mine/order/order', /#\/mine\/order\/order$/],
])('a login in one tab leads the other one on from the login to %s', async (_, path, goal) => {
  const first = await open(path)
  await first.waitForURL(/login/)
  await logInHere(await openTab(first, '/#/pages/login/login'))
  await first.waitForURL(goal)
})

test('a login in one tab leads the other one on though its login screen is still on its way', async () => {
  const first = await open('/#/mine/setting', await signedIn())
  const orders = await openTab(first, '/#/mine/order/order')
  await says(orders, '待收货')
  // Holds the file of the login screen back until the first tab stands on the my tab. It must be
  // set before the logout, which makes the orders ask for that file.
  await orders.route('**/LoginScreen*', async (screen) => {
    await first.waitForURL(/#\/pages\/my\/my$/)
    await screen.continue()
  })
  await tap(first, '退出登录')
  await tap(first, '确认')
  await orders.waitForURL(/login/)
  await logInHere(first)
  await orders.waitForURL(/#\/mine\/order\/order$/)
})

test('whoever is about to register a number stays at the login when another tab signs somebody in', async () => {
  const first = await open('/#/mine/distributor/apply/apply?userId=10003')
  await tap(first, '立即申请')
  await field(first, /手机号/).fill('13912340001')
  // The wait for the response starts together with the tap; begun after it, it could miss a quick
  // answer. The code is read only once the response is there.
  await Promise.all([first.waitForResponse(/auth_code/), tap(first, /验证码/)])
  await field(first, /验证码/).fill(await smsCode('13912340001'))
  await tap(first, '提交申请')
  await tap(first, '去注册')
  await first.waitForURL(/login/)

  const other = await openTab(first, '/#/pages/login/login')
  await logInHere(other)
  await other.waitForURL(HOME)
  // Works only if this tab is still at the login, although the other one has been signed in by
  // now.
  await press(first, '登录')
  await first.waitForURL(/apply\?userId=10003/)
})
