/*
 * Takes money out of the balance and signs the contract that goes with the real name. Cashing out
 * is a plain form, looked up afterwards in the balance record. Signing first has to fail once
 * within the steps, because its taps need a button that appears only then.
 */
import { field, press, says, tap } from '../support/actions.ts'
import { checkTroubles } from '../support/checkTroubles.ts'

await checkTroubles({
  'cashing out': {
    as: '13800000008',
    at: '/#/mine/gold-coin/small-change/small-change',
    async steps({ page, type }) {
      await press(page, '提现到支付宝')
      await type('支付宝账号', 'zhou@example.com')
      await type('提现金额', '100')
    },
    taps: ['确定'],
    sends: 'balanceCashOut',
    succeeds: '提现成功',
    refusal: ['ERR_CASH_OUT_TIME', '提现次数错误'],
    warning: ['提现可能已提交', '查看明细'],
    truth: ['/#/mine/gold-coin/small-change/balance-record', '提现到支付宝'],
    toLogin: [],
  },

  // The last digit of the code sends it. The button comes when that was in vain.
  'signing the contract': {
    at: '/#/mine/gold-coin/small-change/real-name?gotosign=1',
    async steps({ page, type, demo, smsCode }) {
      await type('真实姓名', '林晓')
      await type('身份证号', '110101199001010016')
      await press(page, '提交认证')
      await tap(page, '确定')
      // The code is asked for only after the page says that it was sent.
      await says(page, '已向手机号13800000001发送验证码')
      // Has to come before the code is filled in. The request that the last digit sends then fails
      // and 重新提交 appears; set any later, the contract could already be signed and there would be
      // nothing to tap.
      await demo('fail?path=confirm_contract')
      await field(page, '请输入验证码').fill(await smsCode('13800000001'))
      await says(page, '重新提交')
    },
    taps: ['提交认证', '重新提交'],
    sends: 'cashOutConfirmContractREZ',
    succeeds: '您已完成了实名认证',
    refusal: ['ERR_SIGN_CONTRACT_REZ_WRONG_VERIFY_CODE', '验证码错误'],
    truth: ['/#/mine/gold-coin/small-change/real-name', '您已完成了实名认证'],
  },
})
