/*
 * Checks seven routes around paying. The three return pages share order 8600152007, given as a
 * list in `orderIds` twice and as a bare id in `orderId` once. `curBuyProduct` carries a whole
 * product as JSON inside the query.
 */
import { checkPages } from '../support/checkPages.ts'

await checkPages({
  '/mall-sub-pack/mall-product-multiple-order': { shows: '商品金额' },
  '/mall-sub-pack/mall-product-order': {
    query: 'curBuyProduct={"id":"3011","store_id":"1_2","count":2,"phone":""}',
    shows: '儿童防水画画罩衣',
  },
  '/mall-sub-pack/h5-pay-return-page': { query: 'success=1&orderIds=[8600152007]', shows: '查看订单' },
  '/mall-sub-pack/h5-weixin-code-return': { query: 'orderId=8600152007&code=c', shows: '未能发起支付' },
  '/mall-sub-pack/h5-weixin-pay-success': { query: 'orderIds=[8600152007]', shows: '查看订单' },
  '/mall-sub-pack/reward-amount/reward-amount': { shows: '可用1286.50元' },
  '/mall-sub-pack/reward-amount/reward-explain': { shows: '提问时可以设置悬赏' },
})
