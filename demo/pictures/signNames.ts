/** Apart from the drawings, so that the tables, which the app's unit tests read too, need nothing of Node. */
// biome-ignore format: a plain list of names
export const SIGN_NAMES = [
  'icon_logo', 'icon-09', 'logo', 'share_common', 'invite', 'white', 'yaoqingposter', 'fenxiaoposter', 'posterone',
  'postertwo', 'posterthree', 'posterfour', 'common-empty', 'cart-empty', 'no_coin', 'noMoney', 'complete_answers',
  'coin_get', 'monty-2', 'buy_success', 'zhifuchenggong', 'coupon', 'coupon-orange', 'chizi', 'xiaoren', 'yuanquan',
  'wenz_huidt', 'kuang', 'portrait_default', 'video_cover', 'nodata', 'more_type', 'free_invite_bg',
  'free_invite_poster', 'wechat_qrcode', 'distributor_invite', 'essay_rules', 'cash_theme', 'cash_landing',
  'cash_greeting', 'coupon_theme', 'essay_winter', 'essay_bedtime',
] as const
