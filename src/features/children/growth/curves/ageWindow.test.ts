/*
 * Checks which columns a chart shows, with and without records, and which of them get a label.
 */
import { expect, test } from 'vitest'
import { labelOf, ticksOf, windowOfAge, windowOfRecords } from './ageWindow'

const ages = [0, 0.25, 0.5, 0.75, ...Array.from({ length: 18 }, (_, place) => place + 1)]
const agesOf = (columns: number[]) => columns.map((column) => ages[column])

// At 6 5/12 years the nearest column is 6, so the window would end there; it is widened to 7 to
// hold the record.
test.each([
  [[0], [0, 0.5]],
  [[6], [5, 6]],
  [[6 + 5 / 12], [5, 7]],
  [
    [2.6, 4, 6.2],
    [2, 7],
  ],
  [
    [0, 18],
    [0, 18],
  ],
])('records at %j years are drawn from and to %j', (records, shown) => {
  expect(agesOf(windowOfRecords(ages, records))).toEqual(shown)
})

test.each([
  [undefined, [0, 18]],
  [6.5, [4, 8]],
  [-1, [0, 2]],
  [30, [16, 18]],
])('without records the age %s shows %j', (age, shown) => {
  expect(agesOf(windowOfAge(ages, age))).toEqual(shown)
})

// The full axis has 19 whole years for at most 7 labels, hence every third.
test.each([
  [ages.slice(0, 5), '出生 3月 6月 9月 1岁'],
  [ages, '出生 3岁 6岁 9岁 12岁 15岁 18岁'],
])('the axis over %j is labelled', (shown, labels) => {
  expect(ticksOf(shown).map(labelOf).join(' ')).toBe(labels)
})
