/** What the author of a diary book fills in */
export interface BookFields {
  title: string
  /** The course, a goods of the app; '' for none */
  class_id: string
  /** The partition; -1 for none */
  tag_dist: number
  thumbnails: string[]
  lower_age: number
  upper_age: number
  /** In fen */
  cost: number
  /** From 0 to 10 */
  star: number
  /** The province and the city; 0 for one that is not chosen */
  tag_area: (string | number)[]
}

declare module '@/core/server/contract' {
  interface Commands {
    diaryBookAdd: Command<BookFields & { app_id: string }, { id: string }>
    /** The book keeps its course and its partition. */
    diaryBookEdit: Command<BookFields & { id: string; circle: string }>
  }
}
