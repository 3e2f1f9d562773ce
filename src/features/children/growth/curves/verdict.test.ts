/*
 * Checks the verdicts by percentile for both kinds, then those by inherited height, which come
 * first.
 */
import { expect, test } from 'vitest'
import { inheritedLines } from '../inherited/inheritedHeight'
import { verdictOf } from './verdict'

/** At 5 years each curve stands at 100 more than its percentile. */
const reference = {
  ages: [4, 6],
  curves: [3, 10, 25, 50, 75, 97].map((rank) => ({ name: `${rank}th`, values: [90 + rank, 110 + rank] })),
}

// At 5 years the lowest curve is at 103, and a value on it is not above it. The top curve rises
// from 187 to 207, so 190 changes its verdict between 4 and 6 years.
test.each([
  [5, 103, 'b_a_lower', 'weight_C_lower'],
  [5, 103.1, 'b_a_low', 'weight_C_low'],
  [5, 125, 'b_a_low', 'weight_C_low'],
  [5, 150, 'b_a_middle', 'C_normal'],
  [5, 197, 'b_a_high', 'C_high'],
  [4, 190, 'b_a_higher', 'C_higher'],
  [6, 190, 'b_a_high', 'C_high'],
  [5, 999, 'b_a_higher', 'C_higher'],
])('at %i years the value %d is %s', (age, value, ...verdicts) => {
  expect((['height', 'weight'] as const).map((kind) => verdictOf(kind, reference, [], { age, value }))).toEqual(
    verdicts,
  )
})

// The middle curve ends at 160, so the lines stand at 150 and 165 at 5 years. At 6, the last
// column, the percentiles decide.
test.each([
  [5, 150, 'b_low'],
  [5, 155, 'b_a_middle'],
  [5, 165, 'b_high'],
  [6, 200, 'b_a_high'],
])('between inherited lines, at %i years %d is %s', (age, value, verdict) => {
  expect(verdictOf('height', reference, inheritedLines(reference, [160, 176]), { age, value })).toBe(verdict)
})
