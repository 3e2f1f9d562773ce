/*
 * Builds the requests that the store starts with by playing each row of a table through the same
 * `newRequest` and `enter` as a live one, with the clock set back by `asOf`. A row's place gives
 * the request its id and shifts its start. No due times are set, and a row that names an unknown
 * order line makes the seeding throw.
 */
import {
  eAfterSaleReason,
  eAfterSaleStatus,
  eAfterSaleType,
  eGoodsStatus,
} from '../../../src/features/orders/after-sale/records.ts'
import { asOf, HOUR } from '../../frame/clock.ts'
import type { ServiceRequest } from './records.ts'
import { enter, lineOf, newRequest, type StageName } from './stages.ts'

interface Seed {
  /**
   * The line counts from 0.
   */
  of: [order_id: string, line: number]
  type: number
  reason: number
  desc: string
  /** The stages after the submission */
  way: StageName[]
  /**
   * Ends the request as finished with a rating, so it belongs on a row whose way ends in
   * `refunded`.
   */
  isRated?: boolean
}

const { refundOnly, refundAndReturn } = eAfterSaleType
const { unwanted, emptyParcel, disliked, notAsDescribed, faulty, wrongGoods, incomplete, other } = eAfterSaleReason
/**
 * The goods are back with the shop, but the money isn't refunded yet.
 */
const RETURNED: StageName[] = ['approved', 'sentBack', 'received']

// biome-ignore format: a table
const SEEDS: Seed[] = [
  { of: ['8600152004', 0], type: refundAndReturn, reason: notAsDescribed, desc: '实物和页面上的图片差别比较大，想退掉。', way: [] },
  { of: ['8600152059', 0], type: refundOnly, reason: unwanted, desc: '孩子爸爸已经买过了，麻烦不要发货。', way: [] },
  { of: ['8600152060', 0], type: refundAndReturn, reason: faulty, desc: '用了两天就坏了，包装都还在。', way: ['approved'] },
  { of: ['8600152060', 1], type: refundAndReturn, reason: wrongGoods, desc: '收到的不是我下单的那一款。', way: ['approved', 'sentBack'] },
  { of: ['8600152061', 0], type: refundOnly, reason: emptyParcel, desc: '包裹里没有这一件，已和客服确认过。', way: ['approved'] },
  { of: ['8600152061', 1], type: refundAndReturn, reason: incomplete, desc: '外盒压坏了，里面也少了配件。', way: RETURNED },
  { of: ['8600152058', 0], type: refundAndReturn, reason: disliked, desc: '对孩子来说太难了，没有拆封。', way: [...RETURNED, 'refunded'] },
  { of: ['8600152061', 2], type: refundOnly, reason: emptyParcel, desc: '漏发了，不用补寄，直接退款就好。', way: ['approved', 'refunded'], isRated: true },
  { of: ['8600152049', 0], type: refundAndReturn, reason: unwanted, desc: '尺码好像拍小了，先申请一下。', way: ['cancelled'] },
  { of: ['8600152060', 2], type: refundOnly, reason: other, desc: '刚买完就降价了。', way: ['rejected'] },
]

function requestFrom({ of: [order_id, line], type, reason, desc, way, isRated }: Seed, place: number): ServiceRequest {
  const [order, item] = lineOf({ order_id, line })
  // Counts from the latest event the order has: finished, else sent, else paid. The first row
  // starts 2 hours after it, the tenth 11 hours.
  const start = (order.finish_time || order.send_time || order.pay_time) + (2 + place) * HOUR
  const goods_status = order.send_time ? eGoodsStatus.received : eGoodsStatus.notReceived
  // Postage comes back only while nothing has been sent: a line of 5000 with 800 postage claims
  // 5800 before sending and 5000 after.
  const postage = order.send_time ? 0 : item.post_fee
  const refund_amount = item.actual_price + postage
  const claim = { type, goods_status, reason, reason_other: '', refund_amount, desc, pics: [], phone: order.mobile }

  const request = asOf(start, () => newRequest(place, [order, item], claim, postage))
  // Has to be set before the stages are entered, because `sentBack` quotes the number in its
  // history entry.
  if (way.includes('sentBack')) request.express_no = `78${start}`
  const stages: StageName[] = ['submitted', ...way]
  // Stages lie 14 hours apart: a full return is submitted at the start, approved after 14 hours,
  // sent back after 28, received after 42 and refunded after 56.
  for (const [step, stage] of stages.entries()) asOf(start + step * 14 * HOUR, () => enter(request, stage))
  // No stage leads to `finished`, so the status is written over the one that `refunded` left.
  if (isRated)
    Object.assign(request, { status: eAfterSaleStatus.finished, rating: { score: 5, comment: '处理得很快' } })
  return request
}

/** The first parent's requests, one or two in every status. They mark their lines in the seeded orders. */
export const seededRequests = () => SEEDS.map(requestFrom)
