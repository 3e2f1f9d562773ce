/*
 * Types the server commands behind the notice centre and its boxes by merging them into the shared
 * `Commands` interface. The list readings are paged: an `anchor` goes out, and the reply brings
 * another beside its rows.
 */
import type { ShopOrder, ShopOrderItem } from '@/features/orders'
import type {
  AnswerNotice,
  CollectNotice,
  FanNotice,
  IncomeNotice,
  InviteNotice,
  LikeNotice,
  NotifyBox,
  ReplyNotice,
  SystemNotice,
} from './records'

/**
 * A slice of a shop order, joined with what the notice adds: its state and its time.
 */
export interface OrderNotice extends Pick<ShopOrder, 'order_id' | 'total' | 'cd_keys'> {
  items: (ShopOrderItem & { is_use_way?: number })[]
  /** An eOrderNotice */
  param1: number
  time: number
}

/**
 * What the list replies have in common; each command adds its own rows to it.
 */
export interface NoticeListReply {
  anchor: string
  /** When the box was opened before. Invitations have none. */
  last_time?: number
}

interface Paging {
  anchor: string
}

declare module '@/core/server/contract' {
  interface Commands {
    /**
     * Takes an `anchor` but returns none, so there is no next page to ask for; the notice centre
     * sends an empty one.
     */
    getNotify: Reading<Paging, { notify_list: NotifyBox[] }>
    /** Marks the staff's messages as read. */
    getNotifyShopchat: Reading<Paging>

    /**
     * The rows come under `reply_list`, `likes_list`, `focus_list`, `invite_list` or plain `list`,
     * so a loader has to pick the field of its own command.
     */
    getNotifyReply: Reading<Paging, NoticeListReply & { reply_list: ReplyNotice[] }>
    getNotifyLike: Reading<Paging, NoticeListReply & { likes_list: LikeNotice[] }>
    getNotifyFocus: Reading<Paging, NoticeListReply & { focus_list: FanNotice[] }>
    getNotifyCollect: Reading<Paging, NoticeListReply & { list: CollectNotice[] }>
    getNotifyAsk: Reading<Paging, NoticeListReply & { list: AnswerNotice[] }>
    getNotifyInvite: Reading<Paging, NoticeListReply & { invite_list: InviteNotice[] }>
    setAllInvitedRead: Command

    getNotifyOrder: Reading<Paging, NoticeListReply & { list: OrderNotice[] }>
    cmdGetNotifyIncome: Reading<Paging, NoticeListReply & { notify_list: IncomeNotice[] }>
    /**
     * `notify_type` picks the kind here, whereas the distributor's notices, with the same type of
     * row, have a command of their own.
     */
    getNotifyListByType: Reading<Paging & { notify_type: number }, NoticeListReply & { notify_list: SystemNotice[] }>
    cmdgetNotifyDistributor: Reading<Paging, NoticeListReply & { notify_list: SystemNotice[] }>
    /** A distributor's answer to a customer's refund request: `result` is an eRefundAnswer. */
    cmdEditShopApplyNotifyResult: Command<{ apply_id: string; result: number }>
  }
}
