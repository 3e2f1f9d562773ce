import { showChatTime } from '@/core/format/time'
import { userInfo } from '@/core/session/userInfo'
import { eMessageKind, type ShopChatMessage } from './records'

/** A message that follows another within so many seconds has no time above it. */
const SAME_MOMENT = 300

const { text, picture, staffNote, staffText, goods, order } = eMessageKind
const BUYER_KINDS: number[] = [text, picture, goods, order]
const STAFF_KINDS: number[] = [text, picture, staffText]

export interface ChatRowInfo {
  message: ShopChatMessage
  isFromStaff: boolean
  /** "" for none */
  time: string
}

/** The messages that a screen draws, with their times. The staff's notes have none, and only the staff see them. */
export function rowsOf(
  messages: ShopChatMessage[],
  isFromStaff: (message: ShopChatMessage) => boolean,
  withNotes = false,
): ChatRowInfo[] {
  let lastTs = Number.NEGATIVE_INFINITY
  return messages.flatMap((message) => {
    const row = { message, isFromStaff: isFromStaff(message), time: '' }
    if (message.is_picture === staffNote) return withNotes ? [row] : []
    if (!(row.isFromStaff ? STAFF_KINDS : BUYER_KINDS).includes(message.is_picture)) return []
    if (message.ts - lastTs >= SAME_MOMENT) row.time = showChatTime(message.ts)
    lastTs = message.ts
    return [row]
  })
}

export const rowsForBuyer = (messages: ShopChatMessage[]) => rowsOf(messages, ({ uid }) => uid !== userInfo.getUid)

export const isCard = ({ is_picture }: ShopChatMessage) => is_picture === goods || is_picture === order
