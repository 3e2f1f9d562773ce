/*
 * Checks at which minutes a period holds, with both ends excluded, and that unreadable dates never
 * hold.
 */
import { expect, test } from 'vitest'
import { sectionTime } from './periods'

test.each([
  ['4.15', '04-14T23:59', false],
  ['4.15', '04-15T00:00', false],
  ['4.15', '04-15T00:01', true],
  ['4.15', '04-15T23:59', true],
  ['4.15', '04-16T00:00', false],
  ['4.15-4.20', '04-14T12:00', false],
  ['4.15-4.20', '04-19T23:59', true],
  ['4.15-4.20', '04-20T09:00', false],
  ['从4.15 - 4.20止-9.1', '04-16T09:00', true],
  ['<4.15', '01-02T09:00', true],
  ['<4.15', '04-15T09:00', false],
  ['>4.15', '04-14T09:00', false],
  ['4.15>', '04-15T09:00', true],
  ['12.20-1.10', '12-25T09:00', false],
  ['12.20-1.10', '01-05T09:00', false],
])('the period %s at %s: %s', (period, moment, holds) => {
  // A date-time without a zone is read as local time, as are the period's midnights. The moment's
  // year applies to both ends, so "12.20-1.10" ends before it begins.
  expect(sectionTime(period, new Date(`2026-${moment}`))).toBe(holds)
})

// "2.30" rolls over into March and fails the month check; the resulting NaN makes every comparison
// false.
test.each(['', '待定', '>4', '>2.30', '<13.1', '4.15-', '>2026.4.15', '>1.1.5'])('"%s" is unreadable', (period) => {
  expect(sectionTime(period, new Date('2026-04-15T09:00'))).toBe(false)
})
