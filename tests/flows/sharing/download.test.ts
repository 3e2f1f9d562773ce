/*
 * These tests follow a visitor from a shared article or an invitation to the app's package or
 * store, and cover sharing onwards and a channel's figures. The browser is chosen by a query
 * parameter or a user agent, because the way out differs between WeChat, iPhone and others. Most
 * paths enter a phone number, wait for it to be accepted and then tap the button; reportAfter
 * catches the report which that tap sends. The demo server and network are shared by the tests, so
 * one that cuts the network also resets the demo.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { command } from '../../../src/core/server/command.ts'
import { field, says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'
import { sendCommand } from '../../support/phone.ts'

const { origin, open, cutNetwork, demo, signedIn } = await serveApp()

const ARTICLE = '/pages/index/news/news?id=t1001&share=1&url_share_user_id=10003'
const INVITATION = '/pages/operation/invitation-download'
const FRIEND = '13911112222'

const enterPhone = (page: Page, phone: string) => field(page, '请输入您的手机号码~').fill(phone)
const accepted = (page: Page) => page.getByAltText('号码正确').waitFor()

/**
 * Starts waiting before the action runs, since the report may be answered during the tap. It
 * insists on retcode 0 and hands back the data that was sent, not the reply.
 */
async function reportAfter(page: Page, action: () => Promise<void>) {
  const [reply] = await Promise.all([page.waitForResponse(`**/${command('cmdInviteDownload')}`), action()])
  expect((await reply.json()).retcode).toBe(0)
  return reply.request().postDataJSON().data
}

test("a shared article leads a visitor to the package, in the sharer's name", async () => {
  // The sharer's name is asked from the server, so the greeting is compared with the current data
  // of user 10003.
  const { user_list } = await sendCommand(origin, 'getUserInfos', { uid_list: ['10003'] })
  const page = await open(ARTICLE)
  const article = shownPage(page).locator('article').first()
  await article.getByText('展开全部').waitFor()
  await tap(article, '打开VelmoraAPP查看更多精彩内容')
  await says(page, `${user_list[0]?.name}邀请您领取新人优惠券`)

  // Eleven digits are not enough: this number is refused by its form, the next because it is
  // registered, and both messages appear without the button being tapped.
  await enterPhone(page, '12345678901')
  await says(page, '您的手机号错误，请重新输入')
  await tap(page, '清除')
  await enterPhone(page, '13800000001')
  await says(page, '该手机号已注册，无法领取优惠券')
  await enterPhone(page, FRIEND)
  await accepted(page)
  // The message about the registered number must be gone once another number is accepted.
  expect(await page.getByText('该手机号已注册').count()).toBe(0)

  const report = await reportAfter(page, () => tap(page, '立即领取'))
  expect(report).toMatchObject({ phone: FRIEND, user_id: '10003', page_id: 't1001' })
  await tap(page, '没有安装')
  await says(page, '下载 Velmora 的安装包')
})

test('an iPhone without the app comes back to the shared article', async () => {
  const userAgent = 'Mozilla/5.0 (iPhone; CPU iPhone OS 18_1 like Mac OS X) Mobile Safari/604.1'
  const page = await open('/pages/index/news/news?id=t1001&share=1', {}, { userAgent })
  // The listener is set before the tap, as the new tab could otherwise open unnoticed. It is
  // awaited further down.
  const opened = page.context().waitForEvent('page')
  await shownPage(page)
    .getByRole('button', { name: /打开VelmoraAPP/ })
    .first()
    .tap()
  const offer = await opened
  // The tab with the offer closes itself, and the article underneath must still be at its address.
  await Promise.all([offer.waitForEvent('close'), offer.getByRole('link', { name: '继续用网页版' }).tap()])
  expect(page.url()).toContain('/news?id=t1001')
})

test('inside WeChat an iPhone launches the app by the tag, or else goes to the store', async () => {
  // A name with a tag, an ampersand and a percent sign shows that it is decoded once and displayed
  // as plain text, not as markup.
  const name = encodeURIComponent('<b>A&B 100%')
  const page = await open(
    `${INVITATION}?uid=10003&name=${name}&browser=wechat-ios`,
    {},
    {
      viewport: { width: 320, height: 568 },
    },
  )
  await says(page, '<b>A&B 100%邀请您')
  const button = await page.getByRole('button', { name: '注册后即可领取' }).boundingBox()
  // The lower edge of the button must lie inside the 568 px of this small screen, so that it is
  // seen without scrolling.
  expect(button && button.y + button.height).toBeLessThan(568)

  await enterPhone(page, FRIEND)
  await tap(page, '下载APP即可领取')
  await tap(page, '没有安装')
  await says(page, 'itms-apps://')
  await tap(page, /取消|关闭|知道了/)
  // The first round ends at the store; this second one confirms that the app has opened and must
  // report. An invitation has no article behind it, hence the page type -1 and the empty page id.
  await tap(page, '下载APP即可领取')
  expect(await reportAfter(page, () => tap(page, '已打开'))).toMatchObject({ page_type: -1, page_id: '' })
})

