/**
 * Adds this feature's text id and page queries to interfaces that other modules own, by
 * declaration merging, and leaves nothing at run time. The empty export makes the file a module;
 * without it the `declare module` blocks would declare those modules anew instead of extending
 * them.
 */
export {}

declare module '@/core/tables/textIds' {
  interface TextIds {
    /**
     * The value is a type, so a further id has to join it as a union member.
     */
    orders: 'get_gold'
  }
}

declare module '@/kit/pages/registry' {
  // Each key is a page's path and each value the query that goes with it, as in the `push` calls
  // of order/links.ts. A renamed field has to change at the sender and at the page that reads it.
  interface Queries {
    '/mine/order/order': { id?: number }
    '/mine/order/order-detail/order-detail': { orderId: string }
    '/mine/order/logistics/logistics': { orderId: string }
    '/mine/order/goods-success/goods-success': { order_id: string; item_id?: string; price?: number; num?: number }
    '/mine/serve-center/order-detail': { uid: string; name?: string }
    '/mall-sub-pack/goods_use_desc': { productId: string }
    '/mall-sub-pack/shop-comment/shop-comment': { order_id: string; item_id: string; store_id: string }
    '/mall-sub-pack/customer-service/customer-service': {
      /**
       * When both ids are given, useOffer takes the order and ignores the goods.
       */
      orderId?: string
      goodsId?: string
      admin?: 'true'
      curUid?: string
    }
    '/mall-sub-pack/customer-service/service-master': { admin: 'true'; curUid: string }
    '/packageTools/afterSale/after-sale': { type?: number }
    '/packageTools/afterSale/select-after-sale-type': {
      orderId: string
      progress: number
      itemId?: string
      storeId?: string
    }
    '/packageTools/afterSale/select-shop': { orderId: string; progress: string; type: number; isShowShopInfo: 1 }
    /** Either a new request for lines of an order, or the change of a request */
    '/packageTools/afterSale/after-application': {
      /**
       * One type serves both uses, so every field is optional and the compiler won't report one
       * that a use lacks.
       */
      orderId?: string
      progress?: string
      type?: number | string
      isShowShopInfo?: 0 | 1
      idList?: string
      storeList?: string
      applyId?: string
      isModification?: 1
    }
    '/packageTools/afterSale/submit-success': { type: number; applyList: string }
    '/packageTools/afterSale/after-sale-detail': { applyId: string; type?: 1 }
    '/packageTools/afterSale/step-detail': { applyId: string }
    '/packageTools/afterSale/sale-comment': { applyId: string }
  }
}
