/*
 * Gives the staff their list of conversations, the switch that blocks a buyer, and a buyer's
 * orders. The open and the blocked list are both worked out from the stored conversations on each
 * call, so blocking flips one flag and keeps the messages.
 */
import { sumOf } from '../../../src/core/format/numbers.ts'
import { eMessageKind, type ShopChatMessage } from '../../../src/features/orders/chat/records.ts'
import { number, onOff, text } from '../../../src/kit/check.ts'
import { userById } from '../../account/users.ts'
import { on } from '../../frame/commands.ts'
import { pageOf } from '../../frame/paging.ts'
import { orderInfo } from '../commands.ts'
import { ordersOf } from '../orders.ts'
import { knownBuyer, staffOnly } from './commands.ts'
import { conversationOf, conversations } from './conversations.ts'

const SUMMARIES: Partial<Record<number, string>> = {
  [eMessageKind.picture]: '[图片]',
  [eMessageKind.goods]: '[商品]',
  [eMessageKind.order]: '[订单]',
}

/**
 * The recall is checked first, so that neither the text nor the kind of a recalled message shows.
 */
const summaryOf = ({ is_revert, is_picture, content }: ShopChatMessage) =>
  is_revert ? '[已撤回]' : (SUMMARIES[is_picture] ?? content)

const buyerOf = (uid: string) => ({ uid, icon: userById(uid)?.portrait ?? '', name: userById(uid)?.name ?? '' })

/** The newest first. Who has only opened the chat from a goods page has no conversation yet. */
const inbox = () =>
  [...conversations()]
    .flatMap(([uid, { messages, unread, isBlocked }]) => {
      // Skips staff notes, so a later note changes neither the row's text nor its place in the
      // list.
      const last = messages.findLast(({ is_picture }) => is_picture !== eMessageKind.staffNote)
      return last && !isBlocked
        ? [{ ...buyerOf(uid), content: summaryOf(last), ts: last.ts, unread_count: unread }]
        : []
    })
    .sort((one, other) => other.ts - one.ts)

const blockedBuyers = () =>
  [...conversations()]
    .filter(([, { isBlocked }]) => isBlocked)
    .map(([uid]) => ({ ...buyerOf(uid), is_black: 1 as const }))

on('appShopMessageList', { takes: { anchor: text, skip_readed: onOff } }, ({ data, user }) => {
  staffOnly(user)
  const rows = inbox().filter(({ unread_count }) => !data.skip_readed || unread_count)
  // One anchor pages both lists. The open list's anchor is returned until it reaches '0', then the
  // blocked list's, so the client goes on until both have ended.
  const [open, blocked] = [pageOf(rows, data.anchor), pageOf(blockedBuyers(), data.anchor)]
  return {
    message_list: open.entries,
    black_list: blocked.entries,
    anchor: open.anchor === '0' ? blocked.anchor : open.anchor,
    unread_count: sumOf(rows, ({ unread_count }) => unread_count),
  }
})

on('appShopBlackList', { takes: { uid: text, is_black: onOff } }, ({ data, user }) => {
  staffOnly(user)
  // Creates the conversation if there is none, so a buyer who never wrote can be blocked too.
  conversationOf(knownBuyer(data.uid)).isBlocked = data.is_black === 1
})

on('appShopOrderList', { takes: { anchor: text, page_size: number, uid: text } }, ({ data, user }) => {
  staffOnly(user)
  const { entries, anchor } = pageOf(ordersOf(data.uid), data.anchor, data.page_size)
  return { order_list: entries.map(orderInfo), anchor }
})
