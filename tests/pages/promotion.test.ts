import { checkPages } from '../support/checkPages.ts'

await checkPages({
  '/mall-sub-pack/extend-goods/extend-goods': { as: '13800000003', shows: '分销收益：' },
  '/mall-sub-pack/extend-goods/extend-goods-2nd': { as: '13800000003', query: 'id=1001&isShow=1', shows: '借了照度计' },
  '/mall-sub-pack/extend-goods/online-app-detail': {
    as: '13800000003',
    query: 'id=a1&title=思维小火车',
    shows: '思维小火车 系统课',
  },
  '/mine/distributor/goods-material': { as: '13800000003', query: 'goodsId=2031', shows: '完课奖励' },
  '/mine/distributor/apply-cash/apply-cash': { as: '13800000003', shows: '最少3张，最多5张' },
  '/mine/distributor/apply-cash/create-select': { query: 'maxContent=5', as: '13800000003', shows: '护眼台灯用了半年' },
  '/mine/distributor/apply-cash/apply-record': { as: '13800000003', shows: '已拒绝' },
  '/mine/distributor/apply-cash/apply-record-detail': {
    query: 'applyId=2',
    as: '13800000003',
    shows: '图片凭证不清晰',
  },
})
