/*
 * Plays a distributor's claim through a served app in a browser, from its draft to its refusal.
 * The app is served once for both tests, while the long test is one chain: the draft it saves is
 * the one it reopens and sends, and the sent claim is what it looks up in the records and later
 * reads the refusal of. Its steps can therefore not be reordered or run apart. Calls to demo
 * change the state behind the page, which has to find out by itself.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { open, demo, signedIn } = await serveApp()

const pictureCount = (page: Page) => shownPage(page).getByRole('button', { name: '删除图片' }).count()

/**
 * An own property on document hides the browser's value. It must be configurable, or the second
 * call, with another value, would throw. The event is sent by hand because the page's real
 * visibility does not change.
 */
const setHidden = (page: Page, isHidden: boolean) =>
  page.evaluate((value) => {
    Object.defineProperty(document, 'hidden', { value, configurable: true })
    document.dispatchEvent(new Event('visibilitychange'))
  }, isHidden)

async function addPictures(page: Page, count: number) {
  const picture = { name: 'proof.png', mimeType: 'image/png', buffer: await page.screenshot() }
  // The wait for the chooser starts before the tap, so that a chooser which opens at once is not
  // missed.
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), tap(page, '添加图片')])
  await chooser.setFiles(Array(count).fill(picture))
  await expect.poll(() => pictureCount(page), { timeout: 15_000 }).toBe(count)
}

test('a claim: proofs, a draft, the sending, the records, and a refusal that is told once', async () => {
  const page = await open('/#/mine/distributor/distributor', await signedIn('13800000003'))
  await tap(page, '我知道了')
  await tap(page, '申请结算')
  await tap(page, '提交')
  await says(page, '至少要上传3张图片凭证哦')

  await addPictures(page, 3)
  await tap(page, '选择')
  await shownPage(page).getByRole('checkbox', { name: '错题本到底要不要抄题' }).tap()
  await says(page, '已选择1篇，最多可选择5篇')
  await tap(page, '提交')
  await page.waitForURL(/apply-cash$/)
  await tap(shownPage(page), '返回')
  await tap(page, '保存')

  await tap(page, '申请结算')
  await says(page, '错题本到底要不要抄题')
  await tap(page, '提交')
  await says(page, '您将提交3张图片凭证和1篇内容凭证')
  await tap(page, '确定')
  await says(page, '申请成功，请等待审核')
  // The form closes even if the app was in the background when its time was up.
  await setHidden(page, true)
  await page.getByText('申请成功，请等待审核').waitFor({ state: 'hidden' })
  await setHidden(page, false)

  await tap(page, '申请结算')
  await says(page, '最少3张')
  // The count is read once, without waiting. The hint awaited above shows that the new form is
  // there, so 0 means that nothing of the sent claim was left in it.
  expect(await pictureCount(page)).toBe(0)
  await tap(page, '申请记录')
  await tap(page, /审核中/)
  await says(page, '正在审核中')
  await says(page, '错题本到底要不要抄题')

  const income = await open('/#/mine/distributor/cash/cash-detail', await signedIn('13800000003'))
  await shownPage(income).getByRole('group').getByText('待审核').tap()
  await says(income, '已申请提取，等待审核')
  expect(await income.getByText('本月').count()).toBe(0)

  await demo('claim?id=3&to=refused')
  // Three entries lie above the distributor's page: the form, the records and the single claim.
  await page.evaluate(() => history.go(-3))
  await says(page, /收益审核未通过，原因：图片凭证不清晰/)
  await tap(page, '我知道了')
  await tap(page, '规则说明')
  await says(page, '直属分销员每获得一笔佣金')
  // The notice was confirmed above, so the data fetched on the way back must no longer list it.
  const [centre] = await Promise.all([page.waitForResponse(/cmd_market_center$/), page.goBack()])
  expect((await centre.json()).body.notice_list).toEqual([])
})

test('a parent who is no distributor is led home from the records', async () => {
  const page = await open('/#/mine/distributor/apply-cash/apply-record', await signedIn())
  await page.waitForURL(/pages\/index\/index/)
})
