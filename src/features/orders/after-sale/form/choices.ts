/*
 * Holds the options of the application form, each a server value with its text. The types and
 * goods statuses are fixed, while the reasons depend on the chosen type.
 */
import { eAfterSaleReason, eAfterSaleType, eGoodsStatus } from '../records'

export interface Choice {
  value: number
  text: string
}

export const TYPES: Choice[] = [
  { value: eAfterSaleType.refundOnly, text: '我要退款（无需退货）' },
  { value: eAfterSaleType.refundAndReturn, text: '我要退款退货' },
]

export const GOODS_STATUSES: Choice[] = [
  { value: eGoodsStatus.notReceived, text: '未收到货' },
  { value: eGoodsStatus.received, text: '已收到货' },
]

const REFUND_REASONS: Choice[] = [
  { value: eAfterSaleReason.neverArrived, text: '快递一直未送达' },
  { value: eAfterSaleReason.shippedLate, text: '未按承诺时间发货' },
  { value: eAfterSaleReason.untracked, text: '快递无跟踪记录' },
  { value: eAfterSaleReason.emptyParcel, text: '空包裹' },
  { value: eAfterSaleReason.outOfStock, text: '缺货' },
]

const RETURN_REASONS: Choice[] = [
  { value: eAfterSaleReason.disliked, text: '不喜欢、效果不好' },
  { value: eAfterSaleReason.notAsDescribed, text: '货物与描述不符' },
  { value: eAfterSaleReason.faulty, text: '质量问题' },
  { value: eAfterSaleReason.wrongGoods, text: '卖家发错货' },
  { value: eAfterSaleReason.incomplete, text: '商品少件、破损' },
]

/**
 * Both lists have seven entries: five of their own between a shared first and last. Any type but a
 * refund without return gets the return reasons.
 */
export const reasonsFor = (type: number): Choice[] => [
  { value: eAfterSaleReason.unwanted, text: '多拍、错拍、不想要' },
  ...(type === eAfterSaleType.refundOnly ? REFUND_REASONS : RETURN_REASONS),
  { value: eAfterSaleReason.other, text: '其他' },
]

/**
 * Gives undefined for a value that isn't offered, which the form uses to notice a choice not yet
 * made.
 */
export const textOf = (choices: Choice[], chosen: number) => choices.find(({ value }) => value === chosen)?.text
