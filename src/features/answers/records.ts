import type { AuthorInfo } from '@/core/content/records'
import type { Flag } from '@/core/server/contract'

/** A question in full. It doesn't repeat its id, which begins with "q". */
export interface QuestionInfo {
  title: string
  /** Content blocks as JSON */
  contentHtml: string
  author_info: AuthorInfo
  /** Unix seconds */
  timestamp: number
  circle_info: { _id: string; name: string }[]
  /** Marked as recommended, and so not to be edited any more */
  recommend: number
  is_reward: Flag
  /** The reward in fen: as it was set, as it is shown, and what the asker has yet to give to answers */
  reward: number
  reward_money: number
  reward_result: number
  /** When the reward ends, in Unix seconds */
  reward_ts: number
  /** 1 while the asker may still give reward money */
  can_set_reward: Flag
  /** 1 when the user follows the question */
  is_focus: Flag
  /** The user's own answer, '' without one */
  self_answer_id: string
  /** The editor sends these back as they came. */
  tag_content: unknown[]
  lower_age: number
  upper_age: number
}

export interface AnswerInfo {
  /** It begins with "s". */
  answer_id: string
  ask_id: string
  /** Of the question */
  title: string
  author_info: AuthorInfo
  /** 1 when the author stays unnamed: see shownAuthor. */
  anonymity: number
  /** Content blocks as JSON */
  contentHtml: string
  thumbnails: string[]
  /** Unix seconds */
  timestamp: number
  replys: number
  likes: number
  collects: number
  is_self_like: number | boolean
  /** The asker has given it reward money. */
  is_reward: number | boolean
  recommend: number
  /** The answer that follows in the order that was asked for, '' after the last */
  next_id: string
  lower_age: number
  upper_age: number
}

/** A reply under an answer, or under another reply of that answer */
export interface AnswerReplyInfo {
  id: string
  /** The id under which it is liked */
  replyId: string
  uid: string
  user_name: string
  /** The author's portrait */
  icon: string
  children: AuthorInfo['children']
  anonymity: number
  /** Under a reply: the name of the user that it answers */
  ref_user_name: string
  /** Plain text */
  content: string
  /** Unix seconds */
  ts: number
  is_deleted: number
  is_self_like: number | boolean
  like_count: number
  /** How many replies stand under it; `reply_list` holds the first of them. */
  count_comments: number
  reply_list: AnswerReplyInfo[]
}

/** The orders of a question's answers */
export const answerSort = { default: 1, newest: 2 } as const
