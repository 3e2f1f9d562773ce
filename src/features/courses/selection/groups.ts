import type { NamedRow, SubjectClassList } from '../records'
import type { FilterContent, FilterType, Precondition } from './records'

/** The ids of the two groups that the filter bar offers too. No group of the server has them. */
export const SUBJECT = '1'
export const COURSE_KIND = '2'

export const SINGLE_CHOICE = 1

export interface Choice extends NamedRow {
  lower?: number
  upper?: number
  precondition_list?: Precondition[]
}

export interface FilterGroup extends NamedRow {
  select_mode: number
  choices: Choice[]
  remarks?: string
  precondition_list?: Precondition[]
}

export const fixedGroups = (classes?: SubjectClassList): FilterGroup[] => [
  { id: SUBJECT, name: '学科', select_mode: SINGLE_CHOICE, choices: classes?.subject_list ?? [] },
  { id: COURSE_KIND, name: '课程类型', select_mode: SINGLE_CHOICE, choices: classes?.class_list ?? [] },
]

/** The server sends groups and choices in one list. A choice without its group is left out. */
export function groupsFrom(list: (FilterType | FilterContent)[]): FilterGroup[] {
  const groups = new Map<string, FilterGroup>()
  for (const entry of list) {
    if (entry.type === 1) groups.set(entry._id, { ...entry, id: entry._id, choices: [] })
    else groups.get(entry.filter_type_id)?.choices.push({ ...entry, id: entry._id })
  }
  return [...groups.values()]
}

/** How many choices stand in a row, so that the longest name fits */
export function columnsFor(choices: Choice[]) {
  const longest = Math.max(...choices.map(({ name }) => name.length))
  if (longest > 7) return 2
  return longest === 7 ? 3 : 4
}
