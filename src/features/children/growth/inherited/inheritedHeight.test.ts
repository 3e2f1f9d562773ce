/*
 * Checks the adult height range that follows from the parents' heights, as it is written.
 */
import { expect, test } from 'vitest'
import { inheritedRange, writeRange } from './inheritedHeight'

// For the first row (175 + 160 + 13) / 2 is 174, give or take 7.5.
test.each([
  [175, 160, 1, '166.5CM~181.5CM'],
  [175, 160, 2, '155.0CM~167.0CM'],
  [170.5, 158, 1, '163.3CM~178.3CM'],
  [170.1, 160.2, 1, '164.1CM~179.1CM'],
  [175, 0, 1, undefined],
])('parents of %d and %d cm give sex %i the range %s', (papa_height, mama_height, sex, text) => {
  const range = inheritedRange({ papa_height, mama_height }, sex)
  expect(range && writeRange(range)).toBe(text)
})
