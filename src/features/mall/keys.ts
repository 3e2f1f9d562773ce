export {}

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
