import type { ChildInfo } from '@/core/session/records'

export interface UserBrief {
  uid: string
  name: string
  portrait: string
}

export interface AuthorInfo extends UserBrief {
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
  video_id?: string
  /** STATUS_TRANSCODING while its video can't be played yet */
  status?: number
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
  /** 1 when the user's own question has answers and a reward that waits to be given */
  prompt_set_reward?: number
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

/** A page of a thread list; the anchor is "0" after the last one. */
export interface ThreadPage {
  anchor: string
  threads_list: ThreadInfo[]
}

/** A page of a feed */
export interface FeedPage {
  anchor: string
  info_list: ThreadInfo[]
  /** 1 on the last page */
  is_finish: number
}

/** A thread or a feed article in full, as the reader shows it and the editors load it. */
export interface ThreadDetail {
  title: string
  /** Content blocks as JSON */
  contentHtml: string
  /** Unix seconds. Some replies call it `source_time`. */
  timestamp: number
  source_time?: number
  /** Who first published a feed article */
  source?: string
  /** The partition */
  category: number
  /** One of newThreadType */
  type: number
  author_info: AuthorInfo
  like_count: number
  collect_count: number
  comment_count: number
  /** 1 when the user has done so */
  is_like: number
  is_collect: number
  is_focus: number
  /** Marked as recommended, and so not to be edited any more */
  recommend: number
  thread_list: LinkedThread[]
  items: ThreadItem[]
  /** The ages of the children that it is meant for */
  lower_age: number
  upper_age: number
  circle_list: ThreadCircle[]
  /** A province and perhaps a city; none for the whole country */
  tag_area: { id: string | number; name: string }[]
  /** The app sends these back as they came. */
  tag_content: unknown[]
  tag_dist: number[]
  tag_school: number[]
  thumbnails?: Thumbnail[]
  /** The activity that it takes part in */
  activity_id?: string
  /** Of a review: the author's rating of the app, from 0 to 10, and what the author paid for it, in fen */
  star?: number | string
  cost?: number
  /** Of a video */
  cover?: string
  video_id?: string
  /** STATUS_TRANSCODING while its video can't be played yet */
  status?: number
}

/** The fields of a thread that only the editors read */
export type EditorSettings =
  'lower_age' | 'upper_age' | 'circle_list' | 'tag_area' | 'tag_content' | 'tag_dist' | 'tag_school'

/** What to read next */
export interface LinkedThread {
  threadId: string
  title: string
  /** One of newThreadType */
  type?: number
}

/** Goods or an education app that a thread is about */
export interface ThreadItem {
  /** One of threadItemType */
  type: number
  item_id: string
  item_title: string
}

/** The circle that a thread stands in, with its channel */
export interface ThreadCircle {
  _id: string
  title: string
  app_id: string
  dist_id: string
  dist_name: string
}

/** A circle of the community, as its lists have it */
export interface CircleInfo {
  _id: string
  title: string
  /** The stored path */
  icon: string
  /** Its channel */
  dist_id: string
  /** The education app that it is about, '' without one */
  app_id: string
  /** Its subject, in a channel that has subjects */
  class_type?: string
  /** Some lists have the picture here. */
  pic?: string
}

/** A channel of the community */
export interface ChannelInfo {
  _id: string
  title: string
  /** 1 when its circles are ordered by subject */
  type: number
  class_subject_list?: { _id: string; name: string; subject_set_id: string }[]
}

export interface SubjectSet {
  id: string
  name: string
}

/** Names a page that a user can mark as useful or not. */
export interface UserPageStatus {
  /** One of eUserPageStatusType */
  type: number
  id: string
  /** The district of a document, or the lesson of a course; else "" */
  note_id: string
}
