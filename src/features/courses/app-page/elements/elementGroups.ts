/*
 * Builds the groups of rows that an app's page shows for one subject, and turns each row's value
 * into lines of text. Facts held by the app itself are first made into rows of the same shape as
 * the server's, so that one filter and one way of drawing serve both. `elementGroups` decides
 * which rows remain; `linesOf` is then applied to a single row and depends on its `fill_style`
 * alone.
 */
import { currency } from '@/core/format/money'
import { eFillStyle, eJudgement } from '../../enums'
import type { AppCourseElements, CourseElement, CourseElementGroup, SubjectElements } from '../../records'

const textRow = (id: string, name: string, value: string): CourseElement => ({
  id,
  name,
  value,
  fill_style: eFillStyle.text,
  usable: 1,
})

/**
 * A missing count and a count of 0 both give an empty array, so spreading the result adds no row.
 */
const countRows = (id: string, name: string, count?: number) =>
  count ? [textRow(id, name, currency(count, '', 0))] : []

/** What stands above the rows of the first group */
export const subjectRows = ({ subject_name, course_type_name }: SubjectElements) => [
  textRow('1', '学科', subject_name),
  textRow('2', '课程类型', course_type_name),
]

export const BRAND_GROUP = 'ces00001'

export function brandGroup({ rel_app }: AppCourseElements): CourseElementGroup {
  const name = '品牌产品'
  const value = rel_app?.map((product) => product.name) ?? []
  // The names stand where ids are expected. The row has no `alternate_list`, so `linesOf` shows
  // them unchanged. Without products `usable` is 0, and the filter removes the row and with it the
  // group.
  const row: CourseElement = { id: '5', name, value, fill_style: eFillStyle.ids, usable: value.length ? 1 : 0 }
  return { type_id: BRAND_GROUP, name, ele_list: [row] }
}

/**
 * The first judgement decides for the whole row; a row with an empty list of judgements stays.
 */
const isWorthShowing = (row: CourseElement) =>
  row.usable && !(row.fill_style === eFillStyle.judgements && row.value[0]?.id === eJudgement.no)

/** What an app's page shows for a subject: the server's rows and the app's own facts, without what the app lacks. */
export function elementGroups(app: AppCourseElements, subjectId: string): CourseElementGroup[] {
  const subject = app.subject_ele_list.find(({ subject_id }) => subject_id === subjectId)
  const [first, ...others] = subject?.list ?? []
  // Without a first group the app's facts have no place, and the brand group is left out too.
  if (!subject || !first) return []
  const ele_list = [
    ...subjectRows(subject),
    ...first.ele_list,
    ...countRows('3', '讨论度', app.hot_score),
    ...countRows('4', '下载量', app.download_score),
  ]
  // Rows are filtered before groups, because a group may become empty only by losing its rows.
  // Copies are filtered, so the app's record keeps its lists.
  return [{ ...first, ele_list }, ...others, brandGroup(app)]
    .map((group) => ({ ...group, ele_list: group.ele_list.filter(isWorthShowing) }))
    .filter((group) => group.ele_list.length)
}

export interface ValueLine {
  /** An eJudgement; the items of a list are led by the mark of "有". */
  mark?: number
  text: string
}

export function linesOf(row: CourseElement): ValueLine[] {
  const { alternate_list: names } = row
  // Once there are alternates, an id that none of them has gives an empty text, not the id.
  const nameOf = (id: string) => (names?.length ? (names.find((named) => named.id === id)?.name ?? '') : id)
  switch (row.fill_style) {
    case eFillStyle.text:
      return [{ text: row.value }]
    case eFillStyle.ids:
      return row.value.map((id) => ({ mark: eJudgement.yes, text: nameOf(id) }))
    case eFillStyle.judgements:
      // Each description gets a line with the same mark: id 2 with 甲 and 乙 gives two lines marked
      // 2. Without descriptions one line with an empty text remains to carry the mark.
      return row.value.flatMap(({ id, desc }) => (desc?.length ? desc : ['']).map((text) => ({ mark: id, text })))
    case eFillStyle.texts:
      return row.value.map((text) => (row.value.length > 1 ? { mark: eJudgement.yes, text } : { text }))
    default:
      return []
  }
}
