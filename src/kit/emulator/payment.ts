import type { Payment, PaymentResult } from '../host'
import { request } from '../io/http'
import { standIn } from './standIn'

const NAMES = { wxpay: '微信支付', alipay: '支付宝' }

export async function pay({ provider, orderInfo }: Payment): Promise<PaymentResult> {
  const choice = await standIn({
    title: NAMES[provider],
    lines: ['手机会在这里打开支付应用。浏览器里不会真的付款，请选择结果：'],
    choices: { paid: '已支付', missing: '未安装客户端' },
  })
  return choice === 'paid' ? settle(orderInfo) : choice || 'cancelled'
}

/** The payment service tells the shop before it tells the app; here it's the demo back end that must know. */
async function settle(orderInfo: string): Promise<PaymentResult> {
  const reply = await request({ url: '/demo/paid', method: 'POST', data: { orderInfo } }).catch(() => undefined)
  return reply?.statusCode === 200 ? 'paid' : 'failed'
}
