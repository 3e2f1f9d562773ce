/*
 * Checks which records become points of the chart.
 */
import { expect, test } from 'vitest'
import { localMidnight } from '@/core/format/calendar'
import { dateOf } from '../records/measurements'
import { pointsOf } from './reference'

// Years come newest first. A record outside the ages is dropped alone when it is older, but a
// newest one at 19 years empties the chart.
test.each([
  [
    [2006, 2000],
    [0, 6],
  ],
  [[2006, 1999], [6]],
  [[2018], [18]],
  [[2019, 2006], []],
  [[1999], []],
])('records of the years %j are drawn at the ages %j', (years, ages) => {
  const records = years.map((year) => ({ date: dateOf([year, 5, 20]), value: '50' }))
  const child = { id: 1, sex: 1, avatar: '', name: '', birthday: localMidnight([2000, 5, 20]), records }
  expect(pointsOf(child).map(({ age }) => age)).toEqual(ages)
})
