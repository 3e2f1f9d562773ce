import { text } from '../../src/kit/check.ts'
import { on } from '../frame/commands.ts'
import { goodsById } from '../mall/goods.ts'
import { detailOf } from '../mall/views.ts'

const BY_COUPON = 2

/** Every goods page asks, so it refuses nobody: others than distributors are just told of no commission. */
on('marketPromotionDetail', { takes: { item_id: text } }, ({ data, user }) => {
  const goods = goodsById(data.item_id)
  const income_range = goods && detailOf(goods, user).dis_income
  return { type: BY_COUPON, earning: Math.max(0, ...(income_range ?? [])), income_range }
})
