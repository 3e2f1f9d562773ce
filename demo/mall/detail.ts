/*
 * Answers two commands about goods: one gives a single goods with whatever its sharing link
 * offers, the other gives details for a list of ids. The single one refuses a goods that is
 * unknown or off the shelf, while the list leaves such ids out without failing.
 */
import { errorCode } from '../../src/core/server/errorCode.ts'
import { eProductType } from '../../src/features/mall/enums.ts'
import { listOf, text } from '../../src/kit/check.ts'
import { offerOfLink } from '../distributor/giveAways.ts'
import { fail, on } from '../frame/commands.ts'
import { type Goods, goodsById, isOnSale } from './goods.ts'
import { detailOf } from './views.ts'

/** Refuses the running command unless the goods can be bought. */
export function goodsOnSale(id: string): Goods {
  const goods = goodsById(id) ?? fail(errorCode.ERR_ITEM_NOT_EXIST)
  if (isOnSale(goods)) return goods
  return fail(goods.type === eProductType.Course ? errorCode.ERR_COURSE_NOT_EXIST : errorCode.ERR_ITEM_BEEN_REMOVE)
}

const link = { share_uid: text, share_id: text, share_coupon_id: text }

on('shopItemDetail', { takes: { id: text, ...link } }, ({ data, user }) => ({
  ...detailOf(goodsOnSale(data.id), user),
  ...offerOfLink(data.id, data, user),
}))

// Repeated ids collapse into their first place, so the answer keeps the order asked for but may be
// shorter than the request.
on('getShopItemDetailList', { takes: { list: listOf(text) } }, ({ data, user }) => ({
  list: [...new Set(data.list)]
    .flatMap((id) => goodsById(id) ?? [])
    .filter(isOnSale)
    .map((goods) => detailOf(goods, user))
    .map((detail) => ({ ...detail, store_list: detail.store.store_list })),
}))
