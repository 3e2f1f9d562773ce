/*
 * Checks the cart and four product lists around it. The cart alone is opened without a query, and
 * only the additem row names an account. The key `parmasid` is spelled alike in both rows that use
 * it.
 */
import { checkPages } from '../support/checkPages.ts'

await checkPages({
  '/mall-sub-pack/mall-product-cart': { shows: '洞洞铅笔' },
  '/mall-sub-pack/mall-product-additem/mall-product-additem': {
    query: 'parmasid=12&supplier_type=2&supplier_value=99&supplier_obj_num=3&supplier_obj_price=7990',
    as: '13800000003',
    shows: '同步练字字帖',
  },
  '/mall-sub-pack/mall-product-showitem/mall-product-showitem': { query: 'parmasid=9', shows: '神奇的海洋' },
  '/mall-sub-pack/mall-product-together-list': { query: 'supplierId=9', shows: '满3件免运费' },
  '/mall-sub-pack/mall-supplier-product-together-list': { query: 'supplierId=s2', shows: '可水洗水彩笔' },
})
