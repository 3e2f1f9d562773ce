import type { Thumbnail } from '@/core/content/records'
import type { Flag } from '@/core/server/contract'

// What drafts send

interface Content {
  /** Content blocks as JSON */
  contentHtml: string
  thumbnails: Thumbnail[]
}

/** The ages of the children that a text is for, in years */
export interface Ages {
  lower_age: number
  upper_age: number
}

export interface Titled extends Ages {
  title: string
  /** The partition, -1 for none */
  category: number
}

interface Placed {
  circle: string
  /** The ids of a province and a city */
  tag_area: (string | number)[]
}

export interface NewThread extends Titled, Content, Placed {
  tag_content: unknown[]
  /** The ids of the threads that it links to */
  thread_list: string[]
  /** The education app of the circle and the goods that the thread is about, as far as there are any */
  item_ids: string[]
  /** The author's rating of the app, and what it cost, in fen */
  star: number | string
  cost: number
  /** The essay collection that it is written for */
  activity_id?: string
}

export interface NewReview extends Titled, Content {
  /** '' for a new one */
  thread_id: string
  /** 0 a plain thread, 1 one about goods or an app, 2 a video */
  type: number
  /** As `item_ids`; a review has its goods. */
  item_id: string[]
  thread_list: string[]
  cost: number
  is_pub: boolean
}

export interface NewVideo extends Titled, Placed {
  /** The stored path */
  cover: string
  video_id: string
}

/** One command saves threads, reviews and videos. A review has no place, and only a video has a cover. */
export type SavedThread = NewReview &
  Partial<Pick<NewThread & NewVideo, 'circle' | 'tag_area' | 'tag_content' | 'star' | 'cover' | 'video_id'>>

export interface NewQuestion extends Titled, Content, Placed {
  tag_content: unknown[]
  is_reward: Flag
  /** In fen */
  reward: number
  anonymity: Flag
}

export interface NewAnswer extends Content {
  ask_id: string
  anonymity: Flag
}

export interface NewDiaryEntry {
  /** '' for a new one */
  id: string
  title: string
  content_html: string
  pic_list: Thumbnail[]
  bookid: string
  /** The number of the day in the book */
  date: number
  is_draft: Flag
}

export interface NewVote {
  title: string
  select_list: { content: string }[]
  /** 1 for a single choice, otherwise how many options one may choose */
  select_num: number
  /** Unix seconds, 0 for a vote that never ends */
  end_time: number
}

// What the server answers

export interface PublishedThread {
  threadId: string
  /** Unix seconds */
  timestamp: number
}

export interface CreatedVote {
  voteId: string
  title: string
}

export interface VoteInfo extends NewVote {
  vote_id: string
  select_list: { content: string; count: number }[]
  /** How many people have voted */
  participants: number
  /** The options that the user chose */
  select_item: number[]
}

/** Allows the upload of one video. */
export interface UploadCredentials {
  UploadAuth: string
  UploadAddress: string
  VideoId: string
}

/** Goods that a thread can be about */
export interface GoodsInfo {
  id: string
  title: string
  pic: string
  /** 2 off the shelf */
  status: number
  type: number
  /** The education app that it belongs to */
  parent_app: string
}

// What the phone has

/** A video of the phone, as the native module describes it. The data are paths. */
export interface LocalVideoInfo {
  id: number | string
  title: string
  /** The name of the file */
  displayName: string
  data: string
  /** Milliseconds */
  duration: number
  /** It may come later than the rest. */
  thumbnailData?: string
}
