/*
 * Follows one bounty of 8.80 through two browser pages, the asker's and the invited parent's. The
 * question is paid for and published, the parent is invited and answers, and the asker then awards
 * the money. Balances are read before and after each stage, so the order of the steps carries the
 * proof.
 */
import { test } from 'vitest'
import { field, says, shownPage, tap } from '../support/actions.ts'
import { serveApp } from '../support/browser.ts'
import { goToTab, listsFirst, showsFigures } from './steps.ts'

const { open, signedIn } = await serveApp()

const QUESTION = '一年级跳绳总是绊脚怎么办？'
const ANSWER = '先把绳子剪到胸口那么高'

test('a question with a paid bounty is answered by an invited parent, who gets the reward', async () => {
  // Opened first, to fix the figures from which the parent starts.
  const invited = await open('/', await signedIn('13800000007'))
  await goToTab(invited, '我的')
  await showsFigures(invited, /^1,724\.50 余额/, '2回答', '1 通知')

  const asker = await open('/', await signedIn())
  await tap(asker, '发提问')
  await field(asker, /标题/).fill(QUESTION)
  await shownPage(asker).getByRole('textbox', { name: '正文' }).fill('练了一个月了，还是连不上三个。')
  await tap(asker, '悬赏提问')
  await field(asker, '0.00').fill('8.8')
  await tap(asker, '支付 ￥8.80')
  await tap(asker, '立即支付')
  // Only a paid bounty may be attached, so the payment is confirmed before the question goes on.
  await tap(asker, '已支付')
  await says(asker, '悬赏8.80元')
  await tap(shownPage(asker), '提问')
  await tap(asker, /所属圈子/)
  await field(asker, '搜索圈子名').fill('幼升小')
  await tap(shownPage(asker), '幼升小互助')
  await tap(shownPage(asker), '发表')

  await asker.waitForURL(/pages\/index\/index/)
  await goToTab(asker, '我的')
  await tap(asker, /林小满妈妈/)
  await tap(asker, '问答')
  await says(asker, '3个提问')
  await shownPage(asker).getByRole('heading', { name: QUESTION }).tap()
  await says(asker, '[悬赏￥8.80]')
  await tap(asker, '邀请回答')
  await tap(shownPage(asker), /^关注$/)
  await says(asker, '您已关注的用户')
  // The row is narrowed by name first, so that the right person's button is tapped.
  await tap(shownPage(asker).getByRole('listitem').filter({ hasText: '五个孩子的周爸爸' }), '邀请')
  await says(asker, '已邀请')
  await goToTab(asker, '我的')
  // Paying for the bounty has left the balance as it was.
  await showsFigures(asker, /^1,286\.50 余额/)

  // Leaves the tab and enters it again before looking for the new notice.
  await goToTab(invited, '首页')
  await goToTab(invited, '我的')
  await shownPage(invited).getByRole('button', { name: '通知', exact: true }).locator('.dot').waitFor()
  await tap(invited, '通知')
  await tap(invited, /邀请您回答问题/)
  await tap(invited, /跳绳总是绊脚/)
  await says(invited, '[悬赏￥8.80]')
  await tap(invited, '写回答')
  await shownPage(invited).getByRole('textbox', { name: '正文' }).fill(ANSWER)
  await tap(shownPage(invited), '发布')
  await says(invited, '查看回答')
  await goToTab(invited, '我的')
  // Answering alone earns nothing: the answers rise from 2 to 3, the balance stays.
  await showsFigures(invited, /^1,724\.50 余额/, '3回答', '1 通知')

  await tap(asker, /通知$/)
  await tap(asker, /五个孩子的周爸爸回答了你的提问/)
  await tap(asker, ANSWER)
  const answer = shownPage(asker).getByRole('region', { name: '回答' }).getByRole('article')
  await tap(answer, '分配赏金')
  await asker.getByPlaceholder('请输入金额').fill('8.8')
  await tap(asker, '确定')
  await answer.getByAltText('已获赏金').waitFor()
  await goToTab(asker, '我的')
  await tap(asker, '1,286.50 余额')
  await tap(asker, /余额明细/)
  // The +8.80 paid in and the 8.80 put up cancel out, hence the unchanged 1,286.50.
  await listsFirst(asker, /提问悬赏.*8\.80/s, /\+8\.80/)

  await goToTab(invited, '首页')
  await goToTab(invited, '我的')
  // 1,724.50 + 8.80 = 1,733.30.
  await tap(invited, '1,733.30 余额')
  await tap(invited, /余额明细/)
  await listsFirst(invited, /回答获得赏金.*\+8\.80/s)
}, 120_000)
