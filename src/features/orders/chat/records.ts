import type { Flag } from '@/core/server/contract'

export const eMessageKind = { text: 0, picture: 1, staffNote: 2, staffText: 3, goods: 4, order: 5 } as const

/** The staff can recall a message for so many seconds. */
export const TIME_TO_RECALL = 120

export interface ShopChatMessage {
  id: string
  /** Of the writer */
  uid: string
  /** A text, the path of a picture, or the id of a goods or an order */
  content: string
  /** An eMessageKind */
  is_picture: number
  ts: number
  is_revert: Flag
  /** 1 when the staff wrote it */
  is_edit: Flag
}

export interface ChatHistory {
  /** Of the page before this one; "0" when there is none */
  anchor: string
  /** The newest first */
  message_list: ShopChatMessage[]
  /** The ids of recalled messages */
  revert_list: string[]
}
