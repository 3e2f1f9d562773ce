/*
 * Supplies Chinese promotion texts by id. The type ties the keys to the `promotion` table, so a
 * mistyped id fails the type check.
 */
import type { TextsOf } from '../../src/core/tables/textIds.ts'

export const promotion: TextsOf<'promotion'> = {
  look_at_study_diary: '看看这位家长的陪学日记',
  fenxiao_center_income9: '此处显示的是您当前结算、待审核的收益，以及近30天内已到账的收益总和。',
  fenxiao_center_income10: '收益结算或通过审核后，自动为您发放到余额。此处显示为近30天到账的收益。',

  // Before an application is sent: {1} pictures, {2} works
  check_pending_earnings_tip2: '您将提交{1}张图片凭证和{2}篇内容凭证',
  check_pending_earnings_tip3: '提交后不能修改，请确认凭证清晰完整',
  check_pending_earnings_tip4: '我们会在3个工作日内完成审核',
}
