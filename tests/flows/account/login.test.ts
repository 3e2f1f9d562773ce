/*
 * Walks through the ways into the app: SMS code, password, carrier, and a login that another page
 * asked for. Each test starts on a new phone, mostly without a session, and ends by checking the
 * address or a text that shows where the user has landed. The helpers fill the number and fetch
 * the code from the demo back end, which stands in for the SMS. Failures are staged with
 * `cutNetwork`, and `demo('down?on=0')` ends them.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { field, logInHere, press, says, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { open, cutNetwork, demo, smsCode } = await serveApp()

/**
 * The `$` rejects an address that carries a query after the index page.
 */
const HOME = /#\/pages\/index\/index$/
const NEW_NUMBER = '13912345678'
const PARENT = '13800000001'
const FROZEN = '13800000005'

const phone = (page: Page) => field(page, '请输入手机号')

/** Waits for the SMS, after which the cursor stands in the code field. */
async function receiveCode(page: Page, number: string) {
  // The button gets this label after the code is requested. Reading the code earlier could find
  // none.
  await page.getByRole('button', { name: '重新获取(' }).waitFor()
  return smsCode(number)
}

/**
 * Leaves the password empty, so each test types its own. `path` lets a test start from a link that
 * must survive the login.
 */
async function openPasswordLogin(path = '/') {
  const page = await open(path)
  await tap(page, '密码登录')
  await phone(page).fill(PARENT)
  return page
}

test('a new parent agrees, gets a code and is registered', async () => {
  const page = await open()
  await phone(page).fill('1391234')
  await tap(page, '获取验证码')
  await says(page, '请输入正确的手机号')
  // The same number as `NEW_NUMBER`, typed with spaces. The field must drop them, as the later
  // check of its value shows.
  await phone(page).fill('139 1234 5678')
  await tap(page, '获取验证码')
  await tap(page, '不同意')
  // Who declines the agreement must not be sent a code.
  expect(await smsCode(NEW_NUMBER)).toBeUndefined()

  await tap(page, '获取验证码')
  await tap(page, '同意')
  const code = await receiveCode(page, NEW_NUMBER)
  // Picks a code that is surely wrong, even if the real one happens to be 0000. It is typed
  // without choosing a field, so the cursor must already stand in the right one.
  await page.keyboard.type(code === '0000' ? '1111' : '0000')
  await tap(page, '登录')
  await says(page, '验证码不正确，请重新输入')
  expect(await phone(page).inputValue()).toBe(NEW_NUMBER)
  // A code such as 1234 is typed as "12 34". This works only if the refusal has emptied the code
  // field and kept the cursor there, and if the space is ignored.
  await page.keyboard.type(`${code.slice(0, 2)} ${code.slice(2)}`)
  await page.keyboard.press('Enter')
  await page.waitForURL(/complete-information\?firstOpen=0$/)
})

