/*
 * Plays both sides of an invitation: the inviter who shares a link, and the friend who opens it.
 * `copyPath` carries the link from one page to the next, and pages opened without storage stand
 * for people who are not signed in. The tests then look at what each side gets: totals and
 * records, coupons, the download, or a way into the app.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { register } from '../../roads/steps.ts'
import { copyLink, field, press, says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { open, demo, smsCode, signedIn } = await serveApp()

const CENTRE = '/#/packageTools/activity/activity'
const FRIEND = '13911112222'
/**
 * Given to `open` by the tests that copy a link, since a page needs leave to use the clipboard.
 */
const CLIPBOARD = { permissions: ['clipboard-read', 'clipboard-write'] }

async function copyPath(page: Page) {
  // `open` takes a path, so the origin is cut off. A hash would be lost as well: only path and
  // query are kept.
  const { pathname, search } = new URL(await copyLink(page))
  // The next tap could otherwise land on the sheet that is still closing.
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  return pathname + search
}

test('an inviter reads her totals and the rules, and shares a link and a poster', async () => {
  const page = await open(`${CENTRE}?stencil_id=2`, await signedIn(), CLIPBOARD)
  await says(page, '↑2.50')
  await says(page, '每日限5次 共50次')
  await press(page, '购物奖励说明')
  await says(page, '退款订单不计入奖励')
  await tap(page, '我知道了')

  await press(page, '去邀请')
  expect(await copyPath(page)).toMatch(/invitation-download\?activityId=2003&uid=10001&name=.+&home=1/)
  await press(page, '去邀请')
  await tap(page, '图文邀请')
  await page.getByRole('img', { name: /海报/ }).waitFor()
})

test("a friend follows the link and registers, and the inviter's totals and records grow", async () => {
  const inviter = await open(`${CENTRE}?stencil_id=2`, await signedIn(), CLIPBOARD)
  await press(inviter, '去邀请')
  // Opened without storage, so the friend is a visitor and not the inviter.
  const browser = await open(await copyPath(inviter))
  await says(browser, '林小满妈妈邀请您')
  await field(browser, '请输入您的手机号码~').fill(FRIEND)
  await browser.getByAltText('号码正确').waitFor()
  await press(browser, '立即领取')
  await says(browser, '没有安装')

  const app = await open('/?device=android', { isAgreement: true })
  await field(app, /手机号/).fill(FRIEND)
  await tap(app, '获取验证码')
  // Nothing on the screen is waited for after the tap, so the code is asked for until there is
  // one. Read too early, it would be undefined.
  await expect.poll(() => smsCode(FRIEND)).toBeDefined()
  await field(app, /验证码/).fill(await smsCode(FRIEND))
  await tap(app, '登录')
  await app.waitForURL(/complete-information/)

  await inviter.getByText('邀请领券').tap()
  await says(inviter, '4/5')
  await inviter.getByText('邀请好友', { exact: true }).tap()
  await says(inviter, '↑290')
  await shownPage(inviter).getByRole('button', { name: '查看明细' }).last().tap()
  // The `s` flag lets the dot match line breaks, as the text and the amount of a record may stand
  // on separate lines.
  await expect.poll(() => shownPage(inviter).getByRole('listitem').first().innerText()).toMatch(/注册成功.*200/s)
})

test('the coupon waits for the fifth friend, and is then in the wallet', async () => {
  // Set before the page opens, so that its first load is the one refused; the retry below has to
  // get through.
  await demo('refuse?command=cmdActivityFilter&code=10091')
  const early = await open(`${CENTRE}?stencil_id=101`, await signedIn())
  await shownPage(early)
    .getByRole('button', { name: /重试|重新/ })
    .waitFor()
  // Checked once the retry button is there: a failed load must not congratulate anybody.
  expect(await early.getByText('恭喜').count()).toBe(0)
  await press(early, /重试|重新/)
  await says(early, '3/5')
  await press(early, '立即领取')
  await says(early, '邀请满5位好友')
  // The tap is kept to the dialog, as the screen may have a button of that name too.
  await tap(early.getByRole('dialog'), '去邀请')
  await says(early, '分享到')

  // Another account, whose coupon can be claimed at once.
  const page = await open(`${CENTRE}?stencil_id=101`, await signedIn('13800000003'))
  await says(page, '邀请好友专享全场通用…')
  await press(page, '立即领取')
  await tap(page, '立即查看')
  await says(page, '邀请好友专享全场通用礼券')
})

test('a shared cash invitation takes a number once, and leads to the download or into the app', async () => {
  const inviter = await open(`${CENTRE}?activityId=2006`, await signedIn(), CLIPBOARD)
  await inviter.getByAltText('现金红包').waitFor()
  await press(inviter, '分享')
  const link = await copyPath(inviter)

  // Used by both pages, for the first try as well as for those after it.
  async function submit(page: Page, phone: string) {
    await field(page, '填写您的手机号').fill(phone)
    await press(page, '立即领取')
  }
  const friend = await open(link)
  await says(friend, '林小满妈妈送给您一个新人红包')
  await submit(friend, FRIEND)
  await tap(friend, '没有安装')
  await says(friend, '下载 Velmora 的安装包')

  const other = await open(link, await signedIn('13800000003'))
  // The number that the first friend has just given is refused even from another account, while a
  // fresh one on the same screen goes through.
  await submit(other, FRIEND)
  await says(other, '已经邀请过')
  await submit(other, '13911113333')
  await tap(other, '打开App')
  await other.getByAltText('现金红包').waitFor()
})

test('a visitor signs in before she invites, so that the rewards reach an account that lasts', async () => {
  // Each address is opened without storage, and the tap on its button must end at the login.
  for (const [address, button] of [
    [`${CENTRE}?stencil_id=2`, '去邀请'],
    [`${CENTRE}?stencil_id=101`, '去邀请'],
    [`${CENTRE}?activityId=2006`, '分享'],
    ['/#/mine/distributor/distributor-common', '去邀请'],
  ] as const) {
    const page = await open(address)
    await press(page, button)
    await page.waitForURL(/login/)
  }
})

test('a friend whom a cash invitation brings registers, skips the forms and sees the invitation, and nobody after her', async () => {
  const link = 'velmora://packageTools/activity/activity?activityId=2006&share=1'
  // The link has its own `?` and `&`. Unencoded, `&share=1` would become a parameter of the outer
  // address and be missing from the link.
  const page = await open(`/?open=${encodeURIComponent(link)}`)
  await register(page, '13911114444', smsCode)
  await tap(page, '跳过')
  await page.waitForURL(/edit_file/)
  await tap(page, '跳过')
  await page.getByAltText('现金红包').waitFor()
  // The remembered address must be used up, or the next user would be led there too. Both an empty
  // text and its JSON form `""` pass; a missing key gives null, which `toMatch` does not take.
  expect(await page.evaluate(() => localStorage.getItem('h5Url'))).toMatch(/^(""|)$/)
})
