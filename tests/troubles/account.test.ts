/*
 * Changes the account's phone number. The steps type the new number, have a code sent to it and
 * fill that in, so that only 确定 is left for the listed taps.
 */
import { field, shownPage } from '../support/actions.ts'
import { checkTroubles } from '../support/checkTroubles.ts'

const NEW_PHONE = '13800000099'

await checkTroubles({
  'changing the phone number': {
    at: '/#/mine/safe/set_phone?phone=13800000001',
    async steps({ page, type, smsCode }) {
      await type('请输入手机号', NEW_PHONE)
      // Starts listening before the tap: a quick response could otherwise slip by, and the await
      // below would wait in vain.
      const sent = page.waitForResponse('**/cmd_send_auth_code')
      await shownPage(page).locator('.send:not(.waiting)').tap()
      await sent
      await field(page, '请输入验证码').fill(await smsCode(NEW_PHONE))
    },
    taps: ['确定'],
    sends: 'modifyPhone',
    succeeds: '手机号更换成功',
    refusal: ['ERR_WRONG_VERIFY_CODE', '验证码不正确，请重新输入'],
    truth: ['/#/mine/safe/safe', '138****0099'],
  },
})
