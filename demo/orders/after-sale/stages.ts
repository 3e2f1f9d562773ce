/*
 * Defines the stages of a request as data and applies them. `newRequest` makes a request without
 * history, and `enter` then puts it into one stage after another, changing the request and the
 * order line together. A request stores just the order's id and the line's place, so `lineOf`
 * looks both up again each time.
 */
import {
  eAfterSaleStatus,
  eAfterSaleStep,
  eAfterSaleType,
  type SaleServiceClaim,
} from '../../../src/features/orders/after-sale/records.ts'
import { now } from '../../frame/clock.ts'
import { orderById } from '../orders.ts'
import { type Order, type OrderItem, REFUND_DONE } from '../records.ts'
import { setRefundStatus } from '../steps/refunds.ts'
import type { ServiceRequest } from './records.ts'

// What each stage writes into a request and its line. Money and time are the business of requests.ts.

interface Stage {
  /**
   * Stages can share a status: `approved` and `begunByShop` do, and so do both rejections. The
   * status alone doesn't tell which stage was entered.
   */
  status: number
  /** The line's `refund_status` */
  line: number | null
  /** What it adds to the history, the oldest first */
  steps(request: ServiceRequest): [step: number, desc: string][]
}

const { submitted, auditing, approved, rejected, sentBack, refunded, finished, closed, begunByShop } = eAfterSaleStep

/**
 * The line keeps the difference between the two rejections: 3 when the request is refused, 4 when
 * the returned goods are.
 */
const rejection = (line: number, why: string): Stage => ({
  status: eAfterSaleStatus.rejected,
  line,
  steps: () => [
    [rejected, why],
    [closed, '服务单已关闭，如有疑问请联系客服'],
  ],
})

const RETURNS_TO = '浙江省杭州市余杭区良睦路 18 号 3 号仓，售后组收，0571-88000018'

const approval = ({ type }: ServiceRequest) =>
  type === eAfterSaleType.refundOnly
    ? '商家已同意退款，款项将原路退回'
    : `商家已同意退货，请寄回商品并填写快递单号。寄至：${RETURNS_TO}`

/**
 * `satisfies` checks each stage but keeps the exact keys, from which `StageName` is made. A stage
 * whose line is null frees the line for a new request.
 */
const STAGES = {
  submitted: {
    status: eAfterSaleStatus.submitted,
    line: 1,
    steps: () => [
      [submitted, '您的服务单已提交'],
      [auditing, '等待商家审核'],
    ],
  },
  begunByShop: {
    status: eAfterSaleStatus.approved,
    line: REFUND_DONE,
    steps: () => [[begunByShop, '商家主动为您退款']],
  },
  cancelled: { status: eAfterSaleStatus.cancelled, line: null, steps: () => [[closed, '您已取消售后申请']] },
  approved: { status: eAfterSaleStatus.approved, line: 2, steps: (request) => [[approved, approval(request)]] },
  rejected: rejection(3, '申请原因不明确，请补充说明后重新申请'),
  sentBack: {
    status: eAfterSaleStatus.sentBack,
    line: 2,
    // Reads the number at the moment of entering, so it must be on the request by then.
    steps: ({ express_no }) => [[sentBack, `您已寄回商品，快递单号：${express_no}`]],
  },
  received: { status: eAfterSaleStatus.received, line: 2, steps: () => [] },
  returnRejected: rejection(4, '寄回的商品有使用痕迹，不符合退货条件'),
  refunded: {
    status: eAfterSaleStatus.toRate,
    line: REFUND_DONE,
    // An amount of 1234 reads as ￥12.34.
    steps: ({ refund_amount }) => [
      [refunded, `退款￥${(refund_amount / 100).toFixed(2)}已原路退回`],
      [finished, '本次售后已完成，感谢您的耐心等待'],
    ],
  },
} satisfies Record<string, Stage>

export type StageName = keyof typeof STAGES

/**
 * Throws on a missing order or line, so callers can use both without a check.
 */
export function lineOf({ order_id, line }: Pick<ServiceRequest, 'order_id' | 'line'>): [Order, OrderItem] {
  const order = orderById(order_id)
  const item = order?.items[line]
  if (!order || !item) throw new Error(`Order ${order_id} has no line ${line}`)
  return [order, item]
}

/**
 * Doesn't check that the stage may follow the current one; the caller has to pick an open one.
 */
export function enter(request: ServiceRequest, name: StageName) {
  const { status, line, steps }: Stage = STAGES[name]
  const [order, item] = lineOf(request)
  request.status = status
  // Each entry goes to the front, so steps listed oldest first end up newest first.
  for (const [step, desc] of steps(request)) request.list.unshift({ status: step, ts: now(), desc })
  item.refund_id = line === null ? undefined : request.apply_id
  setRefundStatus(order, item, line)
}

const FIRST_NUMBER = 5_200_310_001

/** The request of that place in the store, before its first stage */
export function newRequest(
  place: number,
  [order, item]: [Order, OrderItem],
  claim: SaleServiceClaim,
  refund_fee = 0,
): ServiceRequest {
  // The claim is spread first, so that its fields can't replace the id, owner or status. The item
  // must be the order's own object: for a copy `indexOf` gives -1, and `lineOf` would throw later.
  return {
    ...claim,
    ...{ apply_id: String(FIRST_NUMBER + place), uid: order.uid, order_id: order.order_id },
    ...{ line: order.items.indexOf(item), refund_fee, create_time: now() },
    ...{ status: eAfterSaleStatus.submitted, change_times: 0, express_no: '', list: [] },
  }
}
