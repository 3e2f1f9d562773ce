/*
 * Checks both sides of the limit at which a title is cut.
 */
import { expect, it } from 'vitest'
import { cutTitle } from './cutTitle'

it.each([
  ['字', 35, 0, 35],
  ['字', 36, 0, 34],
  ['！', 36, 3, 34],
  ['a', 70, 0, 70],
  ['a', 71, 0, 34],
  ['字', 19, 1, 19],
  ['字', 23, 2, 22],
])('of "%s" × %i beside %i pictures keeps %i', (letter, length, pictures, kept) => {
  expect(cutTitle(letter.repeat(length), pictures)).toBe(letter.repeat(kept) + (kept < length ? '...' : ''))
})

// The cut at 22 falls inside the emoji's surrogate pair, so its first half goes too.
it('cuts no emoji in half', () => {
  expect(cutTitle(`${'字'.repeat(21)}🙂字`, 1)).toBe(`${'字'.repeat(21)}...`)
})
