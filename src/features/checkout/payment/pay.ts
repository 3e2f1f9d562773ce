import { eEventType, sendEvent } from '@/core/base/customEvent'
import { checkRsp, ignoreNoAnswer, sendRequest, tellRefusal } from '@/core/client/requests'
import type { Payment, PaymentResult } from '@/kit/host'
import { hideLoading, showLoading, toast } from '@/kit/overlays'
import { pay as askPaymentApp } from '@/kit/phone/payment'
import { ePayway, type Payway, type WxOrderInfo } from './records'

const APP_CHANNEL = 2

const PAY_FAILED = '支付失败'

interface Options {
  /** The code of a WeChat authorisation in the web edition */
  wxCode?: string
  /** The order buys balance. */
  isTopUp?: boolean
  /** Tells of the server's refusal; left out, as for any command */
  onRefused?: (code: number) => unknown
}

/**
 * Pays orders that exist, and answers how that ended. The outcome goes to all screens as COMMODITY_PAY_SUCCESS or
 * COMMODITY_PAY_FAIL; a payment that can't start ends with a toast and neither of them.
 */
export async function pay(
  order_list: string[],
  pay_way: Payway,
  { wxCode = '', isTopUp = false, onRefused = tellRefusal }: Options = {},
): Promise<PaymentResult | undefined> {
  const params = { param1: wxCode, param2: '', param3: isTopUp ? 'balance' : '' }
  const request = { order_list, pay_way, channel: APP_CHANNEL, wx_code: '', ...params }
  showLoading({ mask: true })
  const reply = await sendRequest('shopOrder3rdPay', request).catch(ignoreNoAnswer).finally(hideLoading)
  if (!reply) return
  if (!checkRsp(reply)) return void (await onRefused(reply.retcode))
  if (!reply.body.wx_order) return void toast({ title: PAY_FAILED })

  const { result } = await askPaymentApp(paymentOf(pay_way, reply.body.wx_order))
  if (result === 'missing' && pay_way === ePayway.wechat) {
    toast({ title: '微信未安装，请安装最新版本', position: 'bottom' })
    return result
  }
  if (result === 'failed') toast({ title: PAY_FAILED })
  sendEvent(result === 'paid' ? eEventType.COMMODITY_PAY_SUCCESS : eEventType.COMMODITY_PAY_FAIL)
  return result
}

function paymentOf(payway: Payway, order: WxOrderInfo): Payment {
  if (payway === ePayway.alipay) return { provider: 'alipay', orderInfo: order.package ?? '' }
  const { appid, noncestr, partnerid, prepayid, timestamp, sign } = order
  const signed = { appid, noncestr, package: 'Sign=WXPay', partnerid, prepayid, timestamp: String(timestamp), sign }
  return { provider: 'wxpay', orderInfo: JSON.stringify(signed) }
}
