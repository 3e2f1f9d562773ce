import { sum } from '../../src/core/format/numbers.ts'
import { errorCode } from '../../src/core/server/errorCode.ts'
import type { BuyOrderEntry } from '../../src/features/checkout/payment/records.ts'
import { eProductType } from '../../src/features/mall/enums.ts'
import { cashBackOf } from '../distributor/giveAways.ts'
import { isDistributor } from '../distributor/members.ts'
import { fail } from '../frame/commands.ts'
import { goodsOnSale } from '../mall/detail.ts'
import { type Goods, limitOf, skuOf } from '../mall/goods.ts'
import { withSupplier } from '../mall/suppliers.ts'
import { fen, type Line } from './pricing.ts'
import type { AskedItem } from './request.ts'

export interface OrderLine extends Line {
  goods: Goods
  asked: AskedItem
  /** The distributor whose link the buyer came by; "" for none */
  sharer: string
  /** What that link pays back for the whole line */
  cashBack: number
}

export const needsAddress = ({ type }: Goods) =>
  type === eProductType.Substantive || type === eProductType.SubstantiveAndVirtual

export const needsPhone = ({ type }: Goods) => type !== eProductType.Substantive

/** The request only names a link: who earns and what is paid back is looked up here. Her own gives a buyer nothing. */
function shareOf({ item_id, num, share_uid = '', share_id = '', cashback }: AskedItem, buyer: string) {
  const sharer = share_uid !== buyer && isDistributor(share_uid) ? share_uid : ''
  const yuan = cashback ? cashBackOf(share_id, sharer, item_id)?.yuan : 0
  return { sharer, cashBack: fen(yuan ?? 0) * num }
}

function lineOf(asked: AskedItem, supplierId: string, buyer: string): OrderLine {
  const { item_id, store_id, num } = asked
  const goods = goodsOnSale(item_id)
  const sku = skuOf(goods, store_id)
  if (!sku?.supplier_id) fail(errorCode.ERR_SHOP_ITEM_NO_LONGER_AVAILABLE)
  if (sku.supplier_id !== supplierId) fail(errorCode.ERR_MSG_PARAM)
  return { item_id, num, sku: withSupplier(sku), goods, asked, ...shareOf(asked, buyer) }
}

/** The lines of each order, with the shop's own goods. Refuses the command unless all of them can be bought. */
export function linesOf({ order_list }: { order_list: BuyOrderEntry<AskedItem>[] }, buyer: string): OrderLine[][] {
  const orders = order_list.map(({ supplier_id, items }) => items.map((asked) => lineOf(asked, supplier_id, buyer)))
  if (!orders.length || orders.some((lines) => !lines.length)) fail(errorCode.ERR_MSG_PARAM)

  const all = orders.flat()
  for (const { goods, sku } of all) {
    const sameSku = all.filter((line) => line.goods === goods && line.sku.store_id === sku.store_id)
    const pieces = sum(sameSku.map(({ num }) => num))
    if (pieces > limitOf(goods)) fail(errorCode.ERR_CART_ITEM_COUNT_LIMIT)
    if (pieces > sku.num) fail(errorCode.ERR_INSUFFICIENT_STOCK)
  }
  return orders
}
