/*
 * Answers a distributor's requests for the orders that count as her sales: a filtered list with
 * totals, and one order in detail. Both start from `salesOf` for the calling member, so an order
 * of someone else is never found. Status and income aren't stored but derived on each request from
 * the order's progress, the clock and the incomes that the ledger holds for it. List and detail
 * share `statusOf` and `ownIncomes` and therefore agree about the same order.
 */
import { sum } from '../../../src/core/format/numbers.ts'
import { errorCode } from '../../../src/core/server/errorCode.ts'
import type { TextId } from '../../../src/core/tables/textIds.ts'
import {
  CREATOR_SHARE,
  DIARY_TARGET,
  type DistributorOrder,
  eDistributorOrderStatus,
  eOrderFilter,
} from '../../../src/features/distributor/orders/records.ts'
import { eTimeType, rangeOfChip } from '../../../src/features/distributor/time-filter/timeChips.ts'
import { eOrderProgress } from '../../../src/features/orders/records.ts'
import { eIncomeType } from '../../../src/features/promotion/income/records.ts'
import { listOf, number, text } from '../../../src/kit/check.ts'
import { maskedPhone, userById } from '../../account/users.ts'
import { DAY, now } from '../../frame/clock.ts'
import { fail, on } from '../../frame/commands.ts'
import { pageOf } from '../../frame/paging.ts'
import type { Order } from '../../orders/records.ts'
import {
  amountOf,
  type Income,
  incomesOfOrder,
  saleOf,
  salesOf,
  settlementTime,
} from '../../promotion/ledger/ledger.ts'
import { requireMember } from '../members.ts'
import { isWithin } from './times.ts'

const { toSettle, settled, shipOverdue, logisticsError, refunded } = eDistributorOrderStatus

/** After the payment an order is overdue from the first of these on, and must be shipped by the second. */
const TIME_TO_SHIP = 2 * DAY
/**
 * Also counted from the payment, not from the moment the order became overdue.
 */
const LAST_TIME_TO_SHIP = 5 * DAY
const THREAD_TARGET = 1

/**
 * A filter without an entry here lets every status through, refunded ones included.
 */
const STATES_OF_FILTER: Partial<Record<number, number[]>> = {
  [eOrderFilter.toSettle]: [toSettle],
  [eOrderFilter.settled]: [settled],
  [eOrderFilter.abnormal]: [shipOverdue, logisticsError],
}

const nameOf = (uid: string) => userById(uid)?.name ?? ''
/**
 * Creator rewards are left out even when the member herself owns them; `rowOf` lists them under
 * `others`.
 */
const ownIncomes = ({ order_id }: Order, uid: string) =>
  incomesOfOrder(order_id).filter(({ owner, type }) => owner === uid && type !== eIncomeType.creatorReward)
/**
 * The latest settlement among the order's incomes, whoever owns them. It is 0 while none has
 * settled or when there are none, and callers use that 0 as "not yet".
 */
const settledAt = ({ order_id }: Order) => Math.max(0, ...incomesOfOrder(order_id).map((income) => income.settledAt))

/**
 * The order of the checks decides: a refund outranks a settlement, and a settlement outranks a
 * logistics error. Only an order that still waits to be shipped can be overdue: paid three days
 * ago, it is past the two days and gives `shipOverdue`; once sent, it falls back to `toSettle`.
 */
function statusOf(order: Order): number {
  if (order.progress === eOrderProgress.refunded) return refunded
  if (settledAt(order)) return settled
  if (order.hasLogisticsError) return logisticsError
  return order.progress === eOrderProgress.toShip && now() > order.pay_time + TIME_TO_SHIP ? shipOverdue : toSettle
}

const creatorShare = (reward: Income) => ({
  type: CREATOR_SHARE,
  income: amountOf([reward]),
  user_name: nameOf(reward.owner),
  target_type: saleOf(reward).share.page_id.startsWith('d') ? DIARY_TARGET : THREAD_TARGET,
})

