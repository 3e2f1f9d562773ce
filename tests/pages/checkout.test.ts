import { checkPages } from '../support/checkPages.ts'

await checkPages({
  '/mall-sub-pack/mall-product-multiple-order': { shows: '商品金额' },
  '/mall-sub-pack/mall-product-order': {
    query: 'curBuyProduct={"id":"3011","store_id":"1_2","count":2,"phone":""}',
    shows: '儿童防水画画罩衣',
  },
})
