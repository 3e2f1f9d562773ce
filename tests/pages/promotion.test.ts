import { checkPages } from '../support/checkPages.ts'

await checkPages({
  '/mine/distributor/apply-cash/apply-cash': { as: '13800000003', shows: '最少3张，最多5张' },
  '/mine/distributor/apply-cash/create-select': { query: 'maxContent=5', as: '13800000003', shows: '护眼台灯用了半年' },
  '/mine/distributor/apply-cash/apply-record': { as: '13800000003', shows: '已拒绝' },
  '/mine/distributor/apply-cash/apply-record-detail': {
    query: 'applyId=2',
    as: '13800000003',
    shows: '图片凭证不清晰',
  },
})
