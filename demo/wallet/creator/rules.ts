/*
 * Answers the three help texts on the creator programme, its levels and its coins, each turned
 * into blocks and sent as a JSON string. No sign-in level is asked for.
 */
import { on } from '../../frame/commands.ts'
import { SETTLEMENT_DAYS } from '../../promotion/ledger/records.ts'
import { blocksOf } from '../../reading/blocks.ts'
import { REWARD_PERCENT } from './rewards.ts'
import { COINS } from './visits.ts'

const PROGRAMME = `# 什么是推广作品
包含商品链接的主题贴和日记都是推广作品。写下真实的使用感受，就能帮到别的家长。
# 现金收益
- 有人通过作品购买商品，您获得实付金额的${REWARD_PERCENT}%，等级越高收益越多
- 买家收货${SETTLEMENT_DAYS}天后，收益自动转入余额
- 订单退款或自己购买，没有收益
# 金币收益
好友打开分享的作品，您就能获得金币，购物时可以抵扣。
# 创作约定
请勿抄袭、夸大效果或虚假交易。违规作品会被删除，相应的收益不予结算。`

/**
 * The 10 levels and the step of 0.1 are written out here, so they must follow THRESHOLDS and
 * multiplierOf by hand. The percentage, days and coins in the other texts come from the constants.
 */
const LEVELS = `创作者等级共10级，经验值达到要求后自动升级。
- 每升一级，现金收益增加0.1倍
- 订单按付款时的等级计算收益
- 删除作品，会扣除发布时获得的经验值`

const GOLD = `好友打开分享的作品，您就能获得金币。
# 怎样计算
- 每位好友每天的首次浏览可得${COINS.visit}金币
- 新用户看过作品后下载注册，可得${COINS.newUser}金币
- 自己的浏览不计入`

const asJson = (text: string) => JSON.stringify(blocksOf({ text }))

on('getCreatorRulesTip', {}, () => ({ list: asJson(PROGRAMME) }))
on('getCreatorRulesLevelTip', {}, () => ({ tips: asJson(LEVELS) }))
on('getCreatorRulesIncomeTip', {}, () => ({ tips: asJson(GOLD) }))
