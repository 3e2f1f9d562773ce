import type { DiaryBookInfo } from '@/core/content/diaries/records'
import type { EditorSettings, ThreadDetail, ThreadInfo } from '@/core/content/records'

/** A thread, a feed article or an entry of a diary book, as the reader shows it */
export interface ArticleDetail extends Omit<ThreadDetail, EditorSettings | 'category'> {
  /** A diary entry has none. */
  circle_list?: ThreadDetail['circle_list']
  /** The partition; that of a diary entry comes from the page's address. */
  category: number | string
  /** Only of a diary entry */
  book?: DiaryBook
  /** Only of a diary entry: the name of its circle */
  circle?: string
}

export interface DiaryBook extends Pick<DiaryBookInfo, 'title' | 'app_id' | 'app_info' | 'cost' | 'star'> {
  id: string
}

/** What a visitor is offered to read next */
export interface Recommendations {
  /** A question has an `answer_count`. */
  info_list: (ThreadInfo & { answer_count?: number })[]
}
