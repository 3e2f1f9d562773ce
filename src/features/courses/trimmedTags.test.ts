/*
 * Tries both sides of the ten-character limit: lengths 2, 2, 6 all stay, 2, 2, 7 lose the last.
 */
import { expect, it } from 'vitest'
import { trimmedTags } from './trimmedTags'

it.each([
  [[2, 2, 6], 3],
  [[2, 2, 7], 2],
  [[11, 2, 2], 1],
  [[6, 5], 1],
  [[11], 0],
])('of tags of %j characters, %i stay', (lengths, count) => {
  const tags = lengths.map((length) => '字'.repeat(length))
  expect(trimmedTags(tags)).toEqual(tags.slice(0, count))
})
