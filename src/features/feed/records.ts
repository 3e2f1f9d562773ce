import type { AuthorInfo, Thumbnail } from '@/core/content/records'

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
  prompt_set_reward?: number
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
  /** Its video can't be played yet. */
  transCode?: boolean
  isAppReview: boolean
  isFollow: boolean
  isCollect: boolean
  cost?: number
  star: number
  appName?: string
  appId?: string
  is_self_like?: number
}
