import type { TextsOf } from '../../src/core/tables/textIds.ts'

export const sharing: TextsOf<'sharing'> = {
  // The invitation page: {1} the coupon's value
  download_app_youhui_title_tip: '送您一张{1}元新人优惠券',
  download_app_youhui: '注册后自动放入您的账户，购物时直接抵扣',
  download_app_youhui_btn: '立即领取',
}
