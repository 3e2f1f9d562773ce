import type { Page } from 'playwright-core'
import { tap } from '../support/actions.ts'
import { checkTroubles } from '../support/checkTroubles.ts'

const QUESTION = '/#/community/faqs/question-detail/question-detail?questionId=q1102'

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
    truth: [QUESTION, (page) => answer(page).getByAltText('已获赏金')],
  },
})