test('without an inviter the button leads on at once: inside WeChat on Android to the market', async () => {
  const page = await open(`${INVITATION}?browser=wechat-android`)
  await says(page, '送您一张10元新人优惠券')
  await tap(page, '立即领取')
  await says(page, '应用市场')
})

test('inside WeChat on Android an invited number goes to the market unreported', async () => {
  const page = await open(`${INVITATION}?uid=10003&name=Ann&browser=wechat-android`)
  const sent: string[] = []
  // The listener joins after the page has opened, so it collects what is sent from the phone
  // number onwards.
  page.on('request', (request) => sent.push(request.url()))
  await enterPhone(page, FRIEND)
  await accepted(page)
  await tap(page, '立即领取')
  await says(page, '应用市场')
  // The market hint has been awaited by now, so a report sent by the tap would already be in the
  // list.
  expect(sent.join()).not.toContain(command('cmdInviteDownload'))
})

test('inside WeChat a share points to the menu of WeChat', async () => {
  const page = await open(`${ARTICLE}&browser=wechat-ios`, await signedIn())
  await tap(shownPage(page), '分享')
  await tap(page, /朋友圈/)
  await says(page, /右上角/)
})

test('in another browser a share copies the link, and one that was refused is copied by the next tap', async () => {
  const permissions = ['clipboard-read', 'clipboard-write']
  const page = await open(`${ARTICLE}&browser=ios`, await signedIn(), { permissions })
  await tap(shownPage(page), '分享')
  // The first copy is refused and puts the real writeText back, so the second one succeeds. The
  // older execCommand is made to fail too, or it could copy the link on the first tap.
  await page.evaluate(() => {
    const { writeText } = navigator.clipboard
    navigator.clipboard.writeText = async () => {
      navigator.clipboard.writeText = writeText
      throw new DOMException('', 'NotAllowedError')
    }
    document.execCommand = () => false
  })
  await tap(page, '微信')
  // The link carries the id of the one sharing now, 10001, in place of 10003 from the opened
  // address.
  await says(page, /news\?id=t1001.*url_share_user_id=10001/)
  await tap(page, '再次复制')
  await says(page, '链接已复制，请到微信中粘贴发送')
  expect(await page.evaluate(() => navigator.clipboard.readText())).toContain('news?id=t1001&share=1')
})

test.each([375, 188])(
  'at the end of a shared article of %i px the way back to the top stands below its last button',
  async (width) => {
    const page = await open(ARTICLE, {}, { viewport: { width, height: 2 * width } })
    const last = shownPage(page)
      .locator('.recommend')
      .getByRole('button', { name: /打开VelmoraAPP/ })
    await last.scrollIntoViewIfNeeded()
    const wayUp = page.getByRole('button', { name: '顶部' })
    // Scrolls to the end at each attempt, because content that loads late can lengthen the page.
    // Then the last button's lower edge is compared with the upper edge of the way up: 700 + 40
    // against 745 would pass, against 730 it would not.
    const isFree = async () => {
      await last.evaluate((button) => button.closest('.page-scroll')!.scrollTo(0, Number.MAX_SAFE_INTEGER))
      const [{ y, height }, { y: top }] = [(await last.boundingBox())!, (await wayUp.boundingBox())!]
      return y + height <= top
    }
    await expect.poll(isFree).toBe(true)
  },
)

test("a channel's link shows its figures, and a failed refresh keeps them", async () => {
  const page = await open('/pages/guest/cdkey-statistics?type=1&sign=demo-1')
  const figures = (of: Page) => of.getByRole('cell').allInnerTexts()
  await expect.poll(() => figures(page)).toEqual(['128', '37'])
  await cutNetwork()
  await tap(page, '刷新')
  await says(page, '网络请求失败')
  expect(await figures(page)).toEqual(['128', '37'])
  await demo('reset')

  // Zeros are real figures of a channel without use. The same sign with the wrong type finds no
  // data and must leave the cells empty.
  const unused = await open('/pages/guest/cdkey-statistics?type=2&sign=demo-2')
  await expect.poll(() => figures(unused)).toEqual(['0', '0'])
  const guessed = await open('/pages/guest/cdkey-statistics?type=1&sign=demo-2')
  await says(guessed, '没有查到数据')
  expect(await figures(guessed)).toEqual(['', ''])
})
