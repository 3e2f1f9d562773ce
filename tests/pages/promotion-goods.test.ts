/*
 * Checks four routes for promoted goods and courses under one account. These rows also stand in
 * promotion.test.ts.
 */
import { checkPages } from '../support/checkPages.ts'

const as = '13800000003'

await checkPages({
  '/mall-sub-pack/extend-goods/extend-goods': { as, shows: '分销收益：' },
  '/mall-sub-pack/extend-goods/extend-goods-2nd': { as, query: 'id=1001&isShow=1', shows: '借了照度计' },
  '/mall-sub-pack/extend-goods/online-app-detail': { as, query: 'id=a1&title=思维小火车', shows: '思维小火车 系统课' },
  '/mine/distributor/goods-material': { as, query: 'goodsId=2031', shows: '完课奖励' },
})
