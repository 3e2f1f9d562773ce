/*
 * Checks how an app's facts and rows are gathered into groups, and how a row's value becomes
 * lines. A helper wraps bare row lists into a whole app record and flattens the outcome to group
 * names followed by `row:text` strings. The last table calls `linesOf` directly, because the
 * helper drops the marks.
 */
import { expect, it } from 'vitest'
import type { AppCourseElements, CourseElement } from '../../records'
import { elementGroups, linesOf } from './elementGroups'

const ROW = { id: '11', name: '年龄', usable: 1 } as const
const age: CourseElement = { ...ROW, fill_style: 1, value: '6岁' }

/**
 * The app has the one subject 102, so another `subjectId` finds nothing. `more` is spread last and
 * can replace any default field.
 */
function shown(groups: CourseElement[][], more?: Partial<AppCourseElements>, subjectId = '102') {
  const list = groups.map((ele_list, index) => ({ type_id: String(index), name: `组${index}`, ele_list }))
  const subject_ele_list = [{ subject_id: '102', subject_name: '数学', course_type_name: '录播课', list }]
  const app = { app_id: 'a1', app_name: '', app_pic: '', is_show_compare: 1, subject_ele_list, ...more } as const
  const told = (row: CourseElement) =>
    `${row.name}:${linesOf(row)
      .map(({ text }) => text)
      .join('/')}`
  return elementGroups(app, subjectId).map(({ name, ele_list }) => [name, ...ele_list.map(told)])
}

it('adds the facts of the app around the first group, and its brand at the end', () => {
  const facts = { hot_score: 12345.4, download_score: 0, rel_app: [{ name: '甲' }, { name: '乙' }] }
  // 12345.4 is shown rounded as 12,345, and a download score of 0 gives no row at all.
  expect(shown([[age]], facts)).toEqual([
    ['组0', '学科:数学', '课程类型:录播课', '年龄:6岁', '讨论度:12,345'],
    ['品牌产品', '品牌产品:甲/乙'],
  ])
})

it('drops what the app lacks, and a group of nothing else', () => {
  const lacked: CourseElement = { ...ROW, fill_style: 3, value: [{ id: 3 }, { id: 1 }] }
  // The first group stays even without rows of its own, since the subject rows go into it;
  // `slice(1)` sets it aside.
  expect(shown([[], [lacked, { ...age, usable: 0 }], [lacked, age]]).slice(1)).toEqual([['组2', '年龄:6岁']])
})

it('has no groups for a subject without rows', () => {
  expect(shown([], { rel_app: [{ name: '甲' }] })).toEqual([])
  expect(shown([[age]], {}, '103')).toEqual([])
})

it.each<[CourseElement, string[]]>([
  [{ ...ROW, fill_style: 2, value: ['7', '8'], alternate_list: [{ id: '7', name: '平板' }] }, ['1平板', '1']],
  [{ ...ROW, fill_style: 3, value: [{ id: 2, desc: ['甲', '乙'] }, { id: 3 }] }, ['2甲', '2乙', '3']],
  [{ ...ROW, fill_style: 4, value: ['甲'] }, ['甲']],
  [{ ...ROW, fill_style: 4, value: ['甲', '乙'] }, ['1甲', '1乙']],
])('marks the lines of a value (%#)', (row, lines) => {
  expect(linesOf(row).map(({ mark = '', text }) => mark + text)).toEqual(lines)
})
