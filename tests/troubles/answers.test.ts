/*
 * Covers three ways to respond to a question: giving a bounty to an answer, writing an answer, and
 * replying to one. Each scenario's steps stop short of the button that sends, which is left to its
 * taps. The bounty and the reply are looked for on the page where they began, the new answer on
 * the profile page.
 */
import type { Page } from 'playwright-core'
import { press, says, tap } from '../support/actions.ts'
import { checkTroubles } from '../support/checkTroubles.ts'

const QUESTION = '/#/community/faqs/question-detail/question-detail?questionId=q1102'

/**
 * Answered under the account named in "as", unlike the bounty, which names no account.
 */
const OTHERS_QUESTION = '/#/community/faqs/question-detail/question-detail?questionId=q1009'
const ANSWER = '/#/community/faqs/answer-detail/answer-detail?answerId=s1601'

/**
 * Finds the answer by a piece of its text, so that 分配赏金 is tapped and the badge 已获赏金 is awaited on
 * the same article.
 */
const answer = (page: Page) => page.getByRole('article').filter({ hasText: '漏过两次' })

await checkTroubles({
  'giving a bounty': {
    at: QUESTION,
    async steps({ page, type }) {
      await tap(answer(page), '分配赏金')
      await type('分配金额', '5')
    },
    taps: ['确定'],
    sends: 'setAnswerReward',
    succeeds: '打赏成功',
    refusal: ['ERR_REWARD_NOT_ENOUGH', '打赏失败'],
    warning: ['打赏可能已成功', '刷新'],
    truth: [QUESTION, (page) => answer(page).getByAltText('已获赏金').waitFor()],
  },
  'answering a question': {
    as: '13700000021',
    at: OTHERS_QUESTION,
    async steps({ page, type }) {
      await press(page, '写回答')
      await type('正文', '我们晚上读绘本')
    },
    taps: ['发布'],
    sends: 'answerQuestion',
    succeeds: '回答发布成功',
    refusal: ['ERR_WEIXIN_CONTENT_SECURITY', '不合适的文字'],
    warning: ['内容可能已发布', '查看主页'],
    isOnce: true,
    truth: [
      '/#/mine/person',
      async (page) => {
        // The answer is looked up through 问答 and then 回答, and recognised by the words of the
        // question it belongs to.
        await press(page, '问答')
        await press(page, '回答')
        await says(page, /要不要提前学拼音/)
      },
    ],
  },
  'replying to an answer': {
    at: ANSWER,
    async steps({ page, type }) {
      await press(page, '写下您的回复…')
      await type('回复 陈老师讲绘本', '受教了')
    },
    taps: ['发送'],
    sends: 'answerReply',
    succeeds: '回复成功',
    refusal: ['ERR_WEIXIN_CONTENT_SECURITY', '不合适的文字'],
    warning: ['回复可能已发布', '刷新'],
    truth: [ANSWER, '受教了'],
  },
})
