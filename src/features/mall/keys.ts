import type { SettlementLine } from './records'

declare module '@/core/app/temporaryConfig' {
  interface TemporaryValues {
    /** The lines that the order confirmation opens with */
    cartSettlementList: SettlementLine[]
    /** The same, when its address has the `fromType` supplierTogether */
    supplierTogetherList: SettlementLine[]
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
