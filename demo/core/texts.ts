/*
 * Supplies the Chinese wording for general buttons, shared labels, refusals and feedback messages,
 * keyed by text id. It is plain data without logic, and the strings carry no numbered placeholders
 * for values of the caller.
 */
import type { TextsOf } from '../../src/core/tables/textIds.ts'

/**
 * Some ids share one wording, such as `comment` and `forum_comments`. They stay separate keys, so
 * that a label can change in one place without changing the other.
 */
export const core: TextsOf<'core'> = {
  common_confirm: '确定',
  common_cancel: '取消',
  common_save: '保存',
  common_not_save: '不保存',

  // Labels that several features share
  comment: '评论',
  forum_comments: '评论',
  forum_likes: '赞',
  forum_my_followed: '关注',
  forum_followed: '已关注',
  homepage_follows: '关注',
  other_reply: '回复',
  other_reply_notice: '回复',
  other_user: '用户',

  // Refusals of the server
  banned_processing: '您已被禁言，暂时不能发布内容',
  common_deleted: '内容已经被删除了',
  common_inappropriate: '内容里有不合适的文字或图片，请修改后再试',
  course_disappear: '这门课程已经不在了',
  create_order_file: '订单没有创建成功，请稍后再试',
  goods_disappear: '这件商品已经不在了',
  goods_down: '商品已下架，去看看别的吧',
  goods_price_not_right: '商品价格有变动，请重新下单',
  goods_sold_out: '商品库存不足，请重新选择',
  order_timeout_try_again: '订单支付超时，请重新下单',
  phone_number_notright: '开课手机号不正确，请重新填写',
  text_verification_limit: '今天获取验证码的次数已用完，请明天再试',
  titles_processing_01: '您的账号已被冻结，如有疑问请联系客服',
  titles_processing_02: '您的账号已被冻结，暂时不能使用',

  // Feedback
  delete_successful: '删除成功',
  dislike_feedback: '谢谢反馈，会为您减少类似内容',
  forum_block_successful: '已拉黑，不再为您展示TA的内容',
  forum_not_interested_feedback: '好的，会为您减少这类内容',
}
