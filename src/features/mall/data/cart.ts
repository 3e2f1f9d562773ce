import { requestBody, type sendChange, submit } from '@/core/client/requests'
import type { CartItem, CartLineId, CartSupplier, SentCartItem } from '../records'
import { chosenSpecs, specsText } from './specs'

const ON_SALE = 1

export const cartKey = ({ item_id, store_id }: CartLineId) => `${item_id}-${store_id}`

/** The suppliers with their lines that can be bought, and apart from them the others; nothing after a failure. */
export async function sendGetCartList(
  isNeeded?: () => boolean,
): Promise<{ suppliers: CartSupplier[]; invalid: CartItem[] } | undefined> {
  const body = await requestBody('getCartItemList', {}, { isNeeded })
  if (!body) return
  const blocks = (body.list ?? []).map((block) => ({ ...block, items: block.items.map((item) => lineOf(block, item)) }))
  return {
    suppliers: blocks
      .map((block) => ({ ...block, items: block.items.filter((line) => !line.invalid) }))
      .filter(({ items }) => items.length > 0),
    invalid: blocks.flatMap(({ items }) => items.filter((line) => line.invalid).reverse()),
  }
}

function lineOf({ supplier_id, supplier_name }: CartSupplier<SentCartItem>, item: SentCartItem): CartItem {
  const modelList = chosenSpecs(item.store, item.store_id)
  const desc = specsText(modelList)
  return { ...item, supplier_id, supplier_name, invalid: item.item_status !== ON_SALE, modelList, desc }
}

/** The lines of one supplier that can be bought; nothing after a failure. */
export async function sendGetSupplierCartList(supplierId: string | number): Promise<CartItem[] | undefined> {
  const cart = await sendGetCartList()
  if (!cart) return
  return cart.suppliers.find(({ supplier_id }) => String(supplier_id) === String(supplierId))?.items ?? []
}

/** A change that the user has not asked for itself is sent by `sendChange`: its refusal would only puzzle her. */
type Send = typeof submit | typeof sendChange

/** Adds pieces to a line, or takes some off with a negative `num`. Gives the cart key once the server has accepted. */
export async function sendAddCartItem(item_id: string, store_id: string, num: number, send: Send = submit) {
  const change = await send('addCartItem', { item_id, store_id, num })
  return change?.total === undefined ? undefined : cartKey({ item_id, store_id })
}

export async function sendDelCartItem(lines: CartLineId[], send: Send = submit) {
  const list = lines.map(({ item_id, store_id }) => ({ item_id, store_id }))
  return (await send('cartItemDel', { list })) !== undefined
}
