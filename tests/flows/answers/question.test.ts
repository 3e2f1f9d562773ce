/*
 * Follows a question from several sides: parents who answer, the asker who shares out a reward,
 * invites or deletes, and visitors who have not signed in. The steps run in the browser, while
 * sendCommand prepares a question directly on the server and reads balances there. Money is typed
 * in yuan on the page but counted in hundredths by the server. Answers are found by a piece of
 * their text, within the answers region of the page in front.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { command } from '../../../src/core/server/command.ts'
import type { CommandName, DataOf } from '../../../src/core/server/contract.ts'
import { says, shownPage, tap } from '../../support/actions.ts'
import { serveApp } from '../../support/browser.ts'
import { logIn, sendCommand } from '../../support/phone.ts'

const { origin, open, signedIn } = await serveApp()

const QUESTION = '/#/community/faqs/question-detail/question-detail?questionId='
const NOTICES = '/#/mine/news-notify/news-notify'

/**
 * Builds the content as a JSON string of equal paragraphs; the count decides whether the page
 * treats the question as long.
 */
const paragraphs = (count: number) => JSON.stringify(Array(count).fill({ type: 't_0', content: '练了一个月了。' }))

/**
 * The reward is as large as the purse that the asker is given before she asks, so the question can
 * just be paid.
 */
const REWARDED_QUESTION: DataOf<'ask'> = {
  title: '一年级跳绳总是绊脚怎么办？',
  contentHtml: paragraphs(1),
  thumbnails: [],
  anonymity: 0,
  category: -1,
  circle: '',
  tag_area: [],
  tag_content: [],
  lower_age: 0,
  upper_age: 0,
  is_reward: 1,
  reward: 500,
}

/**
 * Staying inside the region keeps articles elsewhere on the page out of the counts.
 */
const answers = (page: Page) => shownPage(page).getByRole('region', { name: '回答' }).getByRole('article')
const answer = (page: Page, text: string) => answers(page).filter({ hasText: text })

test('a parent reads all answers, follows the question and answers it', async () => {
  const page = await open(`${QUESTION}q1009`, await signedIn('13700000020'))
  await answer(page, '教了十二年').getByText('展开全部').waitFor()
  expect(await answer(page, '花了六千').getByRole('button', { name: 'Velm用户' }).isDisabled()).toBe(true)
  await tap(answer(page, '花了六千'), '131')
  await answer(page, '花了六千').getByRole('button', { name: '132', pressed: true }).waitFor()
  // Each round scrolls to the last answer so that the next portion loads, until all 31 are there.
  await expect
    .poll(async () => {
      await answers(page).last().scrollIntoViewIfNeeded()
      return answers(page).count()
    })
    .toBe(31)
  await tap(page, '关注问题')
  await says(page, '已关注')
  await tap(page, '最新')
  await answers(page).first().getByText('试听课退了').waitFor()
  await tap(page, '默认')

  await tap(page, '写回答')
  // The tags must come back as the characters that were typed, not as italics.
  await shownPage(page).getByRole('textbox', { name: '正文' }).fill('先等等看，<i>不急</i>')
  await tap(shownPage(page), '发布')
  await answers(page).first().getByText('先等等看，<i>不急</i>').waitFor()
  await says(page, '查看回答')
  // One page left means that the writing page was closed and not left lying over the question.
  expect(await page.locator('.page').count()).toBe(1)
})

test('an answer that was begun on the page of another one leads back to the open question, and is in sight there', async () => {
  const page = await open(`${QUESTION}q1009`, await signedIn('13700000021'))
  await answer(page, '乔乔零基础').tap()
  await page.waitForURL(/answer-detail/)
  await tap(page, '写回答')
  await shownPage(page).getByRole('textbox', { name: '正文' }).fill('我们晚上读绘本')
  await tap(shownPage(page), '发布')
  await answers(page).first().getByText('我们晚上读绘本').waitFor()
  // The box is measured from the top of the viewport, so an answer that has scrolled out above
  // would give a negative number.
  const top = async () => (await answers(page).first().boundingBox())!.y
  await expect.poll(top, { message: 'the new answer is out of sight' }).toBeGreaterThan(90)
  expect(await page.locator('.page').count()).toBe(1)
})

test('the asker gives the rest of the reward, invites others, and then cannot delete the question', async () => {
  const page = await open(`${QUESTION}q1102`, await signedIn())
  await tap(page, '关注问题')
  await says(page, '您不能关注自己的问题')

  await tap(answer(page, '漏过两次'), '分配赏金')
  await says(page, '剩余悬赏金额 ￥12.34')
  // One hundredth more than the 12.34 that is left blocks the button; the exact rest is accepted
  // below.
  await page.getByPlaceholder('请输入金额').fill('12.35')
  expect(await page.getByRole('button', { name: '确定' }).isDisabled()).toBe(true)
  await page.getByPlaceholder('请输入金额').fill('12.34')
  await tap(page, '确定')
  await answer(page, '漏过两次').getByAltText('已获赏金').waitFor()
  await expect.poll(() => page.getByAltText('分配赏金').count()).toBe(0)

  await tap(page, '邀请回答')
  await tap(shownPage(page).getByRole('listitem').first(), '邀请')
  await says(page, '已邀请')
  await tap(shownPage(page), '关注')
  await says(page, '陈老师讲绘本')
  await tap(page, '一键邀请')
  // The exact name leaves out 一键邀请 and 已邀请, which contain the same word, so zero means that nobody
  // is left to invite.
  await expect.poll(() => page.getByRole('button', { name: '邀请', exact: true }).count()).toBe(0)
  await page.goBack()

  await tap(page, '更多')
  await tap(page, '删除')
  // Accepts 确定 as well as 确认, and the anchors shut out longer labels.
  await tap(page, /^确[定认]$/)
  await says(page, '已经有人受邀回答，暂时不能删除')
})

