import type { SubjectDetail, ViewedApp } from '@/features/courses'

/** The picker's lists tell as much of an app as the browsing history does. */
export type OfferedApp = ViewedApp

export interface LetterSection {
  /** "#" for the names that begin with no letter */
  first_letter: string
  list: OfferedApp[]
}

declare module '@/core/server/contract' {
  interface Commands {
    /** The subjects that have apps to compare */
    cmdGetContainAppSubjectList: Reading<Nothing, { list: SubjectDetail[] }>
    /** The ids of the apps that are compared most */
    cmdGetUserHotApp: Reading<{ subject_id: string; num: number }, { list: string[] }>
    /** All apps of the subject; the section "#" comes first. */
    cmdGetSearchBrowserApp: Reading<{ subject_id: string }, { list: LetterSection[] }>
    /** What to offer when a search finds nothing */
    cmdGetRecommendBrowserApp: Reading<{ subject_id: string }, { list: OfferedApp[] }>
  }
}
