/*
 * Feeds small hand-made apps through the conversion and looks at which rows survive and how they
 * are flagged. The helpers build one element for each fill style, all with the id x, so that
 * elements of two apps meet in one row. The conversion itself adds rows for the subject, the
 * course type and the brand, so the tests pick out their row by id or list the added ones too.
 */
import { expect, test } from 'vitest'
import type { AppCourseElements, CourseElement, CourseElementGroup, Judgement } from '@/features/courses'
import { convert_list_rsp_to_my_list as convert } from './contrastMatrix'

const row = { id: 'x', name: '要素', usable: 1 } as const
const said = (value: string): CourseElement => ({ ...row, fill_style: 1, value })
const listed = (...value: string[]): CourseElement => ({ ...row, fill_style: 2, value })
const judged = (...value: Judgement[]): CourseElement => ({ ...row, fill_style: 3, value })
const unusable = (value: string): CourseElement => ({ ...said(value), usable: 0 })
const group = (type_id: string, ...ele_list: CourseElement[]) => ({ type_id, name: type_id, ele_list })

/**
 * The subject with an empty list comes first to show that it is passed over. If the given list is
 * empty as well, the app has no groups.
 */
function app(app_id: string, list: CourseElementGroup[], ...brand: string[]): AppCourseElements {
  const subject = { subject_id: '1', subject_name: '数学', course_type_name: '录播课' }
  return {
    ...{ app_id, app_name: app_id, app_pic: '', is_show_compare: 1 },
    rel_app: brand.map((name) => ({ name })),
    subject_ele_list: [
      { ...subject, subject_name: '语文', list: [] },
      { ...subject, list },
    ],
  }
}

// The fill style is part of the comparison, so a text "a" differs from a list of "a". Judgement
// ids and their lines are pooled separately, so it does not matter which judgement a line belongs
// to. A row that is identical and offers nothing, such as id 3 twice, is left out.
test.each<[string, CourseElement, CourseElement]>([
  ['same', said('a'), said('a')],
  ['differs', said('a'), said('b')],
  ['differs', said('a'), listed('a')],
  ['differs', said('a'), unusable('a')],
  ['left out', unusable('a'), unusable('b')],
  ['same', listed('1', '2'), listed('2', '1', '1')],
  ['differs', listed('1', '2'), listed('1', '3')],
  ['same', judged({ id: 1 }), judged({ id: 1, desc: [] })],
  ['differs', judged({ id: 1, desc: ['a'] }), judged({ id: 1, desc: [] })],
  ['differs', judged({ id: 1 }), judged({ id: 2 })],
  ['same', judged({ id: 1, desc: ['a'] }, { id: 2 }), judged({ id: 1 }, { id: 2, desc: ['a'] })],
  ['left out', judged({ id: 3 }), judged({ id: 3 })],
  ['left out', judged(), judged()],
])('a row %s: %j and %j', (outcome, one, other) => {
  const [first] = convert([app('A', [group('g', one)]), app('B', [group('g', other)])]).ele_list
  const result = first?.ele_list.find(({ ele_id }) => ele_id === 'x')
  // is_hide serves as the index: 0 differs, 1 is the same.
  expect(result ? ['differs', 'same'][result.is_hide] : 'left out').toBe(outcome)
})

test('every app has one column, and its cells bear its id', () => {
  const onlyB = group('later', unusable(''))
  // The second A is dropped whole, with its group "later", and C keeps its column although it
  // fills no cell.
  const { app_list, ele_list } = convert([
    app('A', [group('g')], '字卡'),
    app('B', [group('g'), onlyB]),
    app('A', [onlyB]),
    app('C', []),
  ])
  expect(app_list.map(({ id }) => id)).toEqual(['A', 'B', 'C'])
  const rows = ele_list.flatMap(({ type_id, ele_list }) =>
    ele_list.map(({ ele_name, is_hide, data }) => [
      type_id,
      ele_name,
      is_hide,
      data.map(({ app_id }) => app_id).join(),
    ]),
  )
  // The row in "later" stays although its value is unusable: with a single entry it never counts
  // as identical, and only identical rows can be left out.
  expect(rows).toEqual([
    ['g', '学科', 1, 'A,B'],
    ['g', '课程类型', 1, 'A,B'],
    ['ces00001', '品牌产品', 0, 'A,B'],
    ['later', '要素', 0, 'B'],
  ])
})

// "g" still has the rows of the subject and course type. "bare" loses its only row but stays,
// while the brand's group goes because neither app has products.
test('of the groups without rows only the one for the brand goes', () => {
  const groups = [group('g'), group('bare', unusable(''))]
  expect(convert([app('A', groups), app('B', groups)]).ele_list.map(({ type_id }) => type_id)).toEqual(['g', 'bare'])
})
