/*
 * Redeems a gift code from the page that is also looked at for the outcome, where the same text
 * about paying within 24 hours marks success.
 */
import { checkTroubles } from '../support/checkTroubles.ts'

const GIFT = '/#/mine/conversion/conversion'

await checkTroubles({
  'redeeming a gift code': {
    at: GIFT,
    async steps({ page, type }) {
      await type('兑换码', 'GIFT0003')
      // The code counts as entered once the mark for a valid code is there, so 兑换 isn't tapped
      // before that.
      await page.getByRole('img', { name: '兑换码有效' }).waitFor()
    },
    taps: ['兑换'],
    sends: 'cmdGiftCodeExchange',
    succeeds: '请在24小时内完成支付',
    refusal: ['ERR_CONVERSION_BUY_OUT', '操作失败，请重试'],
    warning: ['兑换可能已成功', '刷新'],
    truth: [GIFT, '请在24小时内完成支付'],
  },
})
