import type { TextsOf } from '../../../src/core/tables/textIds.ts'

/**
 * System notices. The app rewrites the parameters of some before it fills them in, and it turns certain values, counted
 * in reading order, into links: keep the order of the placeholders.
 */
export const notices: TextsOf<'notices'> = {
  // Content taken down: {1} what it was
  comment_delete_notice: '您的评论“{1}”因{2}已被删除',
  article_comments_delete: '您在《{1}》下的评论因不符合社区规范已被删除',
  answer_comments_delete: '您在回答“{1}”下的评论因不符合社区规范已被删除',
  article_delete: '您发布的《{1}》原来{2}，现已改为{3}，原因：{4}',
  question_delete: '您提出的问题“{1}”原来{2}，现已改为{3}，原因：{4}',
  answer_delete: '您在问题“{1}”下的回答原来{2}，现已改为{3}，原因：{4}',

  // Goods in a post: {1} the post, {2} the goods
  merchants_off_shelves_tip1: '您在《{1}》里推荐的商品“{2}”已下架，换一件更好的推荐给大家吧',
  merchants_off_shelves_tip2: '您在《{1}》里推荐的商品“{2}”已下架，期间不再产生收益',

  // Diary books: {1} the title, {2} the reason or the web address
  diary_item_not_on_sell: '您发表标题为{1}的日记本由于其对应的商品已下架，暂时不再展示',
  diary_no_pass: '您发表标题为{1}的日记本没有通过审核，原因：{2}',
  diary_to_modify: '您发表标题为{1}的日记本需要修改，请在电脑上打开{2}修改后重新提交',

  // Questions, votes and essay collections
  answer_comment_reward: '您的悬赏提问（{1}）已经结束，赏金{2}元已按规则发放',
  comment_vote_notice: '您参与的投票“{1}”有了结果，点击查看',
  huojiangtongzhi: '恭喜您！您在“{1}”中提交的作品《{2}》获得{4}，奖励{5}已发放，点击查看{6}',
  canyutongzhi: '您参与的“{1}”已公布结果，点击查看{2}',

  // After-sale: {1} the goods, {2} the reason or the amount
  my_shouhou_message1: '您申请售后的“{1}”已通过审核，请尽快寄回商品并填写快递单号',
  my_shouhou_message2: '您申请售后的“{1}”没有通过审核，原因：{2}',
  my_shouhou_message3: '您申请售后的“{1}”已退款{2}元，请注意查收',
  my_shouhou_message6: '您申请售后的“{1}”已通过审核，款项将原路退回',
  fenxiao_notice_tips3: '您的客户{1}对“{3}”申请了退款，请及时处理',
  fenxiao_message_invite: '{1}邀请您成为分销员，点击查看',

  // Cash-outs: {1} when, {2} the amount, {3} the reason
  withdraw_result_message1: '您于{1}申请提现的{2}元已到账，请在支付宝中查收',
  withdraw_result_message2: '您于{1}申请提现的{2}元正在处理，预计24小时内到账',
  withdraw_result_message3: '您于{1}申请提现的{2}元已到账，请在微信中查收',
  withdraw_result_message4: '您于{1}申请提现的{2}元已转入银行，预计3个工作日内到账',
  withdraw_fail_message: '您于{1}申请提现的{2}元没有成功，原因：{3}。金额已退回余额',
  withdraw_fail_message1: '您于{1}申请提现的{2}元没有成功，金额已退回余额，请核对收款账号后再试',

  message_subscribe_wechatVIP: '关注公众号“Velmora”，订单、活动和孩子档案的提醒都不错过',
}
