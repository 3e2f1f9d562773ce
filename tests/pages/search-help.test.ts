/*
 * Checks four help routes; feedbackDetail is opened without a query and carries a `leadsTo` to the
 * help page.
 */
import { checkPages } from '../support/checkPages.ts'

await checkPages({
  '/mine/help-feedback/help-feedback': { shows: '余额怎样提现' },
  '/mine/help-feedback/feedbackDetail': { shows: '余额怎样提现', leadsTo: '/mine/help-feedback/help-feedback' },
  '/mine/help-feedback/question_feedback': { shows: '0/300' },
  '/mine/help-feedback/my_feedback': { shows: '已经请仓库给书加护角' },
})
