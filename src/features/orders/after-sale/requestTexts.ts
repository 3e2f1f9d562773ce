import { eAfterSaleStatus, eAfterSaleStep } from './records'

type Texts = Record<number, string>

const textIn = (texts: Texts) => (status: number) => texts[status] ?? ''

const { submitted, approved, sentBack, received, toRate, finished, cancelled, rejected } = eAfterSaleStatus

/** How an after-sale request stands, in one line. */
export const getShowText = textIn({
  [submitted]: '等待商家审核',
  [approved]: '商家已通过审核',
  [sentBack]: '商品已寄回，等待商家处理',
  [received]: '商品已寄回，等待商家处理',
  [toRate]: '售后已完成，期待您的评价',
  [finished]: '售后已完成',
  [cancelled]: '您已取消申请',
  [rejected]: '商家未通过审核',
})

/** What lies behind an after-sale request. */
export const getShowTitleBefareText = textIn({
  [submitted]: '申请成功',
  [approved]: '审核通过',
  [sentBack]: '买家寄回',
  [received]: '买家寄回',
  [toRate]: '审核通过',
  [finished]: '审核通过',
  [cancelled]: '取消申请',
  [rejected]: '审核不通过',
})

const lastStages: Texts = {
  [sentBack]: '售后完成',
  [received]: '售后完成',
  [toRate]: '售后完成',
  [finished]: '售后完成',
  [cancelled]: '售后关闭',
  [rejected]: '售后关闭',
}

/** What comes next in a request for a refund and a return. */
export const getShowTitleAfterText = textIn({ [submitted]: '等待审核', [approved]: '买家寄回', ...lastStages })

/** What comes next in a request for a refund alone. */
export const getRefundTitleAfterText = textIn({ [submitted]: '等待审核', [approved]: '售后完成', ...lastStages })

/** A step in the history of an after-sale request. */
export const getShowTitleListText = textIn({
  [eAfterSaleStep.submitted]: '提交申请',
  [eAfterSaleStep.auditing]: '等待审核',
  [eAfterSaleStep.approved]: '审核通过',
  [eAfterSaleStep.rejected]: '审核不通过',
  [eAfterSaleStep.sentBack]: '买家寄回',
  [eAfterSaleStep.refunded]: '退款完成',
  [eAfterSaleStep.finished]: '售后完成',
  [eAfterSaleStep.closed]: '售后关闭',
  [eAfterSaleStep.begunByShop]: '后台发起',
})