test('a wrong password or no network loses nothing, and the right one opens the link that waited', async () => {
  // The link is encoded because it is itself the value of a query parameter. It has to outlast two
  // failed logins and then decide where the third one leads.
  const page = await openPasswordLogin(`/?open=${encodeURIComponent('velmora://mine/setting')}`)
  await field(page, '请输入密码').fill('velmora124')
  await tap(page, '登录')
  await says(page, '账号或密码错误')
  await field(page, '请输入密码').fill('velmora123')
  await cutNetwork()
  await tap(page, '登录')
  await says(page, '网络请求失败,请切换网络重试!')
  await demo('down?on=0')
  // Nothing is typed again here, so the number and the password must have stayed in their fields.
  await tap(page, '登录')
  await page.waitForURL(/#\/mine\/setting$/)
})

test('a forgotten password is replaced with the help of a code', async () => {
  const page = await openPasswordLogin()
  await tap(page, '忘记密码')
  await page.waitForURL(/forget-password/)
  // The number typed for the password login is carried over to this page.
  expect(await phone(page).inputValue()).toBe(PARENT)
  await tap(page, '获取验证码')
  await page.keyboard.type(await receiveCode(page, PARENT))
  await field(page, '6-16位字母或数字').fill('newpass1')
  await tap(page, '确定并登陆')
  await page.waitForURL(HOME)

  // A second phone without a session shows that the new password is known to the server and not
  // just to the first phone.
  const nextPhone = await openPasswordLogin()
  await field(nextPhone, '请输入密码').fill('newpass1')
  await tap(nextPhone, '登录')
  await nextPhone.waitForURL(HOME)
})

test('a frozen account learns why it stays out, and two presses of the back key leave the app', async () => {
  // The agreement counts as given, so no dialog comes between the tap and the request for a code.
  const page = await open('/', { isAgreement: true })
  await phone(page).fill(FROZEN)
  await cutNetwork()
  await tap(page, '获取验证码')
  await says(page, '网络请求失败,请切换网络重试!')
  await demo('down?on=0')
  await tap(page, '获取验证码')
  await page.keyboard.type(await receiveCode(page, FROZEN))
  await tap(page, '登录')
  await says(page, '您的账号已被冻结，暂时不能使用')
  // The first step back only shows a warning; the second one leaves.
  await page.goBack()
  await says(page, '再按一次退出应用')
  await page.goBack()
  await page.waitForURL(/closed/)
})

test("a browser's back leads from the login to the shared page that asked for it", async () => {
  const page = await open('/community/faqs/question-detail/question-detail?questionId=q1009&share=1')
  await press(page, '邀请回答')
  await phone(page).waitFor()
  await page.goBack()
  // Pressing again shows that the page is back and still able to ask for a login.
  await press(page, '邀请回答')
  await phone(page).waitFor()
})

test('the carrier signs in the owner of the SIM card with one tap', async () => {
  const page = await open()
  await tap(page, '一键登录')
  await tap(page, '切换号码')
  await tap(page, '一键登录')
  await tap(page, '本机号码一键登录')
  await says(page, '登录成功!')
  await page.waitForURL(HOME)
})

test('the first start of some builds waits for consent', async () => {
  const page = await open('/#/pages/agreement/agreement?type=2&first=1')
  await page.frameLocator('iframe').getByRole('heading', { name: '隐私政策' }).first().waitFor()
  const consent = page.getByRole('checkbox', { name: '我同意“隐私政策”' })
  await consent.tap()
  // Playwright waits for a button to be enabled before it taps, so `force` is needed to tap a
  // disabled one. The box starts ticked: the first tap clears it, and the second one sets it
  // again.
  await page.getByRole('button', { name: '确定', disabled: true }).tap({ force: true })
  await consent.tap()
  expect(page.url()).toMatch(/agreement/)
  await tap(page, '确定')
  await page.waitForURL(/login\?noThird=1&firstOpen=1$/)
})

test('a login over another page can be closed, and then leads a later one nowhere', async () => {
  const page = await open('/#/pages/my/my')
  await tap(page, '礼包兑换')
  await tap(page, '关闭')
  await press(page, '设置')
  await press(page, '账号与安全')
  await tap(page, '密码登录')
  await phone(page).fill(PARENT)
  await field(page, '请输入密码').fill('velmora123')
  await tap(page, '登录')
  // The login ends at the settings. The closed login for 礼包兑换 must have left no target behind that
  // would lead there instead.
  await page.waitForURL(/#\/mine\/setting$/)
})

test('who closes the login of a page that needs it leaves that page too, and the first login has no cross', async () => {
  const page = await open('/#/mine/safe/safe')
  await tap(page, '关闭')
  // Going back to a page that needs a login would ask for it again, so closing leads to the index
  // page.
  await page.waitForURL(HOME)

  const first = await open()
  // `count` does not wait; without this line it could find no cross simply because nothing is
  // drawn yet.
  await phone(first).waitFor()
  expect(await first.getByRole('button', { name: '关闭' }).count()).toBe(0)
})

// Each row pairs an address with a text that is expected on it after the login, with no further
// navigation by the test.
test.each([
  ['/mine/gold-coin/gold-record', '邀请好友注册'],
  ['/mine/creator/bill/bill?type=0', '购买关联商品'],
  ['/packageTools/afterSale/after-sale-detail?applyId=5200310003', '填写快递信息'],
  ['/packageTools/afterSale/after-application?applyId=5200310001&isModification=1', '货物与描述不符'],
  ['/mine/news-notify/news_box?tabType=7', '发货提醒'],
])('a visitor whom a link leads to %s signs in and sees what is hers', async (address, content) => {
  const page = await open(`/#${address}`)
  await logInHere(page)
  await says(page, content)
})
