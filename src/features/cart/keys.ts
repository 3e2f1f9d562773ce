/**
 * Merges the cart's text id and the queries of its pages into the shared type tables; the empty
 * export makes this a module, without which these declarations would not augment the existing
 * ones.
 */
export {}

declare module '@/core/tables/textIds' {
  interface TextIds {
    cart: 'merchadise_empty'
  }
}

declare module '@/kit/pages/registry' {
  interface Queries {
    '/mall-sub-pack/mall-product-additem/mall-product-additem': {
      parmasid: string
      supplier_type: number
      supplier_value: number
      supplier_obj_num: number
      supplier_obj_price: number
    }
    '/mall-sub-pack/mall-product-showitem/mall-product-showitem': { parmasid: string }
    '/mall-sub-pack/mall-product-together-list': { supplierId: string }
    '/mall-sub-pack/mall-supplier-product-together-list': { supplierId: string }
  }
}
