/*
 * Checks the rounded shares in the labels, which can pass 100 together: 12.5% and 87.5% become 13%
 * and 88%.
 */
import { expect, test } from 'vitest'
import { slicesOf } from './slices'

const slices = (values: number[]) => slicesOf(values.map((value) => ({ name: '甲', value })))

test.each([
  [[1, 2], '甲(33%) 甲(67%)'],
  [[1, 7], '甲(13%) 甲(88%)'],
  [[0, 0], ''],
])('the values %j are labelled %j', (values, labels) => {
  expect(
    slices(values)
      .map(({ label }) => label)
      .join(' '),
  ).toBe(labels)
})
