import type { ChildInfo } from '@/core/user/accountClient'

export interface AuthorInfo {
  uid: string
  name: string
  portrait: string
  badge: string
  fans_num: number
  children: Pick<ChildInfo, 'id' | 'sex' | 'birthday'>[]
}

/** A stored picture, or what stands for a picture or a video of the content */
export type Thumbnail = string | { type: 'image' | 'video'; url: string }

/** An entry of any thread list of the server, which fills what the entry's kind has. */
export interface ThreadInfo {
  /** Its first letter tells the kind: t thread, f feed article, d diary, q question, s answer. */
  threadId: string
  title: string
  /** Content blocks as JSON */
  content_html?: string
  thumbnails: Thumbnail[]
  /** Of a video or a diary */
  cover?: Thumbnail
  /** One of newThreadType */
  type?: number
  author_info: AuthorInfo
  /** Unix seconds */
  timestamp: number
  last_reply_ts?: number
  comments?: number
  likes?: number
  collect?: number
  /** Of a question */
  answers?: number
  is_self_like?: number
  is_follow?: number
  is_collect?: number
  /** The question that an answer answers */
  ask_id?: string
  anonymity?: number
  is_reward?: number
  /** In fen */
  reward_money?: number
  /** The reward of the question that an answer answers */
  is_ask_reward?: number
  ask_reward_money?: number
  /** What the author has spent on the education app, in fen */
  cost?: number
  /** From 0 to 10 */
  star?: number | string
  app_id?: string
  app_name?: string
  is_app_review?: number
  /** Marked as essence */
  good?: number
  recommend?: number
  diarybook_id?: string
  /** Partitions; the first is the entry's category */
  tag_dist?: number[]
  tag_school?: number[]
  /** Why it concerns the user: one of eFollowArticleType */
  source_type: number
}

/** What a card shows of an entry */
export interface FeedItem {
  id: string
  /** Tells the entries of a list apart, which may hold one twice */
  vforkey: string
  title: string
  thumbnails: Exclude<Thumbnail, string>[]
  comments: number
  diarybook_id?: string
  visible: boolean
  tag_dist?: number[]
  tag_school?: number[]
  is_reward?: number
  reward_money?: number
  author_info: AuthorInfo
  source_type: number
  timestamp: number
  likes: number
  askId?: string
  /** The text in one line */
  content: string
  anonymity: number
  answers?: number
  /** One of newThreadType, or -1 */
  type: number
  cover?: Thumbnail
  isAppReview: boolean
  isFollow: boolean
  isCollect: boolean
  cost?: number
  star: number
  appName?: string
  appId?: string
  is_self_like?: number
}
