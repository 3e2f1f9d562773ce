import type { AuthorInfo, ThreadDetail, ThreadInfo } from '@/core/content/records'

/** What only the editors read */
type Settings = 'lower_age' | 'upper_age' | 'circle_list' | 'tag_area' | 'tag_content' | 'tag_dist' | 'tag_school'

/** A thread, a feed article or an entry of a diary book, as the reader shows it */
export interface ArticleDetail extends Omit<ThreadDetail, Settings | 'category'> {
  /** The partition; that of a diary entry comes from the page's address. */
  category: number | string
  /** Only of a diary entry */
  book?: DiaryBook
  /** Only of a diary entry: the name of its circle */
  circle?: string
}

type Renamed = 'contentHtml' | 'like_count' | 'comment_count' | 'is_collect'

/** An entry of a diary book as the server gives it */
export interface DiaryEntry extends Omit<ArticleDetail, Renamed | 'author_info' | 'category' | 'book'> {
  diarybook_id?: string
  book_id: string
  /** The number of its day in the book */
  date: number
  content_html: string
  comments: number
  likes: number
  /** 1 when the user has collected the book */
  is_fav: number
}

export interface DiaryBook {
  id: string
  title: string
  author_info: AuthorInfo
  app_id: string
  app_info: { name: string; grade_final: number }
  cost: number
  star: number
}

/** What a visitor is offered to read next */
export interface Recommendations {
  /** A question has an `answer_count`. */
  info_list: (ThreadInfo & { answer_count?: number })[]
}
