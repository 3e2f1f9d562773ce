import type { TextsOf } from '../../../src/core/tables/textIds.ts'

export const chrome: TextsOf<'chrome'> = {
  // The tip that asks to log in, and then for the phone number
  login_permit1_wechat: '登录Velmora',
  login_permit1_desc: '登录后可以点赞、评论，收藏和订单也不会丢',
  login_permit1: '微信一键登录',
  login_permit2_wechat: '绑定手机号',
  login_permit2_desc: '绑定后账号更安全，换了手机也能找回全部内容',
  login_permit2: '使用微信绑定的手机号',
  login_permit_pending: '请稍候…',
  login_alt: '用其他手机号登录',
  login_alt_warning: '用其他手机号登录会离开当前账号，确定继续吗？',

  // A suspended distributor: {1} the end of the suspension
  fenxiao_forbidden_tip1: '您的账号涉嫌违规已被禁用，期间将不能享受分销员的权益，预计{1}解禁',
  // A suspended applicant: {1} the phone number, {2} the end of the suspension
  fenxiao_forbidden_tip2: '手机号{1}涉嫌违规已被禁用，期间不能申请成为分销员，预计{2}解禁',
  pic_select_shoot: '拍照',
  pic_select_gallary: '从相册选择',
  pic_select_cancel: '取消',
  forum_comment_send: '发送',
}
