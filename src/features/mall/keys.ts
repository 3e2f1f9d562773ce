import type { SettlementLine } from './records'

declare module '@/core/session/temporaryConfig' {
  interface TemporaryValues {
    /** The lines that the order confirmation opens with */
    cartSettlementList: SettlementLine[]
    /** The same, when its address has the `fromType` supplierTogether */
    supplierTogetherList: SettlementLine[]
    /** The lines of the order for which an add-on list is open; what the buyer picks there joins them. */
    orderToFillUp: SettlementLine[]
    /** A goods that its page found gone, for the list behind to drop */
    deletProduct: { id: string }
  }
}

declare module '@/core/tables/textIds' {
  interface TextIds {
    mall:
      | 'cant_buy_virtual_goods'
      | 'fenxiao_discount_tip2'
      | 'share_wechat_course'
      | 'share_wechat_course2'
      | 'share_wechat_course_summary'
  }
}

declare module '@/kit/pages/registry' {
  interface Queries {
    '/mall-sub-pack/mall-product-detail': {
      productId: string
      isFromTogether?: 1
      onlyBuy?: 1
      isOnlineEdu?: 0 | 1
      source?: string
      share_uid?: string
      share_id?: string
      coupon_id?: string | number
      page_id?: string
      creator_uid?: string
      share?: 1
      url_share_user_id?: string
      scene?: string
    }
    '/mall-sub-pack/mall-cate/mall-cate': { primaryId?: number }
    '/mall-sub-pack/mall-product-list': {
      secondaryTitle?: string
      share?: 1 | string
      category?: number | string
      searchType?: number | string
      secondaryId?: number | string
    }
  }
}
