/*
 * Covers how distributors are won, from an invitation link through the application to the new
 * member in the inviter's team. Inviter and applicant use separate screens, and the copied link is
 * what joins them. One helper fills in and sends the application, after which each test handles
 * the outcome that its phone number leads to. Changes to the server, such as a ban or the end of
 * the campaign, take effect on pages that are already open.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { copyLink, field, press, says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { open, newScreen, signedIn, smsCode, demo } = await serveApp()

const TEAM = '/#/mine/distributor/invite/invite'
/**
 * Copying a link and reading it back needs both permissions in the browser.
 */
const CLIPBOARD = { permissions: ['clipboard-read', 'clipboard-write'] }

const members = (page: Page) => shownPage(page).getByRole('button', { name: /加入/ })

/** Copies the link from the open sheet, and opens it on a stranger's phone. */
async function passOnLink(inviter: Page) {
  const link = await copyLink(inviter)
  expect(link).toMatch(/^\[分享\] .+邀请您成为Velmora分销员 http/)
  const invited = await newScreen()
  // What is copied is a whole message with the address at its end, so the part after the last
  // space is the link.
  await invited.goto(link.split(' ').at(-1)!)
  return invited
}

async function apply(page: Page, phone: string) {
  await tap(page, '立即申请')
  await field(page, /手机号/).fill(phone)
  // The code can be looked up only after the server has made it, so the answer is awaited together
  // with the tap that asks for it.
  await Promise.all([page.waitForResponse(/auth_code/), tap(page, /验证码/)])
  await field(page, /验证码/).fill(await smsCode(phone))
  await tap(page, '提交申请')
}

test('an invited parent applies, is signed in as a distributor, and stands new in the team', async () => {
  const inviter = await open(TEAM, await signedIn('13800000009'), CLIPBOARD)
  await says(inviter, '您还没有直属分销员')
  await tap(inviter, '去邀请')
  const invited = await passOnLink(inviter)

  await apply(invited, '13800000016')
  await says(invited, '您的手机号13800000016')
  // Both ways of declining are tried. Insisting on it ends the attempt, so the form must be sent
  // again; thinking it over returns to the terms, which can then be accepted.
  await tap(invited, '不同意')
  await tap(invited, '仍不同意')
  await tap(invited, '提交申请')
  await tap(invited, '不同意')
  await tap(invited, '我再想想')
  await tap(invited, '同意')
  await says(invited, '恭喜成为Velmora分销员（新手妈妈）')
  await tap(invited.getByRole('dialog', { name: '申请成功' }), '前往分销中心')
  await invited.waitForURL(/distributor\/distributor$/)

  await inviter.reload()
  // The list must hold exactly one member, with the middle of the number masked and the mark for
  // new at the end. The s flag lets the pattern run across the line breaks between them.
  await expect.poll(() => members(inviter).allInnerTexts()).toEqual([expect.stringMatching(/138\*{4}0016.*新$/s)])
  await members(inviter).tap()
  await tap(shownPage(inviter), /^贡献现金/)
  await says(inviter, '包括所有待结算的收益')
})

test('an applicant without an account registers with the number and the code that she has', async () => {
  const page = await open('/#/mine/distributor/apply/apply?userId=10003')
  await apply(page, '13912340001')
  await says(page, '该手机号还未注册')
  await tap(page, '去注册')
  // The number and the code she entered go along to the registration, so she can press the login
  // button without typing them again.
  await page.waitForURL(/login\?goBackPageUrl=temporary/)
  await press(page, '登录')
  await page.waitForURL(/apply\?userId=10003/)
  // Back on the form the number is still filled in.
  expect(await field(page, /手机号/).inputValue()).toBe('13912340001')
  expect(await field(page, /验证码/).inputValue()).toBe('')
})

test('an applicant who has spent too little is led to the mall', async () => {
  const page = await open('/#/mine/distributor/apply/apply?userId=10003')
  await apply(page, '13800000015')
  await says(page, '消费满99元后才能申请')
  await tap(page, '去商城')
  await page.waitForURL(/mall-hall/)
})

