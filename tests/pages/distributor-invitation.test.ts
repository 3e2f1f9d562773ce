/*
 * Checks four invitation routes from both sides: two as a visitor who follows the link of user
 * 10003, two as the distributor.
 */
import { checkPages } from '../support/checkPages.ts'

const DISTRIBUTOR = '13800000003'

await checkPages({
  '/mine/distributor/apply/apply': { query: 'userId=10003&share=1', as: 'visitor', shows: '立即申请' },
  '/mine/temporary/exclusive': { query: 'userId=10003&share=1', as: 'visitor', shows: '立即申请' },
  '/mine/temporary/activity': { as: DISTRIBUTOR, shows: '立刻生成您的专属邀请' },
  '/mine/distributor/invite/invite-detail': { query: 'uid=30001', as: DISTRIBUTOR, shows: '果果妈爱读书' },
})
