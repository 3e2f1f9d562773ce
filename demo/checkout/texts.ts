/*
 * Holds the Chinese wording for paying with gold coins and for the bounty of a question, by text
 * id; {1} and {2} mark where values go, such as the range of a bounty.
 */
import type { TextsOf } from '../../src/core/tables/textIds.ts'

export const checkout: TextsOf<'checkout'> = {
  // Gold coins
  glod_deduction: '金币抵扣',
  use_glod: '共{1}金币，可抵扣部分金额',
  the_deductible_limit: '本件商品最多可抵扣{1}元',
  import_deduction: '请输入抵扣金额',
  glod_service_conditions: '金币使用规则',
  gold_num_more_then_a: '1、金币满100个即可使用；',
  gold_num_loss_then_b: '2、抵扣金额不超过商品的抵扣上限；',
  integral_multiple_use: '3、每次使用的金币为100的整数倍；',
  one_hundred_to_one: '4、100金币抵扣1元。',

  // The bounty of a question
  reward_sum_range: '悬赏金额{1}~{2}元',
  high_reward_good_solution: '赏金越高，越容易等到用心的回答',
  use_change: '使用余额抵扣（可用{1}元）',
  return_back_money: '到期没有人回答，赏金会退回您的余额',
  reward_low_five: '悬赏金额不能低于5元',
  reward_high_hundred: '悬赏金额不能高于100元',
}
