import type { TextsOf } from '../../src/core/tables/textIds.ts'

export const wallet: TextsOf<'wallet'> = {
  // {1} the amount, {2} the account, {3} the fee, {4} what arrives
  withdraw_success_message1: '您申请提现{1}元到支付宝账号{2}，扣除手续费{3}元，实际到账{4}元，预计24小时内到账。',
  withdraw_fail_tip: '提现没有成功，金额已退回余额，请稍后再试',
  withdraw_fail_tip2: '提现金额不正确，请重新输入',
  withdraw_fail_tip3: '提现请求已失效，请重新提交',

  // The creator's level: {1} the next level, {2} how much more it earns
  level_up_tips3: '升到{1}，内容收益提高到{2}',
  how_to_get_points: '怎样获得经验',
  how_to_get_points_1: '获得方式',
  points: '经验值',
}
