import { DAY, unixNow } from '@/core/format/time'
import { userInfo } from '@/core/session/userInfo'
import { type Check, listOf, number, shaped, text } from '@/kit/check'
import { readStorage, writeStorage } from '@/kit/io/storage'
import type { BuyItemsRequest } from './records'
import { isRequest } from './webPayment'

/** A request that its buyer has sent */
export interface SentOrder {
  request: BuyItemsRequest
  sentAt: number
  buyer: string
}

const areSentOrders: Check<SentOrder[]> = listOf(shaped({ request: isRequest, sentAt: number, buyer: text }))

export const newOrder = (request: BuyItemsRequest): SentOrder => ({
  request,
  sentAt: unixNow(),
  buyer: userInfo.getUid ?? '',
})

const goodsOf = ({ request }: SentOrder) =>
  request.order_list
    .flatMap(({ items }) => items.map(({ item_id, store_id, num }) => `${item_id} ${store_id} ${num}`))
    .sort()
    .join()

const isSame = (one: SentOrder, other: SentOrder) => one.buyer === other.buyer && goodsOf(one) === goodsOf(other)

// What has become of an order shows in her list, so a day later the same goods are a new wish.
const unseenOrders = () =>
  (readStorage('unseenOrders', areSentOrders) ?? []).filter(({ sentAt }) => unixNow() - sentAt < DAY)

const allBut = (order: SentOrder) => unseenOrders().filter((other) => !isSame(order, other))

/** Keeps an order until its buyer has seen what has become of it. It outlives the app, which she may close at once. */
export const rememberOrder = (order: SentOrder) => writeStorage('unseenOrders', [...allBut(order), order])

export const forgetOrder = (order: SentOrder) => writeStorage('unseenOrders', allBut(order))

/** Her last order of the same goods, if she hasn't seen what has become of it. */
export const findUnseenOrder = (request: BuyItemsRequest) =>
  unseenOrders().find((order) => isSame(order, newOrder(request)))
