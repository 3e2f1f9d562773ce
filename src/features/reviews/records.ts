import type { AuthorInfo } from '@/core/content/records'

// Instants are Unix seconds, amounts are in fen, and pictures are upload paths.

/** One of the things that an app is rated by */
export interface ScoreDimension {
  id: string
  /** Its name */
  key: string
  /** The sum of the stars that all raters have given */
  total_score: number
  /** Its explanation */
  value: string
}

export interface ScoreModel {
  list: ScoreDimension[]
  user_num: number
  /** Out of five, unlike the grade in the app's own record */
  grade_final: number
}

/** The stars that a user gives an app in one dimension */
export interface ScoreValue {
  id: string
  name: string
  /** From 1 to 5 stars, 0 for none yet */
  value: number
}

/** What a user thinks of an app; there is one for each user and app. A quick score has no scores, text or pictures. */
export interface AppReview {
  id: string
  app_id: string
  app_name: string
  app_icon: string
  author_info: AuthorInfo
  /** Plain text */
  content: string
  pic_list: string[]
  cost: number
  score_list: Omit<ScoreValue, 'name'>[]
  time: number
  likes: number
  is_like: boolean
}

/** A review that the phone keeps until it is sent */
export interface ReviewDraft {
  /** Who wrote it */
  uid?: string
  /** The app */
  item_id: string | number
  commentText: string
  upload_img: string[]
  score_list: ScoreValue[]
  /** In yuan */
  cost: number
}
