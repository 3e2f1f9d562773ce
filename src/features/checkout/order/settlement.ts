import { reactive } from 'vue'
import { requestBody, sendChange } from '@/core/client/requests'
import { commitTemporaryConfig, getTemporaryConfig } from '@/core/session/temporaryConfig'
import { checkUserAuth, USER_AUTH } from '@/core/session/userAuth'
import { keepTyped } from '@/core/use/keepTyped'
import {
  type CartLineId,
  cartKey,
  ePageFromType,
  type SettlementLine,
  sendAddCartItem,
  sendDelCartItem,
} from '@/features/mall'
import type { Query } from '@/kit/pages'
import type { BuyItemsRequest } from '../payment/records'
import type { SentOrder } from '../payment/sentOrders'

type Line = Pick<SettlementLine, '_id' | 'id' | 'store_id' | 'count'>

interface Settlement {
  /** Taken over with the first look: a page over this one may open another order, and the user may lose her session. */
  lines?: SettlementLine[]
  /** The cart keys of lines whose last change the cart may not have taken */
  unsure: string[]
  /** The add-on list is open for this order. */
  isFilledUp: boolean
  /** Those of the order under this one, where that is being filled up */
  linesBelow: SettlementLine[] | null
}

/** The pieces that the cart holds, by cart key; nothing when that can't be known. */
async function readCart() {
  const cart = await requestBody('getCartItemList', {})
  return cart && new Map(cart.list?.flatMap(({ items }) => items).map((item) => [cartKey(item), item.num]))
}

/** The lines of one order screen, and the cart lines behind them. A direct purchase has none of those. */
export function openSettlement({ fromType, code }: Query) {
  const isSupplierTogether = Number(fromType) === ePageFromType.supplierTogether
  const key = isSupplierTogether ? 'supplierTogetherList' : 'cartSettlementList'
  const own = reactive<Settlement>({ lines: undefined, unsure: [], isFilledUp: false, linesBelow: null })
  keepTyped('lines', own)
  const lines = () => (own.lines ??= getTemporaryConfig(key) ?? [])
  /** Ends with the latest change of the cart. They go one after the other, as the next one depends on what was taken. */
  let changed: Promise<unknown> = Promise.resolve()

  /**
   * The cart takes differences alone. After a change that it may have missed it is read first: the next one could take off
   * a piece that never came, and the line with it.
   */
  async function changeInCart({ _id, id, store_id, count }: Line, before: number) {
    const held = own.unsure.includes(_id) ? (await readCart())?.get(_id) : before
    const isTaken =
      held !== undefined && (held === count || (await sendAddCartItem(id, store_id, count - held, sendChange)))
    own.unsure = [...own.unsure.filter((one) => one !== _id), ...(isTaken ? [] : [_id])]
  }

  return {
    lines,

    /** Keeps a changed count for the next load, and gives it to the line in the cart. */
    async updateCartSettlementList({ _id, id, store_id, count }: Line) {
      const stored = lines().find((line) => line._id === _id && line.id === id && line.store_id === store_id)
      if (!stored || stored.count === count) return
      own.lines = lines().map((line) => (line === stored ? { ...line, count } : line))
      if (!_id) return
      changed = Promise.allSettled([changed]).then(() => changeInCart({ _id, id, store_id, count }, stored.count))
      await changed
    },

    handToAddOnList() {
      own.isFilledUp = true
      own.linesBelow = getTemporaryConfig('orderToFillUp')
      commitTemporaryConfig('orderToFillUp', lines())
    },

    /** Whether the buyer comes from the add-on list. What she has picked there is among the lines then. */
    takeFromAddOnList(): boolean {
      if (!own.isFilledUp) return false
      own.isFilledUp = false
      own.lines = getTemporaryConfig('orderToFillUp') ?? own.lines
      commitTemporaryConfig('orderToFillUp', own.linesBelow)
      return true
    },

    /**
     * Whether the cart still holds every line that is ordered from it: another tab or phone may have ordered it. How many
     * pieces it holds says nothing, as a changed count may not have reached it. Nothing when that can't be known. After the
     * web edition's return from WeChat only the request knows the goods, and goes out once.
     */
    async isStillInCart(): Promise<boolean | undefined> {
      const fromCart = code ? [] : lines().filter(({ _id }) => _id)
      if (fromCart.length === 0) return true
      const cart = await readCart()
      // For a buyer who has lost her session this was a visitor's cart. The order itself then leads her to the login.
      if (!checkUserAuth(USER_AUTH.REGISTED)) return true
      if (!cart) return
      return fromCart.every(({ _id }) => cart.has(_id))
    },

    /** What an order takes out of the cart. After the web edition's return from WeChat only the request knows it. */
    cartLinesOf: ({ order_list }: BuyItemsRequest): CartLineId[] =>
      code
        ? order_list.flatMap(({ items }) => items)
        : lines().flatMap(({ _id, id, store_id }) => (_id ? { item_id: id, store_id } : [])),

    async clearCart({ cartLines }: SentOrder) {
      // The way forward in the history would offer the same lines again.
      commitTemporaryConfig(key, null)
      if (cartLines.length > 0) await sendDelCartItem(cartLines, sendChange)
    },
  }
}
