import type { UserBrief } from '@/core/content/records'
import type { TextId } from '@/core/tables/textIds'

// Times are Unix seconds, and amounts fen.

export const eOrderNotice = { shipped: 1, delivering: 2, refunded: 3 } as const

export const notify_income_type = {
  distributor: 1,
  creator: 2,
  activity_new: 3,
  invite_friend: 4,
  manage_banlance: 5,
} as const

export const KEYED_NOTICE = 1

/** What a distributor's notice offers to do */
export const eNoticeOffer = { invitation: 1, refund: 2, qualified: 4, rejoin: 5, centre: 6 } as const

export const eRefundAnswer = { open: 0, agreed: 1, refused: 2 } as const

/** The record among a notice's parameters, which is for the app and not for the text. */
export interface NoticeDetail {
  /** An eNoticeOffer */
  type?: number
  /** An eRefundAnswer */
  result?: number
  apply_id?: string
}

export type NoticeParameter = string | number | NoticeDetail

/** The id of a notice's text, and then its parameters */
export type KeyedParameters = [key: TextId, ...parameters: NoticeParameter[]]

export interface SystemNotice {
  /** KEYED_NOTICE, or any other for one that brings its `content` */
  sub_type: number
  parame_list?: KeyedParameters | []
  /** The JSON text of a list of blocks */
  content?: string
  timestamp: number
}

export interface IncomeNotice {
  /** A notify_income_type */
  type: number
  /** An eIncomeStatus */
  status: number
  ts: number
  money: number
  desc: string
  icon?: string
  order_id?: string
  income_id?: string
}

/** A floor, or a reply under a comment or an answer. Its texts are content blocks as JSON, or plain. */
export interface ReplyNotice {
  id: string
  author_info: UserBrief & { icon?: string }
  contentHtml: string
  timestamp: number
  /** What it answers: the thread, else the comment or answer, unless `rel` quotes something */
  thread_title: string
  commendTitle: string
  rel?: { id: string; content: string; is_deleted: number }
  thread_is_deleted: number
  comment_is_deleted: number
  /** A newThreadType, or ePageArticleType.Ask under an answer. Some notices use the second name. */
  thread_type?: number
  threadType?: number
  /** The thread or the question; the comment or the answer, '' for a floor; the reply that it answers */
  threadId: string
  commendId: string
  refpleyId: string
  /** The page that shows it */
  original_id: string
  thread_bookid: string
  floor: number
}

export interface LikeNotice extends UserBrief {
  /** What was liked, and its articleClass */
  id: string
  type: number
  timestamp: number
  /** What a liked comment or reply stands under */
  threadId?: string
  threadType?: number
  /** The number of the liked floor, or of the one above a liked reply */
  floor?: number
  threadId_delete: number
  commendId_delete: number
  id_delete: number
}

export interface FanNotice extends UserBrief {
  timestamp: number
}

export interface InviteNotice {
  invite_uid: string
  invite_name: string
  invite_portrait: string
  ask_id: string
  title: string
  ts: number
  /** 1 once it is read */
  check_status: number
}

/** An answer to one of the user's questions */
export interface AnswerNotice {
  ask_id: string
  title: string
  is_reward: number
  reward_money: number
  /** Of the answer: content blocks as JSON */
  contentHtml: string
  author_info: UserBrief
  time: number
}

export interface CollectNotice {
  /** The thread or the diary book; for an answer its question, and then `id` is the answer. */
  threadId: string
  id: string
  /** '' once it is deleted */
  title: string
  user_info: UserBrief
  time: number
  /** An ePageArticleType, and a newThreadType */
  param2: number
  param3: number
  tag_dist: number[]
  tag_content: unknown[]
  comments: number
}

/** What the centre reads of a kind's newest notice. Each kind has its own of these fields. */
export interface NewestNotice extends Partial<SystemNotice>, Partial<Pick<IncomeNotice, 'type' | 'status'>> {
  invite_name?: string
  param1?: number
  is_picture?: number
  author_info?: UserBrief
}

export interface NotifyBox {
  /** An eNewsType */
  type: number
  /** Unread */
  num: number
  total: number
  list?: NewestNotice[]
}
