/*
 * Plays paying for a question's bounty, and coming back from an outside payment, in a real
 * browser. offerBounty sets the balance, fills in a question and hands its page to the test, which
 * settles the bounty and passes the page on to publish. publish returns the data of the request
 * that was sent, so a test can check what the server was asked as well as the balance that is
 * left. The return pages are opened by address, as if the payment had sent the browser there. One
 * served app is shared by the tests.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { field, says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'

const { origin, open, signedIn, demo } = await serveApp()

/** The first parent's unpaid order */
const ORDER = '8600152007'
const ITS_DETAIL = new RegExp(`order-detail\\?orderId=${ORDER}$`)

/** Writes a question and types its bounty, with so many fen in the balance. */
async function offerBounty(yuan: string, balance: number) {
  await demo(`purse?phone=13800000001&balance=${balance}`)
  // The purse is filled before the app opens, so the page already loads this balance.
  const page = await open('/', await signedIn())
  await page.goto(`${origin}/#/community/post/post?editorType=1&circleFromApp=c101,学习-作业不拖拉,`)
  await field(page, /问题|标题/).fill('一年级写作业总是走神怎么办？')
  await shownPage(page).getByRole('textbox', { name: '正文' }).fill('每天都要写到九点，试过计时也没有用。')
  await tap(page, /悬赏提问/)
  await field(page, '0.00').fill(yuan)
  await page.getByRole('checkbox').tap()
  await tap(page, '确认')
  return page
}

/** Answers the question as it was sent, once the balance is seen to be what is `left`. */
async function publish(page: Page, left: string) {
  await tap(shownPage(page), '提问')
  await says(page, '所属圈子')
  // The wait begins together with the tap, as a request sent before anyone listens would be
  // missed.
  const [request] = await Promise.all([page.waitForRequest('**/api/cmd_ask'), tap(shownPage(page), '发表')])
  // Leaving the editor shows that the question went through, and the balance is not looked up
  // before that.
  await page.waitForURL((url) => !url.hash.includes('/community/post/'))
  await page.goto(`${origin}/#/mall-sub-pack/reward-amount/reward-amount`)
  await says(page, `可用${left}元`)
  return request.postDataJSON().data
}

test('a question is published with a bounty from the balance', async () => {
  const page = await offerBounty('4', 2000)
  await tap(page, '剩余支付 ￥0.00')
  await says(page, '悬赏金额不能低于5元')
  // The 5.57 yuan must arrive as the whole number 557 in fen, which leaves 2000 - 557 = 1443,
  // shown as 14.43.
  await field(page, '0.00').fill('5.57')
  await tap(page, '剩余支付 ￥0.00')
  await says(page, '悬赏5.57元')
  await tap(page, '悬赏5.57元')
  // A bounty that was withdrawn, and a form that was left with the back button, must not be
  // charged as well: the balance at the end lacks 5.57 once.
  await tap(page, '不再悬赏')
  await tap(page, /悬赏提问/)
  await page.goBack()
  await tap(page, /悬赏提问/)
  await field(page, '0.00').fill('5.57')
  await page.getByRole('checkbox').tap()
  await tap(page, '确认')
  await tap(page, '剩余支付 ￥0.00')
  await says(page, '悬赏5.57元')
  expect(await publish(page, '14.43')).toMatchObject({ is_reward: 1, reward: 557 })
})

test('what the balance lacks of a bounty is paid, at the second try', async () => {
  const page = await offerBounty('10', 650)
  // The bounty takes 1000 fen and the balance holds 650, so 350 are left to pay.
  await tap(page, '剩余支付 ￥3.50')
  await page.getByText('支付宝支付').tap()
  await tap(page, '关闭')
  await tap(page, '剩余支付 ￥3.50')
  // Closing the payment dialog drops the choice of 支付宝支付, and it opens with 微信支付 again.
  expect(await page.getByRole('radio', { name: '微信支付' }).isChecked()).toBe(true)
  await tap(page, '立即支付')
  await tap(page, '未安装客户端')
  await says(page, '微信未安装，请安装最新版本')

  await page.getByText('支付宝支付').tap()
  await tap(page, '立即支付')
  await tap(page, '已支付')
  await says(page, '悬赏10.00元')
  // The reward is the whole bounty, not the 350 fen that were paid on top of the balance.
  expect(await publish(page, '0.00')).toMatchObject({ is_reward: 1, reward: 1000 })
})

test("the web edition's return pages lead on to the orders", async () => {
  const page = await open(`/#/mall-sub-pack/h5-pay-return-page?weixin=1&orderIds=${ORDER}`, await signedIn())
  const returnTo = (address: string) => page.goto(`${origin}/#/mall-sub-pack/${address}`)
  await tap(page, '已完成支付')
  await tap(page, '查看订单')
  await page.waitForURL(ITS_DETAIL)

  // Two ids joined by a hyphen lead to the list, where a single id leads to that order's detail.
  await returnTo('h5-pay-return-page?weixin=1&orderIds=1-2')
  await tap(page, '支付遇到问题，请重新支付')
  await page.waitForURL(/order\/order\?id=1$/)

  await returnTo(`h5-pay-return-page?success=0&orderIds=["${ORDER}"]`)
  await page.waitForURL(ITS_DETAIL)

  await returnTo('h5-weixin-pay-success?orderIds=[1,2]')
  await tap(page, '返回首页')
  await page.waitForURL(/pages\/index\/index$/)
})

const CODE_RETURN = `/#/mall-sub-pack/h5-weixin-code-return?orderId=${ORDER}&code=c&state=`

test('a reload while WeChat is asked to pay leads to the order, which may be paid by then', async () => {
  const page = await open(`${CODE_RETURN}kept`, { ...(await signedIn()), wxH5PayInfo: { state: 'kept' } })
  await page.getByText('已支付').waitFor()
  await page.reload()
  await page.waitForURL(ITS_DETAIL)
})

test("WeChat's code starts a payment only with the state that this browser kept", async () => {
  const page = await open(`${CODE_RETURN}guessed`, { ...(await signedIn()), wxH5PayInfo: { state: 'kept' } })
  await says(page, '未能发起支付')

  await page.goto(`${origin}${CODE_RETURN}kept`)
  // The report is checked too, since the order's page alone would not prove that the payment was
  // recorded.
  const [report] = await Promise.all([page.waitForResponse('**/demo/paid'), tap(page, '已支付')])
  expect(report.ok()).toBe(true)
  await page.waitForURL(ITS_DETAIL)
})
