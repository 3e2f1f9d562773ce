import { unixNow } from '@/core/format/time'

/** Whether a line of an order may still ask for after-sale service. */
export function aloneShopIsAfterSale(line: { support_refund?: boolean | number; refund_over_ts: number }): boolean {
  return Boolean(line.support_refund) && (line.refund_over_ts === 0 || line.refund_over_ts > unixNow())
}

type Texts = Record<number, string>

const textIn = (texts: Texts) => (status: number) => texts[status] ?? ''

/** How an after-sale request stands, in one line. */
export const getShowText = textIn({
  1: '等待商家审核',
  2: '商家已通过审核',
  3: '商品已寄回，等待商家处理',
  4: '商品已寄回，等待商家处理',
  5: '售后已完成，期待您的评价',
  6: '售后已完成',
  10: '您已取消申请',
  20: '商家未通过审核',
})

/** What lies behind an after-sale request. */
export const getShowTitleBefareText = textIn({
  1: '申请成功',
  2: '审核通过',
  3: '买家寄回',
  4: '买家寄回',
  5: '审核通过',
  6: '审核通过',
  10: '取消申请',
  20: '审核不通过',
})

const finished: Texts = { 3: '售后完成', 4: '售后完成', 5: '售后完成', 6: '售后完成', 10: '售后关闭', 20: '售后关闭' }

/** What comes next in a request for a refund and a return. */
export const getShowTitleAfterText = textIn({ 1: '等待审核', 2: '买家寄回', ...finished })

/** What comes next in a request for a refund alone. */
export const getRefundTitleAfterText = textIn({ 1: '等待审核', 2: '售后完成', ...finished })

/** A step in the history of an after-sale request. */
export const getShowTitleListText = textIn({
  1: '提交申请',
  2: '等待审核',
  3: '审核通过',
  4: '审核不通过',
  5: '买家寄回',
  6: '退款完成',
  7: '售后完成',
  8: '售后关闭',
  9: '后台发起',
})
