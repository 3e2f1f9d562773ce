import { checkPages } from '../support/checkPages.ts'

const DISTRIBUTOR = '13800000003'

await checkPages({
  '/mine/distributor/distributor': { as: '13800000011', shows: '近30天现金收益' },
  '/mine/distributor/distributor-common': { as: '13800000012', shows: '您还差10经验' },
  '/mine/distributor/distributor-rules': { shows: '服务奖金' },
  '/mine/distributor/client/client-rules': { shows: '谁会成为我的客户' },
  '/mine/distributor/level/distributor-level': { as: '13800000003', shows: '640/1000' },
  '/mine/distributor/level/level-up-agreement': { query: 'level=2', as: 'visitor', shows: '以“明星妈妈”的身份' },
  '/mine/distributor/apply/apply': { query: 'userId=10003&share=1', as: 'visitor', shows: '立即申请' },
  '/mine/temporary/exclusive': { query: 'userId=10003&share=1', as: 'visitor', shows: '立即申请' },
  '/mine/temporary/activity': { as: DISTRIBUTOR, shows: '立刻生成您的专属邀请' },
  '/mine/distributor/invite/invite': { as: DISTRIBUTOR, shows: '果果妈爱读书' },
  '/mine/distributor/invite/invite-detail': { query: 'uid=30001', as: DISTRIBUTOR, shows: '果果妈爱读书' },
})
