/*
 * Checks which hint an order gets from its progress and its lines.
 */
import { expect, it } from 'vitest'
import { testLine, testOrder } from '@/testing/testOrder'
import { hintOf } from './hint'

const unsupported = testLine({ support_refund: 0 })
const expired = testLine({ support_refund: 1, refund_over_ts: 1000 })
const endless = testLine({ support_refund: 1, refund_over_ts: 0 })

// An order without lines gets the hint even at progress 1, where one with lines gets none. Mixed
// reasons give none either, since neither holds for every line.
it.each([
  ['unshipped', 1, [unsupported], undefined],
  ['without an end', 3, [endless], undefined],
  ['closed for different reasons', 3, [unsupported, expired], undefined],
  ['without lines', 1, [], '该商品不支持售后服务'],
  ['without after-sale', 3, [unsupported], '该商品不支持售后服务'],
  ['past its period', 3, [expired, expired], '该商品已超过服务期'],
])('the hint of an order that is %s', (_, progress, items, text) => {
  expect(hintOf(testOrder({ progress, items }))?.text).toBe(text)
})
