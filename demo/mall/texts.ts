import type { TextsOf } from '../../src/core/tables/textIds.ts'

export const mall: TextsOf<'mall'> = {
  cant_buy_virtual_goods: '由于相关规定，iOS端暂不支持购买此类商品',
  fenxiao_discount_tip2: '限时下单，返现{1}元',

  // Shares: {1} the title, {2} the price, {3} the former price
  share_wechat_course: '【仅{2}元】{1}，原价{3}元',
  share_wechat_course2: '【{2}元】{1}',
  share_wechat_course_summary: '我在Velmora看到的好东西，也推荐给你',
}
