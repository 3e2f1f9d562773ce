import { type CourseKind, courseKind } from './records'

export const LESSON_PAGE = '/packageTools/family_education/contentDetails/contentDetails'
export const HEIGHT_PAGE = '/packageTools/family_education/contentDetails/heightDetail'
export const TOPIC_PAGE = '/packageTools/family_education/record_height/record_height'
export const INTERACTIVE_PAGE = '/packageTools/family_education/I_Interactive/I_Interactive'

/** The lessons of this file open on the height page. */
export const HEIGHT_FILE = 'fam_shengao'

/** How the query of a topic page names the kind of its course. */
export const kindInQuery = (kind: CourseKind) =>
  kind === courseKind.study ? { type: 1, categoryId: 20 } : { type: 0, categoryId: 10 }

/** A query value for an address that is kept as one text, where an "&" would end it. The screens decode what they read. */
export const inAddress = (value: string) => (value.includes('&') ? encodeURIComponent(value) : value)
