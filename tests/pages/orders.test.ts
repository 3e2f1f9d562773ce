import { checkPages } from '../support/checkPages.ts'

await checkPages({
  '/mine/order/goods-success/goods-success': { query: 'order_id=8600152002', shows: '本次购物获得17金币' },
  '/mall-sub-pack/shop-comment/shop-comment': { query: 'order_id=8600152002&item_id=1002&store_id=1', shows: '0/500' },
})
