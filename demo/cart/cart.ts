/*
 * Keeps a cart for each user and answers the commands that list, change and clear it. A cart
 * stores only ids, supplier and count; prices, titles and status are looked up at each reading, so
 * they follow the goods. addCartItem finds the supplier, changes the cart and then lets blockOf
 * work out the new standing, while getCartItemList runs blockOf once per supplier.
 */
import { sumOf } from '../../src/core/format/numbers.ts'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { eTogetherType } from '../../src/features/mall/enums.ts'
import type { CartLineId, SentCartItem } from '../../src/features/mall/records.ts'
import { listOf, shaped, text } from '../../src/kit/check.ts'
import type { User } from '../account/users.ts'
import { isDistributor } from '../distributor/members.ts'
import { fail, on } from '../frame/commands.ts'
import { keptByUser } from '../frame/store.ts'
import { goodsOnSale } from '../mall/detail.ts'
import { goodsById, isOnSale, limitOf, skuOf } from '../mall/goods.ts'
import { NO_RULE, supplierById } from '../mall/suppliers.ts'
import { storeOf } from '../mall/views.ts'

interface Line extends CartLineId {
  supplier_id: string
  num: number
}

/**
 * One line per goods and SKU: adding the same pair again finds the old line instead of making a
 * second.
 */
const keyOf = ({ item_id, store_id }: CartLineId) => `${item_id}-${store_id}`

/** Postage by amount and by pieces, both not yet free; a supplier without a rule; a puzzle that is off the shelf. */
const FIRST_PARENTS_LINES: Line[] = [
  { supplier_id: '12', item_id: '3001', store_id: '1', num: 1 },
  { supplier_id: '12', item_id: '3011', store_id: '1_2', num: 2 },
  { supplier_id: '9', item_id: '3002', store_id: '1', num: 1 },
  { supplier_id: '9', item_id: '3003', store_id: '1', num: 1 },
  { supplier_id: '7', item_id: '3004', store_id: '1', num: 1 },
  { supplier_id: 's2', item_id: '1006', store_id: '1', num: 1 },
]

/**
 * The Map keeps lines in the order they were first added. The seeded Line objects are shared
 * constants, so a change must put a new object into the Map, as addCartItem does, and not write to
 * the old one.
 */
const cartOf = keptByUser('carts', (uid) => {
  const lines = uid === '10001' ? FIRST_PARENTS_LINES : []
  return new Map(lines.map((line) => [keyOf(line), line]))
})

/**
 * Gives a list of one or none, so that flatMap drops a line whose goods or SKU cannot be found. A
 * line that can no longer be bought stays visible with item_status 2.
 */
function itemOf({ item_id, store_id, num }: Line, user: User): SentCartItem[] {
  const goods = goodsById(item_id)
  const sku = goods && skuOf(goods, store_id)
  if (!goods || !sku) return []
  return [
    {
      ...{ item_id, store_id, num },
      price: sku.price,
      title: goods.title,
      pic: sku.pic,
      item_status: isOnSale(goods) && sku.supplier_id ? 1 : 2,
      item_type: goods.type,
      dis_income: isDistributor(user.uid) ? sku.earning : 0,
      store: storeOf(goods, user),
      limitBuyCount: limitOf(goods),
    },
  ]
}

/** The user's lines of one supplier, and how far those that can be bought are from free postage. */
function blockOf(supplierId: string, user: User) {
  // An unknown supplier gets an empty name and no postage rule instead of an error.
  const { name = '', rule = NO_RULE } = supplierById(supplierId) ?? {}
  const lines = [...cartOf(user.uid).values()].filter((line) => line.supplier_id === supplierId)
  const items = lines.flatMap((line) => itemOf(line, user))
  const valid = items.filter((item) => item.item_status === 1)
  const pieces = sumOf(valid, (item) => item.num)
  const amount = sumOf(valid, (item) => item.num * item.price)
  // Pieces are multiplied by 100 to share one scale with fen: for a rule of 3 pieces, 2 pieces
  // give 200 of 300.
  const reached = rule.together_type === eTogetherType.byCount ? pieces * 100 : amount
  // Rounding removes the floating point remainder of yuan times 100, such as 1.1 * 100 giving
  // 110.00000000000001. Math.max keeps the distance at 0 once the threshold is passed.
  const short = Math.max(0, Math.round(rule.together_value * 100) - reached)
  return { name, rule, items, pieces, amount, short, isFree: rule.together_type !== eTogetherType.none && !short }
}

/** Who supplies a line of so many pieces. Stock is not looked at before the order. */
function sellerOf({ item_id, store_id }: CartLineId, pieces: number) {
  const goods = goodsOnSale(item_id)
  if (pieces > limitOf(goods)) fail(errorCode.ERR_CART_ITEM_COUNT_LIMIT)
  // The || catches an SKU with an empty supplier_id as well as a missing SKU; ?? would let the
  // empty one through.
  return skuOf(goods, store_id)?.supplier_id || fail(errorCode.ERR_ITEM_NOT_EXIST)
}

const lineId = { item_id: text, store_id: text }
/**
 * Refuses 0.5 and numbers sent as text, but lets 0 and negative counts pass, because addCartItem
 * takes a difference.
 */
const whole = (value: unknown): value is number => Number.isInteger(value)

// The Set keeps the first appearance of each supplier, so blocks stand in the order in which their
// suppliers entered the cart.
on('getCartItemList', {}, ({ user }) => ({
  list: [...new Set([...cartOf(user.uid).values()].map((line) => line.supplier_id))].map((supplier_id) => {
    const { name, rule, items, isFree } = blockOf(supplier_id, user)
    const { together_type, together_value } = rule
    const post_already_free = isFree ? (1 as const) : (0 as const)
    return { supplier_id, supplier_name: name, together_type, together_value, post_already_free, items }
  }),
}))

on('addCartItem', { auth: 1, takes: { ...lineId, num: whole } }, ({ data, user }) => {
  const { item_id, store_id } = data
  const cart = cartOf(user.uid)
  // The supplier is settled before the cart is touched, so a refusal by sellerOf leaves the cart
  // as it was.
  const held = cart.get(keyOf(data))
  const num = (held?.num ?? 0) + data.num
  // Pieces can always be taken out, also of a goods that has since gone off the shelf.
  const supplier_id = held && data.num <= 0 ? held.supplier_id : sellerOf(data, num)
  // Taking out more than is held also ends here: 5 pieces and -7 make -2, and the line is removed.
  // Setting an existing key keeps the line's place.
  if (num > 0) cart.set(keyOf(data), { item_id, store_id, supplier_id, num })
  else cart.delete(keyOf(data))

  const { rule, pieces, amount, short, isFree } = blockOf(supplier_id, user)
  return {
    total: cart.size,
    supplier_item_price: amount,
    supplier_item_num: pieces,
    together_type: rule.together_type,
    short_value: short,
    supplier_is_free_post: Number(isFree),
  }
})

// A line that is not in the cart is passed over without an error.
on('cartItemDel', { auth: 1, takes: { list: listOf(shaped(lineId)) } }, ({ data, user }) => {
  for (const line of data.list) cartOf(user.uid).delete(keyOf(line))
})
