/*
 * Holds the texts of the programme, built once when the module loads. Articles are written as
 * plain lines, with "# " for headings and "- " for items, and stored as JSON strings of blocks.
 * Level names and thresholds are taken from their shared tables, so the agreements and level rules
 * follow a change there.
 */
import { distributorLevelInfo } from '../../../src/core/user/enums.ts'
import { blocksOf } from '../../reading/blocks.ts'
import { LEVEL_THRESHOLDS } from '../members.ts'

export const article = (...lines: string[]) => JSON.stringify(blocksOf({ text: lines.join('\n') }))

export const INVITE_ACTIVITY = {
  invite_activity_id: '2003',
  invite_activity_data: {
    share_title: '和我一起用Velmora陪孩子长大',
    share_desc: '选好物、挑课程、查学校，家长们都在这里。',
  },
}

/**
 * One agreement per level, in the order of distributorLevelInfo; they differ only in the level's
 * name.
 */
export const AGREEMENTS = distributorLevelInfo.map(({ name }) => ({
  title: `分销员管理服务协议（${name}）`,
  content: article(
    `本协议由您与Velmora订立。点击同意，即表示您愿意以“${name}”的身份参加分销计划，并遵守以下条款。`,
    '# 一、您的权益',
    '您本人及您的客户在商城完成消费后，您可获得商品标明的销售佣金；您邀请的直属分销员产生销售后，您可获得服务奖金。',
    '# 二、推广规范',
    '- 如实介绍商品，不夸大效果',
    '- 不向他人反复发送推广信息',
    '- 不以虚假交易获取收益',
    '# 三、收益结算',
    '订单确认收货满7天后结算。订单退款的，相应收益随之取消。',
    '# 四、违规处理',
    '违反本协议的，Velmora可暂停您的分销资格，并告知暂停的期限。',
  ),
}))

/**
 * The thresholds begin with level 1, hence place + 1: 300 points stand beside the name at index 1,
 * and the name at index 0 gets no line.
 */
export const LEVEL_RULES = article(
  '# 如何升级',
  '经验值达到下列数目时自动升级，等级不会下降。',
  ...LEVEL_THRESHOLDS.map((points, place) => `- ${distributorLevelInfo[place + 1]?.name}：${points}经验`),
  '# 等级权益',
  '精英妈妈及以上的分销员，可在活动期间邀请好友免费成为分销员。',
)

export const TOP_LEVEL_RULES = article(
  '# 大神妈妈的权益',
  '- 自购及客户消费，均可获得销售佣金',
  '- 直属分销员的每笔销售，均可获得服务奖金',
  '- 活动期间可邀请好友免费成为分销员',
)

/** By their place in the shop's configuration */
export const RULE_ARTICLES = {
  'distributor_param/distributor_rule': article(
    '# 销售佣金',
    '您本人或您的客户下单付款后，佣金计入待结算。确认收货满7天且没有售后，自动发放到余额。',
    '# 服务奖金',
    '直属分销员每获得一笔佣金，您另得其四分之一作为服务奖金。奖金结算后进入待审核，次月提交凭证申请，通过后发放。',
    '# 金币收益',
    '好友浏览您分享的内容，您获得2金币，每位好友每天计一次。',
    '# 退款',
    '订单退款后，该笔订单的佣金和服务奖金一并取消。',
  ),
  'distributor_customer_param/rules': article(
    '# 谁会成为我的客户',
    '- 点击您分享的链接，并在24小时内注册的新用户',
    '- 尚未被绑定，通过您分享的链接完成购买的老用户',
    '# 绑定多久',
    '客户的绑定是终身的，客户成为分销员后也不会解绑。',
    '# 邀请客户成为分销员',
    '客户累计消费满99元后，您可以邀请对方成为您的直属分销员。',
  ),
}
