/*
 * Registers the chat commands of buyers and staff on one shared store of conversations. A buyer's
 * commands go by the signed-in user, while the staff's first pass `staffOnly` and then name a
 * buyer. Both sides add messages with `write` and read pages through `historyOf`. A buyer's
 * message raises the unread count, and the staff reading the conversation clears it.
 */
import { errorCode } from '../../../src/core/server/errorCode.ts'
import { eNewsType } from '../../../src/core/user/enums.ts'
import { eMessageKind, type ShopChatMessage, TIME_TO_RECALL } from '../../../src/features/orders/chat/records.ts'
import { number, text } from '../../../src/kit/check.ts'
import { type User, userById } from '../../account/users.ts'
import { now } from '../../frame/clock.ts'
import { fail, on } from '../../frame/commands.ts'
import { isUploaded } from '../../frame/uploads.ts'
import { goodsById } from '../../mall/goods.ts'
import { markRead } from '../../people/notices/store.ts'
import { moderate } from '../../publishing/writing.ts'
import { ownOrder } from '../commands.ts'
import { awaitAnswer } from './answers.ts'
import { conversationOf, conversations, write } from './conversations.ts'

const PAGE_SIZE = 20

export function staffOnly(user: User) {
  if (user.role !== 'staff') fail(errorCode.ERR_MSG_USER_AUTH_LEVEL_LOW)
}

/**
 * `conversationOf` creates what it doesn't find, so an unknown uid has to be stopped before it.
 */
export const knownBuyer = (uid: string) => (userById(uid) ?? fail(errorCode.ERR_NOT_FOUND_USER)).uid

/** The anchor is the id of a page's oldest message, so that new messages shift no page. */
function historyOf(messages: ShopChatMessage[], { anchor, ts }: { anchor: string; ts: string }) {
  const end = anchor ? messages.findIndex(({ id }) => id === anchor) : messages.length
  // An anchor that isn't found gives -1 and so an empty page. With 43 messages the pages hold 24
  // to 43, then 4 to 23, then 1 to 3, and the last returns the anchor '0'.
  const before = messages.slice(0, Math.max(end, 0))
  // With `ts` the page holds everything since that time, however many messages that is.
  const page = ts ? before.filter((message) => message.ts >= Number(ts)) : before.slice(-PAGE_SIZE)
  // A recalled text is blanked in the reply while the store keeps it. `revert_list` spans the
  // whole conversation, so it also names recalled messages outside this page.
  return {
    anchor: page[0] && page[0] !== messages[0] ? page[0].id : '0',
    message_list: page.map((message) => (message.is_revert ? { ...message, content: '' } : message)).reverse(),
    revert_list: messages.filter(({ is_revert }) => is_revert).map(({ id }) => id),
  }
}

function checkTextOrPicture(kind: number, content: string) {
  // A blank text falls through to the second branch and is refused there, as is any kind but text
  // and picture.
  if (kind === eMessageKind.text && content.trim()) moderate(content)
  else if (kind !== eMessageKind.picture || !isUploaded(content)) fail(errorCode.ERR_MSG_PARAM)
}

const page = { anchor: text, ts: text }
const message = { content: text, is_picture: number }

on('shopMessageHistory', { auth: 1, takes: page }, ({ data, user }) => {
  markRead(user.uid, eNewsType.shopChat)
  // Staff notes are hidden from the buyer; the staff's own history shows them.
  const shown = conversationOf(user.uid).messages.filter(({ is_picture }) => is_picture !== eMessageKind.staffNote)
  return historyOf(shown, data)
})

on('shopSendMessage', { auth: 1, takes: message }, ({ data: { content, is_picture }, user }) => {
  // Every kind is checked before anything is written. A staff note sent this way ends in
  // `checkTextOrPicture` and is refused.
  if (is_picture === eMessageKind.order) ownOrder(user.uid, content)
  else if (is_picture !== eMessageKind.goods) checkTextOrPicture(is_picture, content)
  else if (!goodsById(content)) fail(errorCode.ERR_ITEM_NOT_EXIST)

  write(user.uid, user.uid, is_picture, content)
  const conversation = conversationOf(user.uid)
  conversation.unread += 1
  awaitAnswer(conversation)
})

// Neither raises the unread count nor asks for an answer, because the buyer hasn't said anything
// yet.
on('shopSendGoodMessage', { auth: 1, takes: { good_name: text } }, ({ data, user }) =>
  write(user.uid, user.uid, eMessageKind.staffNote, data.good_name),
)

on('appShopMessageHistory', { takes: { ...page, uid: text } }, ({ data, user }) => {
  staffOnly(user)
  const conversation = conversationOf(knownBuyer(data.uid))
  conversation.unread = 0
  return historyOf(conversation.messages, data)
})

on('appShopSendMessage', { takes: { ...message, uid: text } }, ({ data, user }) => {
  staffOnly(user)
  checkTextOrPicture(data.is_picture, data.content)
  write(knownBuyer(data.uid), user.uid, data.is_picture, data.content)
})

on('appShopMessageRevert', { takes: { chat_id: text } }, ({ data, user }) => {
  staffOnly(user)
  const all = [...conversations().values()].flatMap(({ messages }) => messages)
  const recalled = all.find(({ id }) => id === data.chat_id) ?? fail(errorCode.ERR_TARGET_NOT_EXISTS)
  // `is_edit` is 0 on a buyer's message, which the staff can't recall.
  if (!recalled.is_edit) fail(errorCode.ERR_NOT_MY_THING)
  // Exactly `TIME_TO_RECALL` seconds is still in time.
  if (now() - recalled.ts > TIME_TO_RECALL) fail(errorCode.ERR_MSG_PARAM)
  recalled.is_revert = 1
})
