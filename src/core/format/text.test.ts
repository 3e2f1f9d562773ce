/*
 * Checks that the pieces alternate, with matches at odd places, and that "a." and "(1" count as
 * plain text, not patterns.
 */
import { expect, test } from 'vitest'
import { splitName } from './text'

test.each([
  ['松果路松果园', '松果', ['', '松果', '路', '松果', '园']],
  ['A&B公寓(100%)', '(1', ['A&B公寓', '(1', '00%)']],
  ['abc', 'a.', ['abc']],
  ['abc', '', ['abc']],
])('%s is split at "%s"', (name, searched, pieces) => {
  expect(splitName(name, searched)).toEqual(pieces)
})
