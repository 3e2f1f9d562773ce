/*
 * Checks the card for physical and virtual goods and for a refund, whose total of 2200 fen reads
 * ￥22.00.
 */
import { expect, it } from 'vitest'
import { eProductType } from '@/features/mall'
import { testLine } from '@/testing/testOrder'
import { orderCard } from './orderCard'

const { Substantive, Virtual } = eProductType
const cd_keys = [{ id: '1', cd_key: 'AB-12' }]

// biome-ignore format: a table
it.each([
  [Substantive, 1, { code: undefined, tip: '卖家已发货，请注意查看物流信息', hasLogistics: true, pieces: '共5件商品  合计:' }],
  [Virtual, 1, { code: 'AB-12', hasUsage: true, hasLogistics: false, hasAfterSale: false }],
  [Virtual, 3, { code: undefined, tip: '退款￥22.00已返还原支付渠道', hasUsage: false, hasAfterSale: true }],
])('goods of type %i at step %i', (type, param1, card) => {
  // Two lines of 2 and 3 pieces make the 5 in the card, so the sum covers more than the first
  // line.
  const items = [2, 3].map((num) => ({ ...testLine({ type, num }), is_use_way: 1 }))
  expect(orderCard({ order_id: 'o1', items, cd_keys, total: 2200, param1, time: 0 })).toMatchObject(card)
})
