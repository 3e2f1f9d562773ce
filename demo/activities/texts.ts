import type { TextsOf } from '../../src/core/tables/textIds.ts'

export const activities: TextsOf<'activities'> = {
  // Invite friends: the groups and what stands under their names
  activity_invite_title1: '邀请好友',
  activity_invite_title2: '连续登录',
  activity_invite_title_mes1: '每天来看看，金币拿不停',
  activity_invite_title3: '社区互动',
  activity_invite_title_mes2: '点赞、评论和关注都有奖励',
  activity_invite_title4: '内容创作',
  activity_invite_title_mes3: '分享您的育儿经验，赢取奖励',
  activity_invite_title5: '商城购物',
  activity_invite_title_mes4: '好友和您购物，都有奖励',
  activity_invite_prompt1: '好友通过您的链接注册，并完成一次消费或提现，即为有效邀请。奖励会在确认有效后发放。',
  activity_reward_notice1: '购物奖励在确认收货满7天且没有售后时发放，退款订单不计入奖励。',
  activity_invite_record1: '成功邀请{1}',

  // Gift packages: {1} the price; {2} how many hours the offer holds
  duihuan_tip1: '输入兑换码，即可用{1}元购买超值礼包',
  duihuan_tip2: '您可以用{1}元购买下面的礼包，请在{2}小时内完成支付',
  duihuan_tip3: '礼包内容',
  duihuan_tip4: '礼包还没有购买，过期后兑换码会失效，确定离开吗？',
}