test('who is barred is told until when, also by the link of the campaign', async () => {
  const page = await open('/#/mine/temporary/exclusive?userId=10003')
  // The ban comes after the page has opened, so it has to be noticed when the application is sent.
  await demo('ban?phone=13800000016&on=1')
  await apply(page, '13800000016')
  await tap(page, '同意')
  await says(page, /手机号13800000016涉嫌违规已被禁用/)
})

test("the campaign's link asks for no spending, until the campaign ends", async () => {
  const inviter = await open('/#/mine/temporary/activity', await signedIn('13800000003'), CLIPBOARD)
  await tap(inviter, '立刻生成您的专属邀请')
  await says(inviter, '图文邀请')
  expect(await inviter.getByRole('dialog').innerText()).not.toMatch(/微信|QQ/)
  const invited = await passOnLink(inviter)

  // The plain application turns down a parent who has spent less than 99元; by this link a new
  // number gets through.
  await apply(invited, '13912345678')
  await tap(invited, '同意')
  await says(invited, '申请成功！')
  await tap(invited, '取消')
  // Cancelling only closes the message of success; the page behind it must already offer the way
  // to the distributor centre.
  await says(invited, '前往分销中心')

  // The inviter's page was loaded while the campaign still ran. Each tap has to ask the server
  // anew, and ended and closed lead to different answers.
  await demo('campaign?state=ended')
  await tap(inviter, '立刻生成您的专属邀请')
  await says(inviter, '很抱歉，本次限时活动已经结束')
  await demo('campaign?state=closed')
  await tap(inviter, '立刻生成您的专属邀请')
  await inviter.getByRole('img', { name: '微信二维码' }).waitFor()
  await inviter.touchscreen.tap(20, 100)
  await tap(inviter, '重新登录')
  await inviter.waitForURL(/login\?goBackPageUrl=temporary/)
})

test('the team pages to its end, and a stranger to it is led home', async () => {
  const page = await open(TEAM, await signedIn('13800000003'))
  // Bringing the twentieth member into view loads the rest, which here is a single one, as the
  // total is 21.
  await members(page).nth(19).scrollIntoViewIfNeeded()
  await says(page, '已经到底了')
  expect(await members(page).count()).toBe(21)

  // Member 30001 is in the team of 13800000003, as the test of the login below shows, and not in
  // that of this distributor.
  const stranger = await open(`${TEAM}-detail?uid=30001`, await signedIn('13800000009'))
  await stranger.waitForURL(/pages\/index\/index/)
  // This account is no distributor, so even the address of the team itself sends it home.
  const parent = await open(TEAM, await signedIn())
  await parent.waitForURL(/pages\/index\/index/)
})

// The second address carries a query, so the way back after login has to keep the member's id too.
test.each([
  ['/#/mine/temporary/activity', '立刻生成您的专属邀请'],
  [`${TEAM}-detail?uid=30001`, '果果妈爱读书'],
])('a visitor of %s signs in first, and comes back', async (address, content) => {
  const page = await open(address)
  await page.waitForURL(/login/)
  await field(page, /手机号/).fill('13800000003')
  await tap(page, '获取验证码')
  // Here the terms are put forward when the code is asked for, so the code is sent only after the
  // consent.
  await Promise.all([page.waitForResponse(/auth_code/), tap(page, '同意')])
  await field(page, /验证码/).fill(await smsCode('13800000003'))
  await tap(page, '登录')
  await shownPage(page).getByText(content).waitFor()
})

test('without its picture the application offers a retry, and can be made all the same', async () => {
  // Refused before the page opens, so the picture is missing on the first load while the button to
  // apply must still work.
  await demo('refuse?command=getDirtributorParam&code=2')
  const page = await open('/#/mine/distributor/apply/apply?userId=10003')
  await shownPage(page).getByRole('button', { name: '重试' }).waitFor()
  await tap(page, '立即申请')
  // Closing the form uncovers the page again, with the retry still in place.
  await tap(page, '关闭')
  await tap(page, '重试')
  await page.getByRole('img', { name: '邀请您成为分销员' }).waitFor()
})
