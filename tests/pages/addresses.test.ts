/*
 * Checks three address routes; modify is opened without a query and must ask for a choice from the
 * list.
 */
import { checkPages } from '../support/checkPages.ts'

await checkPages({
  '/mall-sub-pack/shipping-address/address-list': { shows: '学院南路' },
  '/mall-sub-pack/shipping-address/add': { query: 'default=1', shows: '保存并使用' },
  '/mall-sub-pack/shipping-address/modify': { shows: '请从收货地址列表中选择要编辑的地址' },
})
