/*
 * Checks ten routes on orders and the service around them. Order 8600152002 is used both for the
 * success page, which expects 17 coins, and for the comment page. The three service rows run under
 * another account, two of them looking at user 10001.
 */
import { checkPages } from '../support/checkPages.ts'

await checkPages({
  '/mine/order/order': { query: 'id=3', shows: '评价得金币获取规则' },
  '/mine/order/order-detail/order-detail': { query: 'orderId=8600152006', shows: '等待收货' },
  '/mine/order/logistics/logistics': { query: 'orderId=8600152005', shows: '运单编号' },
  '/mall-sub-pack/goods_use_desc': { query: 'productId=2005', shows: '兑换码怎么用' },
  '/mine/order/goods-success/goods-success': { query: 'order_id=8600152002', shows: '本次购物获得17金币' },
  '/mall-sub-pack/shop-comment/shop-comment': { query: 'order_id=8600152002&item_id=1002&store_id=1', shows: '0/500' },
  '/mall-sub-pack/customer-service/customer-service': { query: 'goodsId=1002', shows: '发送商品' },
  '/mall-sub-pack/customer-service/service-master': {
    query: 'admin=true&curUid=10001',
    as: '13800000004',
    shows: '阅读愉快',
  },
  '/mine/serve-center/serve-center': { as: '13800000004', shows: '林小满妈妈' },
  '/mine/serve-center/order-detail': { query: 'uid=10001', as: '13800000004', shows: '订单号' },
})
