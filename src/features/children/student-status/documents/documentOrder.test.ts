/*
 * Checks the grouping and sorting of documents, the reading of deadlines and the scaling of
 * pictures, all on small literal inputs without a server.
 */
import { expect, test } from 'vitest'
import type { FolderDocument } from '../folders'
import { fitPicture } from './documentDetail'
import { type DocumentGroup, deadlineOf, groupByDeadline, groupByType } from './documentOrder'

const blank = { Name: '', Introduce: '', Pictures: '', Get1: '', Get2: '', Get3: '', Coordinate: '' }
/**
 * The ids are out of order on purpose of the sorting, and 4 has the type of 1 and 2 again after 3,
 * which makes a third run. Documents 3 and 4 share a deadline, so their ids decide.
 */
const documents = (
  [
    [4, 1, '2021年5月31日'],
    [1, 1, ''],
    [3, 2, '2021年5月31日'],
    [2, 1, '2021年10月1日'],
  ] as const
).map(([Id, Type, Time]): FolderDocument => ({ ...blank, Id, Type, Time, Yeardecide: 0, Year: 0, Year2: 0, state: 0 }))

/**
 * Adding an array to a string joins it with commas: a heading and the ids 1 and 2 become
 * "身份相关证明1,2".
 */
const outline = (groups: DocumentGroup[]) => groups.map((group) => group.heading + group.documents.map(({ Id }) => Id))

test('by type, each run has its heading; by deadline, those without one come last', () => {
  expect(outline(groupByType(documents))).toEqual(['身份相关证明1,2', '实际居住证明3', '身份相关证明4'])
  expect(outline(groupByDeadline(documents))).toEqual(['3,4,2,1'])
})

test.each([
  ['2021年5月31日', { fullTime: new Date(2021, 4, 31).getTime(), month: '21年5月', day: '31日' }],
  ['2021年5月6日至2021年6月1日', { fullTime: new Date(2021, 4, 6).getTime(), month: '21年5月', day: '6日' }],
  ['5月31日', undefined],
])('the deadline of %s', (text, deadline) => expect(deadlineOf(text)).toEqual(deadline))

// The scale of the first is 270 / 600 = 0.45, which gives 270 by 180; that of the second is 270 /
// 800 = 0.3375, which gives 135 by 270.
test.each([
  [600, 400, '270px', '180px'],
  [400, 800, '135px', '270px'],
])('a picture of %i by %i fits into 270', (width, height, shownWidth, shownHeight) =>
  expect(fitPicture({ width, height }, 270)).toEqual({ width: shownWidth, height: shownHeight }),
)
