/*
 * Checks fifteen distributor routes under several accounts, since pages such as the level and the
 * income depend on who is looking.
 */
import { checkPages } from '../support/checkPages.ts'

/**
 * Rows with the shorthand `as` use this account; the others name their own or none.
 */
const as = '13800000003'

// The rows for applying, inviting details, clients and orders also stand in
// distributor-invitation.test.ts and distributor-sales.test.ts, so a changed text has to be
// changed in both places.
await checkPages({
  '/mine/distributor/distributor': { as: '13800000011', shows: '近30天现金收益' },
  '/mine/distributor/distributor-common': { as: '13800000012', shows: '您还差10经验' },
  '/mine/distributor/distributor-rules': { shows: '服务奖金' },
  '/mine/distributor/client/client-rules': { shows: '谁会成为我的客户' },
  '/mine/distributor/level/distributor-level': { as, shows: '640/1000' },
  '/mine/distributor/level/level-up-agreement': { query: 'level=2', as: 'visitor', shows: '以“明星妈妈”的身份' },
  '/mine/distributor/apply/apply': { query: 'userId=10003&share=1', as: 'visitor', shows: '立即申请' },
  '/mine/temporary/exclusive': { query: 'userId=10003&share=1', as: 'visitor', shows: '立即申请' },
  '/mine/temporary/activity': { as, shows: '立刻生成您的专属邀请' },
  '/mine/distributor/invite/invite': { as, shows: '果果妈爱读书' },
  '/mine/distributor/invite/invite-detail': { query: 'uid=30001', as, shows: '果果妈爱读书' },
  '/mine/distributor/client/client': { as, shows: '共23位客户' },
  '/mine/distributor/client/client-details': { query: 'uid=10001', as, shows: '贡献销售佣金' },
  '/mine/distributor/order/order': { as, shows: '共25笔订单' },
  '/mine/distributor/orderdetails': { query: 'orderId=8600152002', as, shows: '林小满妈妈' },
})
