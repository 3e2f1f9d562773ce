/*
 * Shows that a number loses its 86 only if the whole text is a mobile number: "8613" is too short
 * and a mail address has other characters, so both stay.
 */
import { expect, test } from 'vitest'
import { alipayAccount } from './alipayAccount'

test.each([
  ['+86 139 1111 2222', '13911112222'],
  ['139-1111-2222\u202c', '13911112222'],
  [' lin@example.com ', 'lin@example.com'],
  ['86-lin', '86-lin'],
  ['8613', '8613'],
  ['8613911112222@example.com', '8613911112222@example.com'],
  ['+852 6123 4567', '+85261234567'],
])('of "%s" the field keeps "%s"', (typed, kept) => {
  expect(alipayAccount(typed)).toBe(kept)
})
