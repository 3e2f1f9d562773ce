import type { ClassRow, NamedRow, OnlineAppQuery, SubjectClassList } from '../records'

/** Stands for no restriction, on either level. */
export const ALL: ClassRow = { id: 'all', name: '全部', list: [] }

export const ALL_AGES = [2, 18] as const

const USUAL_SORT: NamedRow = { id: '', name: '综合排序' }

export const NO_RESTRICTION: OnlineAppQuery = {
  anchor: '',
  subject_tag: '',
  subject_sec_tag: '',
  class_first_tag: '',
  class_sec_tag: '',
  sort: '',
  keyword: '',
  age_range: [],
  is_first: 0,
  search_type: -1,
}

/** A subject or a course kind, chosen on both levels */
export interface Choice {
  first: ClassRow
  secondary: NamedRow
}

export interface Conditions {
  subject: Choice
  /** Nothing until the user has chosen one */
  kind?: Choice
  sort: NamedRow
  /** The lower and the upper age, or nothing */
  ages: number[]
}

export interface Catalogue {
  classList: ClassRow[]
  sortList: NamedRow[]
  /** What the catalogue opens with */
  start: Conditions
}

const addAllItem = (rows: ClassRow[]): ClassRow[] =>
  rows.length ? [ALL, ...rows.map((row) => ({ ...row, list: [ALL, ...row.list] }))] : []

/** The catalogue of a subject; nothing when there is no such subject. */
export function catalogueOf(classes: SubjectClassList, subjectId: string): Catalogue | undefined {
  const { subject_list, class_list, score_way, age } = classes
  const first = addAllItem(subject_list).find(({ id }) => id === subjectId)
  if (!first) return
  const ages = age.length && age[0] === age[1] ? [...ALL_AGES] : age
  return {
    classList: addAllItem(class_list),
    sortList: [USUAL_SORT, ...score_way.map(({ id, name }) => ({ id, name: `${name}优先` }))],
    start: { subject: { first, secondary: ALL }, sort: USUAL_SORT, ages },
  }
}

/** The narrowest name of a choice */
export function labelOf({ first, secondary }: Choice, ofWhat: '学科' | '课程种类') {
  if (first.id === ALL.id) return `全部${ofWhat}`
  return secondary.id === ALL.id ? first.name : secondary.name
}

const tagOf = ({ id }: NamedRow = ALL) => (id === ALL.id ? '' : id)

export const queryOf = ({ subject, kind, sort, ages }: Conditions): OnlineAppQuery => ({
  ...NO_RESTRICTION,
  subject_tag: tagOf(subject.first),
  subject_sec_tag: tagOf(subject.secondary),
  class_first_tag: tagOf(kind?.first),
  class_sec_tag: tagOf(kind?.secondary),
  sort: sort.id,
  age_range: ages.every((age) => age > 0) ? ages : [],
})
