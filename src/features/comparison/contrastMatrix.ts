import type { Flag } from '@/core/server/contract'
import {
  type AppCourseElements,
  BRAND_GROUP,
  brandGroup,
  type CourseElement,
  type CourseElementGroup,
  eFillStyle,
  eJudgement,
  subjectRows,
} from '@/features/courses'

export interface ContrastColumn {
  id: string
  name: string
  icon: string
}

export interface ContrastRow {
  ele_id: string
  ele_name: string
  /** 1: it is the same in all apps that have it. */
  is_hide: Flag
  /** An app without the element has no entry. */
  data: (CourseElement & { app_id: string })[]
}

export interface ContrastGroup {
  type_id: string
  type_name: string
  ele_list: ContrastRow[]
}

export interface ContrastMatrix {
  app_list: ContrastColumn[]
  ele_list: ContrastGroup[]
}

/** One column an app. Groups and rows stand in the order in which they first appear. */
export function convert_list_rsp_to_my_list(list: AppCourseElements[]): ContrastMatrix {
  const apps = list.filter((app) => app === list.find(({ app_id }) => app_id === app.app_id))
  const groups = new Map<string, ContrastGroup>()
  for (const app of apps) {
    for (const { type_id, name, ele_list } of groupsOf(app)) {
      const group = groups.get(type_id) ?? { type_id, type_name: name, ele_list: [] }
      groups.set(type_id, group)
      for (const element of ele_list) rowFor(element, group).data.push({ ...element, app_id: app.app_id })
    }
  }
  return {
    app_list: apps.map(({ app_id, app_name, app_pic }) => ({ id: app_id, name: app_name, icon: app_pic })),
    ele_list: [...groups.values()]
      .map((group) => ({ ...group, ele_list: group.ele_list.map(marked).filter(tellsSomething) }))
      .filter(({ type_id, ele_list }) => type_id !== BRAND_GROUP || ele_list.length),
  }
}

export const withoutIdenticalRows = (groups: ContrastGroup[]) =>
  groups.map((group) => ({ ...group, ele_list: group.ele_list.filter(({ is_hide }) => !is_hide) }))

/** The server's groups, headed by the subject and the course type and followed by the products of the brand. */
function groupsOf(app: AppCourseElements): CourseElementGroup[] {
  const subject = app.subject_ele_list.find(({ list }) => list?.length)
  const [first, ...others] = subject?.list ?? []
  if (!subject || !first) return []
  return [{ ...first, ele_list: [...subjectRows(subject), ...first.ele_list] }, ...others, brandGroup(app)]
}

function rowFor({ id, name }: CourseElement, { ele_list: rows }: ContrastGroup) {
  const known = rows.find(({ ele_id }) => ele_id === id)
  if (known) return known
  const row: ContrastRow = { ele_id: id, ele_name: name, is_hide: 0, data: [] }
  rows.push(row)
  return row
}

function marked(row: ContrastRow): ContrastRow {
  const isIdentical = row.data.length > 1 && new Set(row.data.map(meaningOf)).size === 1
  return { ...row, is_hide: isIdentical ? 1 : 0 }
}

/** The same text for elements that say the same. Order and repetition say nothing. */
function meaningOf(element: CourseElement) {
  if (!element.usable) return ''
  const members = (list: unknown[]) => [...new Set(list.map(String))].sort()
  if (element.fill_style !== eFillStyle.judgements)
    return JSON.stringify([element.fill_style, members([element.value].flat())])
  const judgements = element.value ?? []
  const lines = judgements.flatMap(({ desc }) => desc ?? [])
  return JSON.stringify([element.fill_style, members(judgements.map(({ id }) => id)), members(lines)])
}

/** A row about something that none of the apps offers is left out. */
const tellsSomething = ({ is_hide, data }: ContrastRow) => !is_hide || data.some(hasUsableValue)

function hasUsableValue(element: CourseElement) {
  if (!element.usable) return false
  return element.fill_style !== eFillStyle.judgements || (element.value?.[0]?.id ?? eJudgement.no) !== eJudgement.no
}
