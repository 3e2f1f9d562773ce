/** The kinds of row in the table "files_index". The app shows none of the kind Web. */
export const eAreaFilesType = { Time: 1, File: 2, Process: 3, Web: 4 } as const

export interface FilesIndexRow {
  /** The id of the row's district, followed by two more digits */
  Id: number
  /** One of eAreaFilesType */
  Cate: number
  Enable: number
  /** The pictures of a process: a list, or paths joined by "," */
  Path?: string | string[]
  /** Names the file of a timetable or a policy. */
  Link: string
  Name: string
}

export interface EnrolmentFile<Entry> {
  id?: number
  content: EnrolmentSection<Entry>[]
}

export interface EnrolmentSection<Entry> {
  id: number
  title: string
  content_list: Entry[]
}

/** The two cells are markup. The first row of a table holds its headings, and no period. */
export type TimetableRow = [left: string, right: string, period?: string]

export interface PolicyEntry {
  /** Markup, or the path of a picture */
  text: string
  /** 0 for text and 1 for a picture; an entry with another value is not shown. */
  is_picture: number
  /** 1 centres a text. */
  is_mid: number
}
