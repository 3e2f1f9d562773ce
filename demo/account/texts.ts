/*
 * Supplies the Chinese wording for login, passwords, the profile, settings and account security,
 * looked up by text id. Slots such as `{1}` and `{2}` stand where a value is put in, so a new
 * wording has to keep them: with 6 and 20, `password_format` would read 6-20位字母或数字. Some texts
 * carry meaning beyond their words, as the note above `rename_desc` explains.
 */
import type { TextsOf } from '../../src/core/tables/textIds.ts'

/**
 * The annotation ties the keys to the ids of the account group, so a key is renamed together with
 * its id. Several ids may share one wording, as `properties_code_send` and `properties_send_code`
 * do; changing one leaves the other as it was.
 */
export const account: TextsOf<'account'> = {
  // Login and registration
  properties_login: '登录',
  properties_check_phone_number: '请输入手机号',
  properties_check_code: '请输入验证码',
  properties_code_send: '获取验证码',
  properties_send_code: '获取验证码',
  properties_code_send_timer: '重新获取',
  properties_enter_password: '请输入密码',
  properties_forget_password: '忘记密码',
  properties_number_not_correct: '请输入正确的手机号',
  properties_send_number_not_correct: '验证码不正确，请重新输入',
  properties_number_number_not_correct: '密码不正确，请重新输入',
  user_agreement_and_privacy_policy: '用户协议和隐私政策',
  user_agreement_and_privacy_policy_content:
    '欢迎来到Velmora！为了保护您和孩子的信息，请先阅读并同意《Velmora用户使用协议》和《隐私政策》。我们只在提供服务需要时使用您的信息，您可以随时查看、更正或删除。',
  homepage_bind_cell: '绑定手机号',

  // Password
  password_login: '设置登录密码',
  password_login_re: '修改登录密码',
  password_format: '{1}-{2}位字母或数字',
  password_invalid_re_input: '密码长度或格式不正确，请重新输入',
  code_invalid_re_input: '验证码不正确，请重新输入',

  // Profile
  properties_settings_pic: '头像',
  properties_settings_name: '昵称',
  properties_settings_intro: '个人简介',
  // The screen takes the longest nickname from this text: it must hold no other number.
  rename_desc: '昵称最多{1}个字，可以用中文、字母和数字',
  properties_nickname_repeat: '这个昵称已经有人用了，换一个吧',

  // The my tab
  properties_collection: '收藏',
  properties_post_history: '发布',
  properties_notifications: '通知',
  properties_help: '帮助与反馈',
  properties_settings: '设置',
  properties_log: '登录/注册',
  properties_guest: '登录后，发现更多育儿好物和经验',

  // Settings
  blacklist_title: '黑名单',
  blacklist_release: '解除拉黑',
  blacklist_released: '重新拉黑',
  properties_settings_profile: '编辑资料',
  properties_settings_acc_security: '账号与安全',
  logout_acc: '退出登录',
  logout_confirmation: '确定要退出登录吗？',
  other_mistake_over: '反馈已提交，谢谢您帮我们改进',

  // Account security
  properties_phone_number: '手机号',
  properties_password: '登录密码',
  properties_password_tip: '去设置',
  password_change: '修改',
  properties_acc_third_party: '第三方账号',
  unbind_weixin: '解绑后将不能再用微信登录，确定解绑吗？',
  wechat_binded_failure: '这个微信已绑定其他账号，请先在原账号解绑',
  qq_binded_failure: '这个QQ已绑定其他账号，请先在原账号解绑',

  // Another phone number: {1} the checks left today
  phone_change_successful: '手机号更换成功',
  account_number_change_tip1: '您的账号暂时不能更换手机号，如需帮助请联系客服',
  account_number_change_tip2: '您的账号已实名认证，只能更换为本人名下的手机号，每天可以验证{1}次',
  account_number_change_tip3: '新手机号与当前手机号相同',
  account_number_change_tip4: '请输入正确的手机号',
  account_number_change_tip5: '该手机号不能使用，请换一个试试',
}
