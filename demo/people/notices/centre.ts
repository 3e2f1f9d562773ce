/*
 * Answers `getNotify` with the boxes of the signed-in user in a fixed order. For one box it takes
 * the user's notices of that kind from the store, counts them and the unread ones, and passes the
 * newest to a preview function if the kind has one. Asking for the centre marks nothing as read.
 */
import { eNewsType } from '../../../src/core/user/enums.ts'
import type { NewestNotice } from '../../../src/features/people/notices/records.ts'
import { text } from '../../../src/kit/check.ts'
import type { User } from '../../account/users.ts'
import { on } from '../../frame/commands.ts'
import { conversationOf } from '../../orders/chat/conversations.ts'
import { type Kind, type Notice, noticesOf, unread } from './store.ts'
import { answerNotice, inviteNotice } from './views.ts'

function staffMessage({ facts }: Notice<typeof eNewsType.shopChat>, buyer: User) {
  const message = conversationOf(buyer.uid).messages.find(({ id }) => id === facts.messageId)
  // A message that can't be found is told like a withdrawn one, so the words of a withdrawn
  // message stay out of the preview.
  if (!message || message.is_revert) return { is_picture: 0, content: '客服撤回了一条消息' }
  return { is_picture: message.is_picture, content: message.content }
}

const asKept = <Facts>({ facts }: { facts: Facts }) => facts

on('getNotify', { takes: { anchor: text } }, ({ user }) => {
  /** The kinds that the centre shows as tiles have no preview. */
  function box<Of extends Kind>(type: Of, previewOf?: (notice: Notice<Of>, viewer: User) => NewestNotice) {
    const notices = noticesOf(user.uid, type)
    // `noticesOf` keeps the newest first, so place 0 is the newest; an empty box has an empty
    // list.
    const list = previewOf && notices[0] ? [previewOf(notices[0], user)] : []
    return { type, num: unread(user.uid, type), total: notices.length, list }
  }

  return {
    notify_list: [
      box(eNewsType.newFans),
      box(eNewsType.newReply),
      box(eNewsType.newLikes),
      box(eNewsType.collection),
      box(eNewsType.systemNotice, asKept),
      box(eNewsType.shopChat, staffMessage),
      box(eNewsType.order, asKept),
      box(eNewsType.inviteAnswer, inviteNotice),
      box(eNewsType.newAnswer, answerNotice),
      box(eNewsType.earnings, asKept),
      box(eNewsType.distribution, asKept),
    ],
  }
})
