/*
 * Checks how newEnum fills in numbers and maps them back to names.
 */
import { expect, test } from 'vitest'
import { newEnum } from './enumeration'

test('an enumeration counts on from its last number and reads both ways', () => {
  expect(newEnum({ a: undefined, b: 8, c: undefined })).toEqual({ a: 0, b: 8, c: 9, 0: 'a', 8: 'b', 9: 'c' })
  // A given 0 counts as missing, so b follows 5.
  expect(newEnum({ a: 5, b: 0 }).b).toBe(6)
})
