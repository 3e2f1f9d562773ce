import { DAY, unixNow } from '@/core/format/time'
import { userInfo } from '@/core/session/userInfo'
import { type CartLineId, cartKey } from '@/features/mall'
import { type Check, listOf, number, shaped, text } from '@/kit/check'
import { readStorage, writeStorage } from '@/kit/io/storage'
import type { BuyItemsRequest } from './records'
import { isRequest } from './webPayment'

/** A request that its buyer has sent */
export interface SentOrder {
  request: BuyItemsRequest
  /** What it takes out of her cart */
  cartLines: CartLineId[]
  sentAt: number
  buyer: string
}

const areSentOrders: Check<SentOrder[]> = listOf(
  shaped({
    request: isRequest,
    cartLines: listOf(shaped({ item_id: text, store_id: text })),
    sentAt: number,
    buyer: text,
  }),
)

export const newOrder = (request: BuyItemsRequest, cartLines: CartLineId[]): SentOrder => ({
  request,
  cartLines,
  sentAt: unixNow(),
  buyer: userInfo.getUid ?? '',
})

/** The orders of which their buyers haven't seen yet what has become of them. A day later the same goods are a new wish. */
const unseenOrders = () =>
  (readStorage('unseenOrders', areSentOrders) ?? []).filter(({ sentAt }) => unixNow() - sentAt < DAY)

const allBut = (order: SentOrder) => unseenOrders().filter((other) => JSON.stringify(other) !== JSON.stringify(order))

/** It outlives the app, which the buyer may close at once. */
export const rememberOrder = (order: SentOrder) => writeStorage('unseenOrders', [...allBut(order), order])

/** Answers whether she hadn't seen it yet. */
export function forgetOrder(order: SentOrder): boolean {
  const [all, others] = [unseenOrders(), allBut(order)]
  writeStorage('unseenOrders', others)
  return others.length < all.length
}

export const ownUnseenOrders = () => unseenOrders().filter(({ buyer }) => buyer === userInfo.getUid)

const goodsOf = ({ order_list }: BuyItemsRequest) => order_list.flatMap(({ items }) => items.map(cartKey))

/** The orders that she hasn't seen yet and that hold some of these goods */
export function findUnseenOrders(request: BuyItemsRequest) {
  const goods = goodsOf(request)
  return ownUnseenOrders().filter((order) => goodsOf(order.request).some((one) => goods.includes(one)))
}
