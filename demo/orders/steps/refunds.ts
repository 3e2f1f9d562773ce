import { sum } from '../../../src/core/format/numbers.ts'
import { eProductType } from '../../../src/features/mall/enums.ts'
import { eOrderProgress } from '../../../src/features/orders/records.ts'
import { split } from '../../checkout/pricing.ts'
import { now } from '../../frame/clock.ts'
import { refundIncomes } from '../../promotion/ledger/settlement.ts'
import { changePurse, takeBack } from '../../wallet/purse.ts'
import { type Order, type OrderItem, REFUND_DONE, REFUND_UNDER_WAY } from '../records.ts'

// What after-sale does to an order

const { toShip, toReceive, toReview, reviewed, refunding, refunded } = eOrderProgress
const FEN_FOR_A_COIN = 1000

const isRefunded = ({ refund_status }: OrderItem) => refund_status === REFUND_DONE

/** The line has an open or a refunded request. */
export const isUnderRefund = (item: OrderItem) => isRefunded(item) || REFUND_UNDER_WAY.includes(item.refund_status ?? 0)

/** The `support_refund` that the buyer is told. Whether the period is over is another matter. */
export function supportsRefund({ pay_time, send_time, reward_gift }: Order, item: OrderItem) {
  const isUsedUp = send_time > 0 && (item.type === eProductType.Course || item.type === eProductType.Virtual)
  return Boolean(item.support_refund) && pay_time > 0 && !reward_gift && !isUsedUp && !isUnderRefund(item)
}

/** The part of a line's `actual_price` that was paid from the balance */
export function balanceShareOf({ balance, items }: Order, item: OrderItem) {
  const prices = items.map(({ actual_price }) => actual_price)
  return split(Math.min(balance, sum(prices)), prices)[items.indexOf(item)] ?? 0
}

/** The progress of a paid order, as its lines now stand */
export function progressByLines({ items, send_time, finish_time }: Order) {
  if (items.every(isRefunded)) return refunded
  if (finish_time) {
    const open = items.filter((item) => !isUnderRefund(item))
    return open.length > 0 && open.every(({ comment_id }) => comment_id) ? reviewed : toReview
  }
  if (items.every(isUnderRefund)) return refunding
  return send_time ? toReceive : toShip
}

/** The one way to change a line's `refund_status`: the order's progress follows. */
export function setRefundStatus(order: Order, item: OrderItem, status: number | null) {
  // Steps that fell due while the order was held up are not taken in the past.
  if (order.progress === refunding) {
    for (const [step, at] of Object.entries(order.due)) order.due[step] = Math.max(at, now())
  }
  item.refund_status = status
  order.progress = progressByLines(order)
  if (order.progress === refunded) order.refund = { refund_time: now() }
}

/** The coins that an order is worth to its buyer: none before the receipt, and none for a refunded line. */
export function purchaseCoins({ items, finish_time, reward_gift }: Order) {
  if (!finish_time || reward_gift) return 0
  const worth = sum(items.filter((item) => !isRefunded(item)).map(({ price, num }) => price * num))
  return Math.floor(worth / FEN_FOR_A_COIN)
}

/**
 * Pays `amount` back, first to the balance as far as the line came from there, and takes back all that the line has
 * earned: commissions, the cash back of its link and its purchase coins.
 */
export function refundLine(order: Order, item: OrderItem, amount: number) {
  const { uid, order_id, items, shares } = order
  const line = items.indexOf(item)
  const coinsBefore = purchaseCoins(order)
  changePurse(uid, 'balance', Math.min(amount, balanceShareOf(order, item)), `订单退款（${order_id}）`)
  setRefundStatus(order, item, REFUND_DONE)
  refundIncomes(order, line)
  takeBack(uid, 'balance', shares[line]?.cashBack ?? 0, `退款收回返现（${order_id}）`)
  takeBack(uid, 'gold', coinsBefore - purchaseCoins(order), `退款收回奖励（${order_id}）`)
}

type UnaskedListener = (order: Order, item: OrderItem, amount: number) => void
const unaskedListeners: UnaskedListener[] = []

/** Hands `listener` each line that the shop has refunded without a request. */
export const onRefundedUnasked = (listener: UnaskedListener) => void unaskedListeners.push(listener)

export const canRefundUnasked = ({ pay_time, reward_gift, items }: Order) =>
  pay_time > 0 && !reward_gift && !items.every(isUnderRefund)

/** Lines with an open request are left to that request. */
export function refundUnasked(order: Order) {
  for (const item of order.items.filter((line) => !isUnderRefund(line))) {
    const amount = item.actual_price + (order.send_time ? 0 : item.post_fee)
    refundLine(order, item, amount)
    for (const listener of unaskedListeners) listener(order, item, amount)
  }
}
