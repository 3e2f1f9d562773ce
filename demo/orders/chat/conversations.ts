import type { ShopChatMessage } from '../../../src/features/orders/chat/records.ts'
import { now } from '../../frame/clock.ts'
import { kept } from '../../frame/store.ts'
import { tellOfStaffMessage } from '../../people/notices/causes.ts'
import { seededConversations } from './seeds.ts'

export interface Conversation {
  /** The oldest first. An id is the buyer's uid and the message's place. */
  messages: ShopChatMessage[]
  /** How many of the buyer's messages the staff hasn't read */
  unread: number
  isBlocked: boolean
  /** When 客服小薇 answers by herself */
  answerDue?: number
}

/** By the buyer's uid */
export const conversations = kept('conversations', () => new Map<string, Conversation>(seededConversations()))

export function conversationOf(buyer: string): Conversation {
  const known = conversations().get(buyer) ?? { messages: [], unread: 0, isBlocked: false }
  conversations().set(buyer, known)
  return known
}

export function write(buyer: string, writer: string, is_picture: number, content: string) {
  const { messages } = conversationOf(buyer)
  const is_edit = writer === buyer ? 0 : 1
  const id = `${buyer}-${messages.length + 1}`
  messages.push({ id, uid: writer, content, is_picture, ts: now(), is_revert: 0, is_edit })
  if (is_edit) tellOfStaffMessage(buyer, id)
}

export const unreadByStaff = () =>
  [...conversations().values()].reduce((sum, { unread, isBlocked }) => sum + (isBlocked ? 0 : unread), 0)
