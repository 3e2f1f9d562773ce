import { MISSING } from '@/core/use/useRecord'
import {
  type BuyTogetherGroup,
  type OrderedGoods,
  queryProductDetail,
  querySimpleProductDetail,
  type Remark,
  type SettlementLine,
  sendGetTypeOrderList,
} from '@/features/mall'
import type { Query } from '@/kit/pages'
import { type GoldRules, loadGoldRules } from '../pricing/gold'
import { type BuyProductDetail, type OrderBlock, prepareLine } from '../pricing/lines'
import { loadPurse, type Purse } from '../pricing/purse'

/** What the server knows of an order before it is made. */
export interface LoadedOrder {
  /** The suppliers' groups, then each line without a supplier */
  blocks: OrderBlock[]
  /** The lines whose SKU is gone. While there is one, nothing can be bought. */
  soldOut: OrderedGoods[]
  remarks: Remark[]
  purse: Purse
  goldRules: GoldRules
  /** '' where no coupon came with a share */
  shareCouponId: string
}

/** MISSING when the goods of a line is gone; nothing after a failure. */
export async function loadOrder(
  lines: SettlementLine[],
  query: Query,
): Promise<LoadedOrder | typeof MISSING | undefined> {
  const [goods, purse, goldRules, shareCouponId] = await Promise.all([
    sendGetTypeOrderList(lines),
    loadPurse(query.onlyCoupon === '1'),
    loadGoldRules(),
    findShareCoupon(query),
  ])
  if (!goods || goods === MISSING) return goods
  // Without them the buyer would pay too much.
  if (!purse || shareCouponId === undefined) return

  const blocks: OrderBlock[] = []
  const soldOut: OrderedGoods[] = []
  const singles = goods.singles.map((single) => ({ supplier_id: '', details: [single] }))
  for (const { supplier_id, details } of [...goods.groups, ...singles]) {
    const prepared = await Promise.all(details.map((detail) => prepareLine(detail, detail)))
    soldOut.push(...details.filter((_, place) => !prepared[place]))
    if (prepared.some(Boolean)) blocks.push({ supplier_id, lines: prepared.filter((line) => line !== undefined) })
  }
  return { blocks, soldOut, remarks: remarksOf(goods.groups), purse, goldRules, shareCouponId }
}

/** Every group carries the fields of the order's first goods. What several ask for is one field. */
function remarksOf(groups: BuyTogetherGroup[]): Remark[] {
  const fields: Remark[] = []
  const ofGoods = groups.flatMap(({ details }) => details).flatMap(({ remarks }) => remarks ?? [])
  for (const asked of [...groups.flatMap(({ remarks }) => remarks), ...ofGoods]) {
    const same = fields.find(({ name }) => name === asked.name)
    if (same) same.is_required ||= asked.is_required
    else fields.push({ ...asked })
  }
  return fields
}

/** The id under which the buyer holds the coupon of a share: '' where others were quicker; nothing after a failure. */
async function findShareCoupon({ share_coupon_id, goodId }: Query): Promise<string | undefined> {
  if (!share_coupon_id) return ''
  const goods = await queryProductDetail(goodId, { share_coupon_id }, { showError: false })
  if (!goods) return
  const found = goods === MISSING ? undefined : goods.dis_coupon
  if (found?.is_get === 0) return ''
  return String(found?.id ?? share_coupon_id)
}

/** Gives a line the present price and stock of its SKU. Without an answer it stays as it is. */
export async function refreshLine(line: BuyProductDetail) {
  const [goods] = (await querySimpleProductDetail([line.id])) ?? []
  const fresh = goods && (await prepareLine(goods, line))
  // The count may have changed again meanwhile.
  Object.assign(line, fresh, { count: line.count })
}
