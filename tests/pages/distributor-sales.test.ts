/*
 * Checks six routes on a distributor's sales, all under one account. The totals of 23 clients and
 * 25 orders depend on the demo data, so added records change them.
 */
import { checkPages } from '../support/checkPages.ts'

const as = '13800000003'

await checkPages({
  '/mine/distributor/client/client': { as, shows: '共23位客户' },
  '/mine/distributor/client/client-details': { query: 'uid=10001', as, shows: '贡献销售佣金' },
  '/mine/distributor/order/order': { as, shows: '共25笔订单' },
  '/mine/distributor/orderdetails': { query: 'orderId=8600152002', as, shows: '林小满妈妈' },
  '/mine/distributor/publish/publish': { as, shows: '国标护眼台灯' },
  '/mine/distributor/publish/publish-detail': { query: 'id=p1&itemId=1001&pageId=&pageType=0', as, shows: '浏览' },
})
