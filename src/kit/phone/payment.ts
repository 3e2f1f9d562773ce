import { standIn } from '../emulator/standIn'
import { request } from '../io/http'

export type PaymentResult = 'paid' | 'cancelled' | 'missing' | 'failed'

const NAMES = { wxpay: '微信支付', alipay: '支付宝' }
const MESSAGES: Record<PaymentResult, string> = {
  paid: '',
  cancelled: '用户取消支付',
  missing: '客户端未安装',
  failed: '支付失败',
}

/** Hands a signed order to the payment app and tells how it ended. */
export async function pay({ provider, orderInfo }: { provider: 'wxpay' | 'alipay'; orderInfo: string }) {
  const choice = await standIn({
    title: NAMES[provider],
    lines: ['手机会在这里打开支付应用。浏览器里不会真的付款，请选择结果：'],
    choices: { paid: '已支付', missing: '未安装客户端' },
  })
  const result: PaymentResult = choice === 'paid' ? await settle(orderInfo) : choice || 'cancelled'
  return { result, errMsg: MESSAGES[result] }
}

/** The payment service tells the shop before it tells the app; here it's the demo back end that must know. */
async function settle(orderInfo: string): Promise<'paid' | 'failed'> {
  const reply = await request({ url: '/demo/paid', method: 'POST', data: { orderInfo } }).catch(() => undefined)
  return reply?.statusCode === 200 ? 'paid' : 'failed'
}
