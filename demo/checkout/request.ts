/*
 * Checks the shape of an order request and brings its two forms into one. Both end up with
 * coupon_list, order_list, the amounts, a balance and a dis_coupon, so the checkout needn't know
 * which was sent.
 */
import { errorCode } from '../../src/core/server/errorCode.ts'
import type { BuyItem } from '../../src/features/checkout/payment/records.ts'
import { listOf, number, optional, shaped, text, textOrNumber } from '../../src/kit/check.ts'
import { fail } from '../frame/commands.ts'

const count = (value: unknown): value is number => number(value) && Number.isInteger(value) && value >= 0

const item = shaped({
  item_id: text,
  store_id: text,
  // A line of zero pieces is refused, while amounts may be 0.
  num: (value: unknown): value is number => count(value) && value > 0,
  speical: shaped({ course_mobile: text }),
  share_uid: optional(text),
  share_id: optional(text),
  page_id: optional(text),
  cashback: optional(number),
  remark_list: optional(listOf(shaped({ name: text, value: text }))),
})

const entry = { supplier_id: text, items: listOf(item) }
export const orderList = listOf(shaped(entry))
const amounts = { total_money: count, pay_money: count, gold: count }

/**
 * Here the amounts and coupons stand inside the order, not beside the list.
 */
const isSingleForm = shaped({
  order_list: listOf(shaped({ ...entry, ...amounts, coupon_list: listOf(textOrNumber) })),
  address_id: text,
})

const isMultipleForm = shaped({
  order_list: orderList,
  address_id: text,
  ...amounts,
  balance: count,
  common_coupon: textOrNumber,
  item_coupons: listOf(textOrNumber),
  dis_coupon: textOrNumber,
})

/** An order request of either form, in one. */
export function readRequest(data: unknown) {
  // An unused coupon field may hold "" or 0, and filter drops both.
  if (isMultipleForm(data)) return { ...data, coupon_list: [data.common_coupon, ...data.item_coupons].filter(Boolean) }
  if (!isSingleForm(data)) fail(errorCode.ERR_MSG_PARAM)
  // Exactly one order is let through, since its amounts are taken for those of the whole purchase.
  const [only, second] = data.order_list
  if (!only || second) fail(errorCode.ERR_MSG_PARAM)
  return { ...only, order_list: [only], address_id: data.address_id, balance: 0, dis_coupon: '' }
}

export type OrderRequest = ReturnType<typeof readRequest>

type SentItem = OrderRequest['order_list'][number]['items'][number]

/** The single form tells nothing of where the buyer came from. */
export type AskedItem = BuyItem & Partial<SentItem>
