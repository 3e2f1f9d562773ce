import type { AuthorInfo, EditorSettings, ThreadDetail, Thumbnail } from '../records'

/** A parent's record of learning with one education app */
export interface DiaryBookInfo {
  title: string
  /** With what the author's own review of the app says: its cost in fen, and its score */
  author_info: AuthorInfo & { cost?: number; score?: number }
  app_id: string
  app_info: { name: string; grade_final: number }
  /** What the course has cost, in fen */
  cost: number
  /** From 0 to 10 */
  star: number
  pic_list: string[]
  /** 1 when the user has collected the book */
  is_fav: number
  /** 1 when the user follows the author */
  is_focus: number
  /** A recommended book is not to be edited any more. */
  recommend: number
  /** The ids of its circles */
  circle_list: string[]
  /** Its partitions */
  tag_dist?: number[]
  /** The ages that it is meant for; -1 where the author chose none */
  tag_others: { lower_age: number; upper_age: number }
  areas: ThreadDetail['tag_area']
}

/** An entry as its book lists it */
export interface DiaryInfo {
  id: string
  /** The number of its day */
  date: number
  /** Its place in the book, from 1 */
  num: number
  title: string
  /** Content blocks as JSON */
  content_html: string
  thumbnails: Exclude<Thumbnail, string>[]
  app_name: { name: string }
  comments: number
  likes: number
}

type RenamedInDiaries = 'contentHtml' | 'like_count' | 'comment_count' | 'is_collect'

/** An entry of a diary book in full, as the reader shows it and its editor loads it. */
export interface DiaryEntry extends Omit<ThreadDetail, EditorSettings | RenamedInDiaries | 'author_info' | 'category'> {
  diarybook_id?: string
  book_id: string
  /** The number of its day in the book */
  date: number
  /** The name of its circle */
  circle?: string
  content_html: string
  comments: number
  likes: number
  /** 1 when the user has collected the book */
  is_fav: number
}
