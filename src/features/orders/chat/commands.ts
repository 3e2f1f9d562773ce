import type { ChatHistory } from './records'

/** Without `anchor` and `ts` it asks for the newest page; with `ts`, for all from that second on. */
type HistoryRequest = { anchor: string; ts: string; uid: string }
type NewMessage = { content: string; is_picture: number; uid: string }

// `uid` is the buyer whose conversation is meant, and "" for one's own. Commands that begin with "app" are the staff's.
declare module '@/core/server/contract' {
  interface Commands {
    shopMessageHistory: Reading<HistoryRequest, ChatHistory>
    appShopMessageHistory: Reading<HistoryRequest, ChatHistory>
    shopSendMessage: Command<NewMessage>
    appShopSendMessage: Command<NewMessage>
    appShopMessageRevert: Command<{ chat_id: string }>
  }
}