test('an invited parent finds the question among the notices, answers it and is rewarded', async () => {
  const [ASKER, INVITED] = ['13800000001', '13800000008']
  const { uid, token } = await logIn(origin, INVITED)
  const balance = async () => (await sendCommand(origin, 'myInfo', { author_id: '' }, token)).balance ?? 0
  // Read before anything is given, so that the last check compares the increase and does not
  // depend on what the purse held.
  const before = await balance()
  // The purse has to be filled before the question is sent, since the reward is paid from it.
  await fetch(`${origin}/demo/purse?phone=${ASKER}&balance=500`)
  const asking = (await logIn(origin, ASKER)).token
  const { ask_id } = await sendCommand(origin, 'ask', REWARDED_QUESTION, asking)
  await sendCommand(origin, 'answerInvite', { ask_id, uid_list: [uid] }, asking)

  const invited = await open(NOTICES, await signedIn(INVITED))
  await tap(invited, /邀请您回答问题/)
  await tap(invited, /跳绳总是绊脚/)
  await tap(invited, '写回答')
  await shownPage(invited).getByRole('textbox', { name: '正文' }).fill('先把绳子剪到胸口那么高')
  await tap(shownPage(invited), '发布')
  await says(invited, '查看回答')
  await tap(shownPage(invited), '返回')
  await invited.waitForURL(/news_box/)

  const asker = await open(NOTICES, await signedIn(ASKER))
  await tap(asker, /周末遛娃的老周回答了你的提问/)
  await tap(asker, '先把绳子剪到胸口那么高')
  await tap(answer(asker, '先把绳子'), '分配赏金')
  await asker.getByPlaceholder('请输入金额').fill('0.29')
  await tap(asker, '确定')
  await answer(asker, '先把绳子').getByAltText('已获赏金').waitFor()
  // 0.29 yuan must arrive as 29. In floating point 0.29 * 100 is 28.999999999999996, so an amount
  // that is cut off instead of rounded would show up here as 28.
  expect(await balance()).toBe(before + 29)
})

test('a deleted question closes every page of it, and does not open again', async () => {
  const page = await open('/', await signedIn())
  // Opens the same question twice under different addresses, so that two pages of it lie in the
  // history when it is deleted.
  for (const address of ['q1107', 'q1107&index=2']) {
    await page.goto(origin + QUESTION + address)
    await answer(page, '让孩子自己挑').waitFor()
  }
  await tap(shownPage(page), '更多')
  await tap(page, '删除')
  await tap(page, /^确[定认]$/)
  // The address must leave the question altogether; closing just the page in front would uncover
  // the other one.
  await page.waitForURL((url) => !url.hash.includes('question'))

  await page.goto(`${origin}${QUESTION}q1107`)
  await says(page, '问题已经被删除')
  await page.waitForURL((url) => !url.hash.includes('question'))
})

test('a visitor reads the answers without orders or a way to write', async () => {
  const page = await open(`${QUESTION}q1009&share=1`)
  await says(page, '共31回答')
  await says(page, '为您推荐')
  expect(await page.getByRole('button', { name: /写回答|最新/ }).count()).toBe(0)
})

test('a visitor is led to the app for the rest of a long question, and for answers beyond the portion', async () => {
  const page = await open('/?device=web')
  // Lets the real server answer and then overwrites some fields of the body, so the rest of the
  // reply stays genuine.
  const answerWith = (name: CommandName, changed: object) =>
    page.route(`**/api/${command(name)}`, async (route) => {
      const reply = await (await route.fetch()).json()
      await route.fulfill({ json: { ...reply, body: { ...reply.body, ...changed } } })
    })
  // Both routes must stand before the question is opened, or its first requests would pass
  // unchanged.
  await answerWith('viewAsk', { contentHtml: paragraphs(30) })
  await answerWith('cmdH5AskAnswerList', { total_num: 201 })

  // slice(1) drops the slash before the hash, which gives /?device=web#/community and so on: the
  // device belongs to the query, the question to the hash.
  await page.goto(`${origin}/?device=web${QUESTION.slice(1)}q1009&share=1`)
  // The 201 comes from the changed total_num, not from the number of answers that were delivered.
  await says(page, '打开VelmoraAPP，查看全部201个回答')
  await says(page, '打开VelmoraAPP阅读全文')
  await tap(page, '展开全部')
  await page.getByText('打开VelmoraAPP阅读全文').waitFor({ state: 'detached' })
})
