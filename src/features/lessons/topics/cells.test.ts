/*
 * Checks the cells that lesson items become on a topic page, and the link that shares the page.
 * Items go through interactiveCells or topicCells with a query read by readTopicQuery, and the
 * resulting addresses are parsed back to see what they carry.
 */
import { expect, test } from 'vitest'
import { parseAddress } from '@/kit/pages/address'
import '@/testing/appPages'
import { interactiveCells, NO_SCORE, topicCells } from './cells'
import { getSharePath, readTopicQuery } from './topicQuery'

const item = (type: number, title = '课') => ({ id: `5_${type}`, type, title, index: 7, content_list: [] })
const family = readTopicQuery({ id: '201', link: 'a' })
const study = readTopicQuery({ id: '301', link: 'a%2Cb', from: 'study_coach', name: '读&写', categoryId: '20' })

test.each([
  [2, '课', ['lesson']],
  [3, '课', ['topic']],
  [9, '课', []],
  [2, '注意事项', ['subject']],
  [1, '注意事项', ['topic', 'subject']],
  [11, '注意事项', []],
])('an item of type %i titled %s has the cells %j', (type, title, icons) => {
  expect(interactiveCells([item(type, title)], family).map(({ icon }) => icon)).toEqual(icons)
})

test.each([
  [undefined, ['课', '']],
  [NO_SCORE, ['课', '课']],
  [0, ['课', '分数', '课']],
])('with the score %s, which stands second, the cells are %j', (grade, titles) => {
  // A score of 0 counts as one, since only undefined and NO_SCORE are left out. While the grade is
  // undefined the second cell is awaited, shown here as ''.
  const cells = interactiveCells([item(1), item(2)], family, grade)
  expect(cells.map(({ title, isAwaited }) => (isAwaited ? '' : title))).toEqual(titles)
})

test('a study item is opened by its id and place, a family item by its own index', () => {
  const opened = (query: typeof family) =>
    parseAddress(interactiveCells([item(10), item(4), item(2)], query)[0]!.address).options
  // Type 10 is dropped before places are counted, but type 4 takes place 0 although it has no
  // cell, so the lesson has index 1.
  expect(opened(study)).toMatchObject({ index: '1', taskId: '5_2', from: 'study_coach', link: 'a%2Cb' })
  expect(opened(family)).toEqual({ title: '课', type: '2', index: '7', link: 'a', id: '201', nav_title: '', cate: '' })
})

test('only the tool whose measurement is due has a red dot', () => {
  const groups = topicCells(
    [9, 2, 8, 12, 3].map((type) => item(type)),
    family,
    { prompt_hight: 1, prompt_weight: 0 },
  )
  expect(groups.map((cells) => cells.map(({ showRedDot }) => showRedDot))).toEqual([[true, false, false], [false]])
})

test.each([
  [study, true],
  [{ ...family, isHeight: false }, false],
])('a shared link opens the same course', (query, isInteractive) => {
  // Only the topic page's link carries isHeight; the interactive one relies on its absence being
  // read as true.
  const { options } = parseAddress(getSharePath(query, isInteractive))
  expect(readTopicQuery(options)).toEqual(query)
})
