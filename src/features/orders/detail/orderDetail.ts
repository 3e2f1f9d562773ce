import { sumOf } from '@/core/format/numbers'
import { timestampToFormatString } from '@/core/format/time'
import { eProductType } from '@/features/mall'
import { aloneShopIsAfterSale } from '../order/facts'
import {
  eOrderProgress,
  REFUND_DONE,
  REFUND_FAILED,
  REFUND_UNDER_WAY,
  type ShopOrder,
  type ShopOrderItem,
} from '../records'

const { unpaid, toShip, toReceive, toReview, reviewed, cancelled, autoClosed, refunded, paying, refunding } =
  eOrderProgress

const isAt = ({ progress }: ShopOrder, ...stages: number[]) => stages.includes(progress)

export const isShipped = (order: ShopOrder) => isAt(order, toReceive, toReview, reviewed)

/** What stands at the top of an order; `secondsToPay` counts only while it is unpaid. */
export function headOf(order: ShopOrder, secondsToPay: number): { icon: string; title: string; note?: string } {
  const minutes = Math.ceil(secondsToPay / 60)
  if (isAt(order, unpaid)) return { icon: 'pay', title: '等待付款', note: `剩余${minutes}分钟自动关闭` }
  if (isAt(order, paying)) return { icon: 'pay', title: '等待付款' }
  if (isAt(order, toShip)) return { icon: 'parcel', title: '等待发货' }
  if (isAt(order, toReceive)) return { icon: 'sent', title: '等待收货' }
  if (isAt(order, toReview, reviewed)) return { icon: 'check', title: '交易完成' }
  const notes: Record<number, string> = { [refunded]: '已退款', [refunding]: '退款中' }
  return { icon: 'cancel', title: '交易关闭', note: notes[order.progress] }
}

/** The amounts that were taken off the total */
export function deductionsOf({ gold, coupon_list, balance }: ShopOrder) {
  return [
    { name: '金币抵扣', fen: gold },
    { name: '优惠券', fen: sumOf(coupon_list, ({ use_value }) => use_value) },
    { name: '余额抵扣', fen: balance },
  ].filter(({ fen }) => fen > 0)
}

/** A time that the order doesn't know yet, as just after a cancel on the screen, has no line. */
export function timesOf(order: ShopOrder) {
  const isOver = isAt(order, toReview, reviewed, cancelled, autoClosed, refunded, refunding)
  return [
    { name: '下单时间', instant: order.create_time },
    { name: '付款时间', instant: isAt(order, toShip) || isShipped(order) ? order.pay_time : 0 },
    { name: '发货时间', instant: isShipped(order) ? order.send_time : 0 },
    { name: '完成时间', instant: isOver ? order.refund?.refund_time || order.finish_time : 0 },
  ]
    .filter(({ instant }) => instant)
    .map(({ name, instant }) => ({ name, text: timestampToFormatString(instant) }))
}

export const coursePhoneOf = ({ items: [first], mobile }: ShopOrder) => first?.special.course_mobile || mobile

/** The exchange codes with the goods that they belong to, each once, however many lines a goods has. */
export function codesOf({ items, cd_keys = [] }: ShopOrder) {
  const titles = new Map(items.map(({ item_id, title }) => [item_id, title]))
  return [...titles].flatMap(([goodsId, title]) =>
    cd_keys.filter(({ id }) => id === goodsId).map(({ cd_key }) => ({ title, code: cd_key })),
  )
}

/** How the virtual part of a goods stands that also comes in a parcel; '' for any other goods. */
export function virtualStateOf({ items: [first], progress }: ShopOrder) {
  if (first?.type !== eProductType.SubstantiveAndVirtual) return ''
  if (progress === unpaid) return '待支付'
  return first.special.virual_item_status === 1 ? '已发货' : '待发货'
}

export function refundTextOf({ refund_status }: ShopOrderItem) {
  if (REFUND_UNDER_WAY.includes(refund_status ?? 0)) return '退款中'
  if (REFUND_FAILED.includes(refund_status ?? 0)) return '退款失败'
  return refund_status === REFUND_DONE ? '已退款' : ''
}

/** The caption of a line's after-sale button; '' when it has none. */
export function afterSaleTextOf(order: ShopOrder, line: ShopOrderItem) {
  const isOpen = aloneShopIsAfterSale(line) || (isAt(order, toShip) && !line.refund_status)
  if (order.reward_gift || !isOpen) return ''
  return isAt(order, toReview, reviewed, refunded) ? '申请售后' : '申请退款'
}

export const offersWholeAfterSale = (order: ShopOrder) =>
  order.items.length > 1 &&
  !order.reward_gift &&
  !isAt(order, unpaid, cancelled) &&
  order.items.some(aloneShopIsAfterSale)
