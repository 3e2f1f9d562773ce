import { eEventType, sendEvent } from '@/core/app/customEvent'
import { submit } from '@/core/server/client'
import type { Payment } from '@/kit/host'
import { hideLoading, showLoading, toast } from '@/kit/overlays'
import { pay as askPaymentApp } from '@/kit/phone/payment'
import { ePayway, type Payway, type WxOrderInfo } from './records'

const APP_CHANNEL = 2

/**
 * Pays orders that exist. The outcome goes to all screens as COMMODITY_PAY_SUCCESS or COMMODITY_PAY_FAIL; a payment
 * that can't start ends with a toast and neither of them.
 */
export async function pay(order_list: string[], pay_way: Payway, param1 = '', param2 = '', param3 = '') {
  const request = { order_list, pay_way, channel: APP_CHANNEL, wx_code: '', param1, param2, param3 }
  showLoading({ mask: true })
  const body = await submit('shopOrder3rdPay', request).finally(hideLoading)
  if (!body) return
  if (!body.wx_order) return toast({ title: '支付失败' })

  const { result } = await askPaymentApp(paymentOf(pay_way, body.wx_order))
  if (result === 'missing' && pay_way === ePayway.wechat) {
    toast({ title: '微信未安装，请安装最新版本', position: 'bottom' })
  } else {
    sendEvent(result === 'paid' ? eEventType.COMMODITY_PAY_SUCCESS : eEventType.COMMODITY_PAY_FAIL)
  }
}

function paymentOf(payway: Payway, order: WxOrderInfo): Payment {
  if (payway === ePayway.alipay) return { provider: 'alipay', orderInfo: order.package ?? '' }
  const { appid, noncestr, partnerid, prepayid, timestamp, sign } = order
  const signed = { appid, noncestr, package: 'Sign=WXPay', partnerid, prepayid, timestamp: String(timestamp), sign }
  return { provider: 'wxpay', orderInfo: JSON.stringify(signed) }
}
