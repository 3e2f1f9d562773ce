/*
 * Checks four mall routes, from the hall through category 12 and its subcategory 1201 to a single
 * product.
 */
import { checkPages } from '../support/checkPages.ts'

await checkPages({
  '/pages/mall-hall/mall-hall': { shows: '国标护眼台灯' },
  '/mall-sub-pack/mall-cate/mall-cate': { query: 'primaryId=12', shows: '地理教具' },
  '/mall-sub-pack/mall-product-list': {
    query: 'secondaryId=1201&secondaryTitle=台灯&category=12',
    shows: '国标护眼台灯',
  },
  '/mall-sub-pack/mall-product-detail': { query: 'productId=2001', shows: '英语分级读物' },
})