function rowOf(order: Order, uid: string): DistributorOrder {
  const { order_id, items } = order
  const own = ownIncomes(order, uid)
  const status = statusOf(order)
  const rewards = incomesOfOrder(order_id).filter(({ type }) => type === eIncomeType.creatorReward)
  // `over_ts` is the number of seconds left to ship, not an instant. Three days after the payment
  // it stands for two days. Past the fifth day it stays at 1, so that an overdue order never shows
  // the 0 of the others.
  return {
    ...{ order_id, status, ts: order.create_time, user_name: nameOf(order.uid) },
    item_icon: items[0]?.pic ?? '',
    item_name: items.map(({ title }) => title).join('、'),
    item_count: sum(items.map(({ num }) => num)),
    total_price: order.total,
    self_income_sum: amountOf(own),
    over_ts: status === shipOverdue ? Math.max(1, order.pay_time + LAST_TIME_TO_SHIP - now()) : 0,
    income: { self: own.map((income) => ({ income: amountOf([income]) })), others: rewards.map(creatorShare) },
  }
}

function stepsOf(order: Order) {
  const steps: { ts: number; text: TextId }[] = [
    { ts: order.pay_time, text: 'fenxiao_order_logistics_info1' },
    { ts: order.send_time, text: 'fenxiao_order_logistics_info2' },
    { ts: order.finish_time, text: 'fenxiao_order_logistics_info3' },
    { ts: settledAt(order), text: 'fenxiao_order_logistics_info6' },
    { ts: order.refund?.refund_time ?? 0, text: 'fenxiao_order_logistics_info4' },
  ]
  // Drops the steps that haven't happened, whose time is 0, and those dated in the future. The
  // rest keep the order of the array and aren't sorted by time.
  return steps.filter(({ ts }) => ts > 0 && ts <= now())
}

const FILTER = { key_word: text, ts_type: number, ts: listOf(number), status: number, anchor: text, page_size: number }

on('cmdMyDistributorFilter', { takes: FILTER }, ({ data, user }) => {
  const { uid } = requireMember(user)
  const all = salesOf(uid).map((order) => rowOf(order, uid))
  // Works on all her rows, before range and key word, so the three counts for the tabs stay the
  // same whatever else is filtered.
  const under = (filter: number) => all.filter(({ status }) => STATES_OF_FILTER[filter]?.includes(status) ?? true)
  // The `ts` that the app sends is read only for the custom type; any other type takes its range
  // from the chip.
  const range = data.ts_type === eTimeType.custom ? data.ts : rangeOfChip(data.ts_type)
  // The range applies to the time of creation, not of payment. An empty key word is contained in
  // any text and so filters nothing.
  const found = under(data.status)
    .filter(({ ts }) => isWithin(ts, range))
    .filter((row) => [row.item_name, row.user_name, row.order_id].some((words) => words.includes(data.key_word.trim())))
  const { entries, anchor } = pageOf(found, data.anchor, data.page_size)
  // The count and the income cover all the found rows, not just the page in `list`.
  return {
    list: entries,
    anchor,
    total_count: found.length,
    total_income: sum(found.map(({ self_income_sum }) => self_income_sum)),
    count_settle: under(eOrderFilter.toSettle).length,
    count_finish: under(eOrderFilter.settled).length,
    count_error: under(eOrderFilter.abnormal).length,
  }
})

on('cmdDistributorRrderDetails', { takes: { order_id: text } }, ({ data, user }) => {
  const { uid } = requireMember(user)
  // Searching only her own sales makes an order of another distributor look the same as an unknown
  // id.
  const order = salesOf(uid).find(({ order_id }) => order_id === data.order_id) ?? fail(errorCode.ERR_TARGET_NOT_EXISTS)
  // `post_fee` is divided by 100 and sent as text: 1050 becomes "10.50", and a missing fee "0.00".
  // While nothing has settled, `settledAt` gives 0 and `income_ts` falls back to `settlementTime`.
  return {
    city: [order.province, order.city, order.district].filter(Boolean).join(' '),
    name: nameOf(order.uid),
    phone: maskedPhone(order.mobile),
    items: order.items.map(({ pic, title, price, num, attr1, attr2 }) => ({
      ...{ icon: pic, name: title, price, num },
      attr1: attr1[1],
      attr2: attr2?.[1] ?? '',
    })),
    express_price: ((order.post_fee ?? 0) / 100).toFixed(2),
    total_price: order.total,
    income: amountOf(ownIncomes(order, uid)),
    income_status: statusOf(order),
    income_ts: settledAt(order) || settlementTime(order),
    express_list: stepsOf(order),
  }
})
