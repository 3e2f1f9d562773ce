import { expect, it } from 'vitest'
import { amountToGive } from './reward'

it.each([
  ['12.34', 1234, 1234],
  ['12.35', 1234, 0],
  ['0.29', 1234, 29],
  ['1.10', 110, 110],
  [' 5 ', 1234, 500],
  ['1', 0, 0],
  ...['', '.', '0', '-1', '0.001', '1.005', '1e1', '五'].map((typed): [string, number, number] => [typed, 1234, 0]),
])('"%s" yuan out of %i fen are %i fen to give', (typed, surplus, fen) => {
  expect(amountToGive(typed, surplus)).toBe(fen)
})
