/*
 * Checks the personal page and the settings reached from it: figures, logout, blocked users,
 * notifications, error reports and the skin of legal pages. Most tests start with a stored session
 * and compare what the page shows before and after an action. Where something must last, the page
 * is loaded or entered again, so that the answer does not come from what was on the screen.
 */
import { expect, test } from 'vitest'
import { tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { origin, open, signedIn, cutNetwork, demo } = await serveApp()

const MY = '/#/pages/my/my'

test('a visitor sees no figures, and is asked to log in', async () => {
  const page = await open(MY)
  await page.getByRole('button', { name: '登录/注册' }).waitFor()
  // Each figure is replaced by "--" for a visitor, seven in all. `exact` keeps longer texts that
  // contain the dashes out of the count.
  expect(await page.getByText('--', { exact: true }).count()).toBe(7)
  await tap(page, '余额')
  await page.waitForURL(/login\?noThird=1&firstOpen=0$/)
})

test('a user sees the own figures, and none after the logout', async () => {
  const page = await open(MY, await signedIn())
  await page.getByText('林小满妈妈').waitFor()
  // The button's name joins the figure, its label and, for some, the latest increase, so one
  // lookup checks them together.
  for (const entry of ['1,286.50 余额 ↑12.50', '2,680 金币 ↑60', '1 待支付', '6 待收货']) {
    await page.getByRole('button', { name: entry }).waitFor()
  }

  await tap(page, '设置')
  await tap(page, '退出登录')
  await tap(page, '确认')
  await page.waitForURL(/login\?goBackPageUrl=/)
  await page.goto(origin + MY)
  await page.getByRole('button', { name: '登录/注册' }).waitFor()
  expect(await page.getByText('--', { exact: true }).count()).toBe(7)
  // The marks at 待支付 and the like belong to the user as well, and must go with the figures.
  expect(await page.locator('.badge, .dot').count()).toBe(0)
})

test('a logout without network leaves the user signed in', async () => {
  const page = await open('/#/mine/setting', await signedIn())
  await tap(page, '退出登录')
  // The network is cut after the question is on the screen, so it is the logout itself that fails.
  await cutNetwork()
  await tap(page, '确认')
  await page.getByText('网络请求失败').waitFor()
  await page.getByRole('button', { name: '退出登录' }).waitFor()
})

test('blocked users are released, and blocked again', async () => {
  const page = await open(MY, await signedIn('13800000007'))
  await tap(page, '设置')
  await tap(page, '黑名单')
  const release = page.getByRole('button', { name: '解除拉黑' })
  await release.first().tap()
  // The locator is evaluated anew at each use. Of three blocked users A, B and C, releasing A
  // leaves B and C, so the second match is then C. Blocking A again makes two.
  await release.nth(1).tap()
  await page.getByRole('button', { name: '重新拉黑' }).first().tap()
  await expect.poll(() => release.count()).toBe(2)

  await tap(page, '返回')
  await tap(page, '黑名单')
  await release.first().waitFor()
  // The list is entered anew, so the count of 2 comes from what was kept and not from the buttons
  // on the old page.
  expect(await release.count()).toBe(2)
})

test('what a user wants to be told stays as chosen', async () => {
  const page = await open('/#/mine/push/push', await signedIn())
  const comments = page.getByRole('switch', { name: '评论' })
  await comments.tap()
  await page.reload()
  // Another switch that is on shows that the settings have arrived. Before that, a switch that is
  // off could merely be waiting for its value.
  await page.getByRole('switch', { name: '新粉丝', checked: true }).waitFor()
  expect(await comments.getAttribute('aria-checked')).toBe('false')
})

test('an error report survives a failure', async () => {
  const page = await open(MY, await signedIn())
  await page.getByText('林小满妈妈').waitFor()
  await page.goto(`${origin}/#/pages/feedback/error-feedback?mainType=4&minorType=12&detail={"id":null}`)
  const field = page.getByPlaceholder('请您具体说明')
  await field.fill('学校搬了新校区，地址还是旧的')
  await cutNetwork()
  await tap(page, '完成')
  await page.getByText('网络请求失败').waitFor()
  await demo('down?on=0')
  // The text must outlast the failure, because the second attempt sends it without typing it
  // again.
  expect(await field.inputValue()).toContain('新校区')
  await tap(page, '完成')
  await page.getByText('反馈已提交').waitFor()
  // The report was opened on top of this page, and sending it leads back there.
  expect(page.url()).toContain(MY)
})

// The chosen skin and the phone's colour scheme contradict each other in both rows, so the ground
// shows which of them wins: bright gives white even on a dark phone.
test.each([
  ['bright', 'dark', 'rgb(255, 255, 255)'],
  ['dark', 'light', 'rgb(26, 26, 26)'],
] as const)('a legal page wears the %s skin on a %s phone', async (skinStyle, colorScheme, ground) => {
  const page = await open('/#/mine/about/about', { userInfo: { skinStyle } })
  await page.emulateMedia({ colorScheme })
  await tap(page, '用户协议')
  const frame = page.frameLocator('iframe')
  await frame.getByRole('heading', { name: 'Velmora用户使用协议' }).waitFor()
  // The legal text is a document of its own inside a frame, so the colour is read from the body of
  // that document.
  expect(await frame.locator('body').evaluate((body) => getComputedStyle(body).backgroundColor)).toBe(ground)
})
