/*
 * Checks twelve promotion routes under one account: goods to promote, applications for cash,
 * income details and published work.
 */
import { checkPages } from '../support/checkPages.ts'

const as = '13800000003'

// Ten of the twelve are promotion's own keys or repeat promotion-goods.test.ts and
// promotion-income.test.ts; the two publish rows repeat distributor-sales.test.ts. A text changed
// here must be changed there too.
await checkPages({
  '/mall-sub-pack/extend-goods/extend-goods': { as, shows: '分销收益：' },
  '/mall-sub-pack/extend-goods/extend-goods-2nd': { as, query: 'id=1001&isShow=1', shows: '借了照度计' },
  '/mall-sub-pack/extend-goods/online-app-detail': {
    as,
    query: 'id=a1&title=思维小火车',
    shows: '思维小火车 系统课',
  },
  '/mine/distributor/goods-material': { as, query: 'goodsId=2031', shows: '完课奖励' },
  '/mine/distributor/apply-cash/apply-cash': { as, shows: '最少3张，最多5张' },
  '/mine/distributor/apply-cash/create-select': { query: 'maxContent=5', as, shows: '护眼台灯用了半年' },
  '/mine/distributor/apply-cash/apply-record': { as, shows: '已拒绝' },
  '/mine/distributor/apply-cash/apply-record-detail': {
    query: 'applyId=2',
    as,
    shows: '图片凭证不清晰',
  },
  '/mine/distributor/cash/cash-detail': { as, shows: '萌萌妈妈' },
  '/mine/distributor/gold/gold-detail': { as, shows: '萌萌妈妈' },
  '/mine/distributor/publish/publish': { as, shows: '国标护眼台灯' },
  '/mine/distributor/publish/publish-detail': { query: 'id=p1&itemId=1001&pageId=&pageType=0', as, shows: '浏览' },
})
