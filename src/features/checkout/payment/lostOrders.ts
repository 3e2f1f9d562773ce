import { requestBody, sendChange } from '@/core/client/requests'
import { DAY, unixNow } from '@/core/format/time'
import { type CartLineId, cartKey, sendDelCartItem } from '@/features/mall'
import { number, record } from '@/kit/check'
import { readStorage, writeStorage } from '@/kit/io/storage'
import { ORDER_TABS } from './orderPages'
import { forgetOrder, ownUnseenOrders, type SentOrder } from './sentOrders'

interface MadeOrder {
  order_id: string
  create_time: number
  items: (CartLineId & { num: number })[]
}

/** In seconds: how far the clocks of phone and server may lie apart */
const CLOCK_SKEW = 60

/** The progress of an order that its buyer has cancelled, or that was never paid. She may order the same again. */
const CLOSED = [10, 11]

const areTimes = (value: unknown): value is Record<string, number> =>
  record(value) && Object.values(value).every(number)

/** Since when the app has known the orders of the last day, by their ids. What is sent later can't have made them. */
function knownOrders(): Record<string, number> {
  const known = Object.entries(readStorage('knownOrders', areTimes) ?? {})
  return Object.fromEntries(known.filter(([, since]) => unixNow() - since < DAY))
}

export function noteOrders(ids: string[], since = unixNow()) {
  const known = Object.fromEntries(ids.map((id) => [id, since]))
  writeStorage('knownOrders', { ...known, ...knownOrders() })
}

/** Those of these orders that a request has made; none unless all are there. */
function madeBy({ request, sentAt }: SentOrder, orders: MadeOrder[]): string[] {
  const known = knownOrders()
  const recent = orders.filter(
    ({ order_id, create_time }) => create_time >= sentAt - CLOCK_SKEW && (known[order_id] ?? sentAt) >= sentAt,
  )
  const made = request.order_list.map((entry) =>
    recent.find(({ items }) =>
      entry.items.every(({ item_id, store_id, num }) =>
        items.some((line) => line.item_id === item_id && line.store_id === store_id && line.num === num),
      ),
    ),
  )
  return made.every((order) => order !== undefined) ? made.map(({ order_id }) => order_id) : []
}

/** The orders that a request without a reply has made; none when it never arrived, and nothing when that can't be known. */
export async function findOrders(order: SentOrder): Promise<string[] | undefined> {
  const body = await requestBody('getShopOrders', { anchor: '', progress: ORDER_TABS.all, page_size: 10 })
  if (!body) return
  // They may have been paid or shipped meanwhile.
  const standing = body.list.filter(({ progress }) => !CLOSED.includes(progress))
  return madeBy(order, standing)
}

export interface StandingOrder {
  order: SentOrder
  ids: string[]
}

/** Those of these requests that have made their orders; nothing when that can't be known. */
export async function findStanding(unseen: SentOrder[]): Promise<StandingOrder[] | undefined> {
  const standing: StandingOrder[] = []
  for (const order of unseen) {
    const ids = await findOrders(order)
    if (!ids) return
    noteOrders(ids, order.sentAt)
    if (ids.length) standing.push({ order, ids })
    else forgetOrder(order)
  }
  return standing
}

/** The buyer knows of this order now. What it took leaves her cart, but for what she is ordering from there again. */
export function settleOrder(order: SentOrder, orderedAgain: CartLineId[] = []) {
  forgetOrder(order)
  const kept = orderedAgain.map(cartKey)
  const taken = order.cartLines.filter((line) => !kept.includes(cartKey(line)))
  if (taken.length) void sendDelCartItem(taken, sendChange)
}

/** The buyer sees these orders, so she knows what has become of the requests that have made them. */
export function noteShownOrders(orders: MadeOrder[]) {
  for (const order of ownUnseenOrders()) if (madeBy(order, orders).length) settleOrder(order)
  noteOrders(orders.map(({ order_id }) => order_id))
}
