import { host } from '#host'
import type { Payment, PaymentResult } from '../host'

const MESSAGES: Record<PaymentResult, string> = {
  paid: '',
  cancelled: '用户取消支付',
  missing: '客户端未安装',
  failed: '支付失败',
}

/** Hands a signed order to the payment app and tells how it ended. */
export async function pay(payment: Payment) {
  const result = await host.pay(payment)
  return { result, errMsg: MESSAGES[result] }
}
