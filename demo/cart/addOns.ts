/*
 * Lets a buyer look for more goods of one supplier: a search with filters and an order, the
 * categories to filter by, and a plain list by goods type. The three commands start from goodsOf,
 * so they agree on what the supplier has on sale. The search filters and ranks anew for each page,
 * then cuts the page out, and its anchor brings back the same filters and order next time.
 */
import { eSupplierSort } from '../../src/features/cart/add-ons/supplier/enums.ts'
import { type Checked, listOf, number, text } from '../../src/kit/check.ts'
import type { User } from '../account/users.ts'
import { isDistributor } from '../distributor/members.ts'
import { on } from '../frame/commands.ts'
import { pageOf } from '../frame/paging.ts'
import { childrenOf } from '../mall/categories.ts'
import { allGoods, type Goods, isOnSale } from '../mall/goods.ts'
import { isFoundBy, RANKS } from '../mall/search.ts'
import { supplierById } from '../mall/suppliers.ts'
import { detailOf } from '../mall/views.ts'

/**
 * One SKU from the supplier is enough to count the goods as his, even if its other SKUs come from
 * elsewhere.
 */
const goodsOf = (supplierId: string) =>
  allGoods().filter((goods) => isOnSale(goods) && goods.skus.some((sku) => sku.supplier_id === supplierId))

/** Sales and comments have one order only: the most comes first. */
function rankOf(goods: Goods, sort: number, isDesc: number): number {
  if (sort === eSupplierSort.sales) return -RANKS.sell(goods)
  if (sort === eSupplierSort.comments) return -RANKS.comment(goods)
  if (sort === eSupplierSort.price) return RANKS.price(goods) * (isDesc ? -1 : 1)
  if (sort === eSupplierSort.commission) return RANKS.earn(goods) * (isDesc ? -1 : 1)
  return 0
}

const searched = { sort: number, is_desc: number, big_cat: number, sub_cat: number, item_name: text }
type Search = Checked<typeof searched>

/** Later pages are asked for by their anchor alone, so it carries the search of the first one. */
const writeAnchor = (page: string, { sort, is_desc, big_cat, sub_cat, item_name }: Search) =>
  [page, sort, is_desc, big_cat, sub_cat, item_name].join(',')

function readAnchor(anchor: string): Search & { page: string } {
  const parts = anchor.split(',')
  // The defaults fill in parts that are missing. The page and the text make no useful numbers
  // here, so they are read from parts instead.
  const [, sort = 0, is_desc = 0, big_cat = -1, sub_cat = -1] = parts.map(Number)
  // Joining from the sixth part on restores a text with commas: "4,3,1,-1,-1,red,blue" gives page
  // "4" and item_name "red,blue".
  return { page: parts[0] ?? '', sort, is_desc, big_cat, sub_cat, item_name: parts.slice(5).join(',') }
}

function entryOf(goods: Goods, user: User) {
  const { id, title, desc, ppt, price, ori_price, dis_income = [0, 0], store } = detailOf(goods, user)
  return { id, title, desc, pic: ppt[0] ?? '', price, ori_price, earning: dis_income, store }
}

const paging = { supplier_id: text, anchor: text, page_size: number }

on('getShopItemTogetherList', { takes: { ...paging, ...searched } }, ({ data, user }) => {
  // Once there is an anchor, the search fields sent beside it are ignored.
  const search = data.anchor ? readAnchor(data.anchor) : { ...data, page: '' }
  const rank = (goods: Goods) => rankOf(goods, search.sort, search.is_desc)
  const found = goodsOf(data.supplier_id)
    .filter((goods) => isFoundBy(goods, search.item_name))
    .filter((goods) => [search.big_cat, search.sub_cat].every((id) => id < 0 || goods.categories.includes(id)))
    .sort((one, other) => rank(one) - rank(other))
  const { entries, anchor } = pageOf(found, search.page, data.page_size)
  return {
    supplier_name: supplierById(data.supplier_id)?.name ?? '',
    is_distributor: Number(isDistributor(user.uid)),
    anchor: writeAnchor(anchor, search),
    list: entries.map((goods) => entryOf(goods, user)),
  }
})

on('shopSupplierCategory', { takes: { supplier_id: text } }, ({ data }) => {
  // Goods carry the ids of their categories, so one set of them answers both levels of the tree.
  const used = new Set(goodsOf(data.supplier_id).flatMap((goods) => goods.categories))
  // Called without a parent it gives the top level. A category appears only if some goods list its
  // own id; goods that list just a child do not bring in the parent.
  const usedUnder = (parent?: number) =>
    childrenOf(parent).flatMap(({ id, name }) => (used.has(id) ? { id, name } : []))
  return { list: usedUnder().map((category) => ({ ...category, children: usedUnder(category.id) })) }
})

// An empty item_type_list lets all types through. The anchor here is the bare one of pageOf,
// without a search packed into it.
on('shopItemTogether', { takes: { ...paging, item_type_list: listOf(number) } }, ({ data, user }) => {
  const types = data.item_type_list
  const found = goodsOf(data.supplier_id).filter(({ type }) => !types.length || types.includes(type))
  const { entries, anchor } = pageOf(found, data.anchor, data.page_size)
  return { list: entries.map((goods) => detailOf(goods, user)), anchor }
})
