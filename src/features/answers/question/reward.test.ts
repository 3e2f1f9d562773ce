/*
 * Holds typed yuan to the surplus: 12.34 passes out of 1234 fen, 12.35 gives 0.
 */
import { expect, it } from 'vitest'
import { amountToGive } from './reward'

it.each([
  ['12.34', 1234, 1234],
  ['12.35', 1234, 0],
  ['12.345', 1234, 0],
  ['1', 0, 0],
  ['0', 1234, 0],
  ['', 1234, 0],
])('"%s" yuan out of %i fen are %i fen to give', (typed, surplus, fen) => {
  expect(amountToGive(typed, surplus)).toBe(fen)
})
