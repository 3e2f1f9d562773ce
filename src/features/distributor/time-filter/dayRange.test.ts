/*
 * Plays taps and wheel turns on a day range while the clock stands at 20 March 2024, 15:00 local
 * time. Each step of chosen() opens a side and, if a day is given, turns the wheels to it.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { localDayOf } from '@/core/format/calendar'
import { type RangeEnd, useDayRange, wheelsAround } from './dayRange'

// Date counts months from 0, so 2 is March, whereas the wheels count from 1.
beforeEach(() => vi.useFakeTimers({ now: new Date(2024, 2, 20, 15) }))
afterEach(() => vi.useRealTimers())

/**
 * A date and time without a zone is read as local, like the midnights of the range.
 */
const second = (time: string) => new Date(time).getTime() / 1000

function chosen(...steps: [RangeEnd, string?][]) {
  const range = useDayRange()
  range.begin()
  for (const [which, day] of steps) {
    range.edit(which)
    if (day) range.turnTo(day.split('-').map(Number))
  }
  return range
}

it('leaves the end open until its tab is tapped, and then takes today to its last second', () => {
  expect(chosen().seconds()).toEqual([second('2024-03-20T00:00'), -1])
  expect(chosen(['end']).seconds()).toEqual([second('2024-03-20T00:00'), second('2024-03-20T23:59:59')])
})

// In the first row the start passes the end of 5 March, so the end moves to the day after it, 11
// March. From a start of today that would be tomorrow, so it stops at today.
it.each([
  ['a later start pushes the end on', '2024-3-5', 'start', '2024-3-10', '2024-3-10 2024-3-11'],
  ['a start of today takes the end along', '2024-3-5', 'start', '2024-3-20', '2024-3-20 2024-3-20'],
  ['an earlier end pulls the start back', '2024-3-20', 'end', '2024-3-5', '2024-3-4 2024-3-5'],
  ['the start stops at the first day offered', '2024-3-20', 'end', '2019-1-1', '2019-1-1 2019-1-1'],
  ['a day past the month becomes its last', '2024-3-20', 'start', '2024-2-31', '2024-2-29 2024-3-20'],
  ['a day past today becomes today', '2024-3-20', 'start', '2024-12-31', '2024-3-20 2024-3-20'],
] as const)('%s', (_, end, which, day, result) => {
  const { days } = chosen(['end', end], [which, day])
  expect([days.start, days.end].map((each) => localDayOf(each).join('-')).join(' ')).toBe(result)
})

it('offers the whole of an earlier year again after the end has stood on today', () => {
  const lastOffered = ({ days }: ReturnType<typeof chosen>) => wheelsAround(days.onWheels).map((wheel) => wheel.at(-1))
  expect(lastOffered(chosen(['start', '2023-12-31'], ['end']))).toEqual([2024, 3, 20])
  // Back on the start, the wheels stand in 2023 again, so neither the month nor the day is cut at
  // today.
  expect(lastOffered(chosen(['start', '2023-12-31'], ['end'], ['start']))).toEqual([2024, 12, 31])
})
