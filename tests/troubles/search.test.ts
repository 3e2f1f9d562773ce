/*
 * Sends feedback from its form and looks for the same words in the list of the user's own
 * feedback.
 */
import { checkTroubles } from '../support/checkTroubles.ts'

await checkTroubles({
  'sending feedback': {
    at: '/#/mine/help-feedback/question_feedback',
    steps: ({ type }) => type('请描述具体问题', '搜索不到孩子的学校'),
    taps: ['提交'],
    sends: 'postFeedback',
    succeeds: '反馈成功',
    refusal: ['ERR_WEIXIN_CONTENT_SECURITY', '不合适的文字'],
    warning: ['反馈可能已提交', '查看反馈'],
    truth: ['/#/mine/help-feedback/my_feedback', '搜索不到孩子的学校'],
  },
})
