/*
 * Checks the texts and choices that the detail page derives from an order. Each test builds an
 * order or a line with only the fields that matter to it, passes it to one pure function and
 * compares the result, so no page or server is needed.
 */
import { expect, test } from 'vitest'
import { testLine, testOrder } from '@/testing/testOrder'
import { postageOf } from '../order/facts'
import { afterSaleTextOf, codesOf, headOf, offersWholeAfterSale, timesOf, virtualStateOf } from './orderDetail'

/**
 * One second after the epoch, so it is long over. A 0 would not do, as it stands for a period
 * without end.
 */
const PAST = 1

// Minutes are rounded up: 61 seconds give ceil(61 / 60) = 2. The seconds count in the first row
// only.
test.each([
  [0, 61, '等待付款', '剩余2分钟自动关闭'],
  [13, 0, '等待付款', undefined],
  [4, 0, '交易完成', undefined],
  [11, 0, '交易关闭', undefined],
  [12, 0, '交易关闭', '已退款'],
  [14, 0, '交易关闭', '退款中'],
])('the head of an order in progress %i', (progress, seconds, title, note) => {
  const head = headOf(testOrder({ progress }), seconds)
  expect([head.title, head.note]).toEqual([title, note])
})

// An order that waits for shipping opens the button even for an unsupported line, unless that line
// has a refund status. A gift closes it in any case.
test.each([
  ['before the receipt', { progress: 2 }, {}, '申请退款'],
  ['after the receipt', { progress: 3 }, {}, '申请售后'],
  ['past its period', { progress: 3 }, { refund_over_ts: PAST }, ''],
  ['unsupported, but not shipped yet', { progress: 1 }, { support_refund: 0 }, '申请退款'],
  ['already under refund', { progress: 1 }, { support_refund: 0, refund_status: 1 }, ''],
  ['of a gift', { progress: 1, reward_gift: 1 }, {}, ''],
] as const)('the after-sale button of a line %s', (_, order, line, caption) => {
  expect(afterSaleTextOf(testOrder(order), testLine(line))).toBe(caption)
})

// The first line is unsupported and the second is open, which shows that one open line is enough.
// Each change then breaks a single condition.
test('after-sale for the whole order needs a paid order of several lines, one of them open, that is no gift', () => {
  const items = [testLine({ support_refund: 0 }), testLine()]
  expect(offersWholeAfterSale(testOrder({ items }))).toBe(true)
  const closed = items.map((line) => ({ ...line, refund_over_ts: PAST }))
  for (const change of [
    { progress: 0 },
    { progress: 10 },
    { reward_gift: 1 as const },
    { items: [testLine()] },
    { items: closed },
  ])
    expect(offersWholeAfterSale(testOrder({ items, ...change })), JSON.stringify(change)).toBe(false)
})

// The order carries payment, shipping and finish times, yet progress 12 shows neither of the first
// two, and the refund time wins over the finish time of 4. The slice drops the line of the order's
// creation.
test('a refund ends an order in place of its receipt, and an unknown time has no line', () => {
  const refund = { refund_time: new Date(2026, 2, 5, 9, 7, 3).getTime() / 1000 }
  const times = timesOf(testOrder({ progress: 12, pay_time: 2, send_time: 3, finish_time: 4, refund }))
  expect(times.slice(1)).toEqual([{ name: '完成时间', text: '2026-03-05 09:07:03' }])
  expect(timesOf(testOrder({ progress: 10 })).map(({ name }) => name)).toEqual(['下单时间'])
})

// Both lines are of the same goods and differ in their store only. Going through the lines instead
// of the distinct goods would give A, B, A, B.
test('every code of a goods is shown once', () => {
  const items = [testLine({ store_id: '1' }), testLine({ store_id: '2' })]
  const cd_keys = ['A', 'B'].map((cd_key) => ({ id: 'g1', cd_key }))
  expect(codesOf(testOrder({ items, cd_keys })).map(({ code }) => code)).toEqual(['A', 'B'])
})

test.each([
  [3, 2, 1, ''],
  [2, 0, 0, '待支付'],
  [2, 2, 0, '待发货'],
  [2, 2, 1, '已发货'],
])('the virtual part of type %i in progress %i', (type, progress, virual_item_status, text) => {
  const items = [testLine({ type, special: { course_mobile: '', virual_item_status } })]
  expect(virtualStateOf(testOrder({ progress, items }))).toBe(text)
})

// A postage of 0 is a known value and must stay 0; only a missing one gives way to the line's 600.
test("the first line's postage stands in only where the order has none", () => {
  const items = [testLine({ post_fee: 600 })]
  expect([undefined, 0].map((post_fee) => postageOf(testOrder({ items, post_fee })))).toEqual([600, 0])
})
