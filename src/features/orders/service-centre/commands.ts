import type { Flag } from '@/core/server/contract'
import type { ShopOrder } from '../records'

interface Buyer {
  uid: string
  icon: string
  name: string
}

export interface ShopConversation extends Buyer {
  /** Of the newest message */
  content: string
  ts: number
  unread_count: number
}

export interface ShopBlockedBuyer extends Buyer {
  is_black: Flag
}

// Anybody but the staff gets ERR_MSG_USER_AUTH_LEVEL_LOW.
declare module '@/core/server/contract' {
  interface Commands {
    /**
     * One anchor pages both lists. With `skip_readed` it answers only conversations that have unread messages.
     * `unread_count` is the number of all unread messages.
     */
    appShopMessageList: Reading<
      { anchor: string; skip_readed: Flag },
      { message_list: ShopConversation[]; black_list: ShopBlockedBuyer[]; anchor: string; unread_count: number }
    >
    appShopBlackList: Command<{ uid: string; is_black: Flag }>
    appShopOrderList: Reading<
      { anchor: string; page_size: number; uid: string },
      { order_list: ShopOrder[]; anchor: string }
    >
  }
}
