/**
 * Adds the promotion's text ids and page queries to the interfaces of two other modules by
 * declaration merging, and has no effect at run time. The empty export makes this a module;
 * without it the blocks below would declare those modules instead of extending them.
 */
export {}

declare module '@/core/tables/textIds' {
  interface TextIds {
    promotion:
      | 'look_at_study_diary'
      | 'fenxiao_center_income9'
      | 'fenxiao_center_income10'
      | 'check_pending_earnings_tip2'
      | 'check_pending_earnings_tip3'
      | 'check_pending_earnings_tip4'
  }
}

declare module '@/kit/pages/registry' {
  interface Queries {
    '/mall-sub-pack/extend-goods/extend-goods-2nd': { id: string; isShow?: 0 | 1 }
    '/mall-sub-pack/extend-goods/online-app-detail': { id: string; title?: string }
    '/mine/distributor/goods-material': { goodsId: string }
    '/mine/distributor/publish/publish-detail': { id: string; itemId: string; pageId?: string; pageType?: number }
    '/mine/distributor/apply-cash/apply-record-detail': { applyId: string }
    /** Without an id all incomes show. */
    '/mine/distributor/cash/cash-detail': { id?: string }
    '/mine/distributor/apply-cash/create-select': { maxContent?: number }
  }
}
