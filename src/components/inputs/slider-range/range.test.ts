/*
 * Pins down the arithmetic of the slider without a screen: which range a request leads to, and
 * where the marks stand.
 */
import { expect, it } from 'vitest'
import { marksOf, moveRange, type Range } from './range'

const ages = { min: 0, max: 18, step: 1 }
const mark = (value: number) => ({ key: '', value })

// Ends that meet are parted by one step, and the end that didn't move gives way. From [3, 12],
// asking [3, 3] gives [2, 3]; from [17, 18], asking [18, 18] would need 19 and is refused.
it.each<[string, unknown[], Range, Range | undefined]>([
  ['moves both ends', [4, 11], [3, 12], [4, 11]],
  ['says nothing when nothing changes', [3, 12], [3, 12], undefined],
  ['keeps an end that was not asked for', [undefined, 9], [3, 12], [3, 9]],
  ['stays within the scale', [-4, 25], [3, 12], [0, 18]],
  ['pushes the lower end down', [3, 3], [3, 12], [2, 3]],
  ['pushes the upper end up', [12, 12], [3, 12], [12, 13]],
  ['refuses what would push an end off the scale', [18, 18], [17, 18], undefined],
])('%s', (_, asked, now, range) => {
  expect(moveRange(asked, now, ages)).toEqual(range)
})

it('rounds to whole steps from the lowest value on', () => {
  // 7.4 / 3 is 2.47 and rounds to 2 steps, 7.5 / 3 is 2.5 and rounds to 3, hence 6 and 9.
  expect(moveRange([7.4, 7.5], [0, 18], { ...ages, step: 3 })).toEqual([6, 9])
  // Steps count from 2 here: 4.4 is 0.8 steps on and becomes 5, 9 is 2.33 steps on and becomes 8.
  expect(moveRange([4.4, 9], [2, 18], { ...ages, min: 2, step: 3 })).toEqual([5, 8])
  // A step as wide as the whole scale leaves no room to move.
  expect(moveRange([1, 17], [0, 18], { ...ages, step: 18 })).toBeUndefined()
})

// The highest value gets a mark even off the spacing, as 18 after 15. A spacing wider than the
// scale gives none, and 0 without given marks gives both ends.
it.each([
  [3, [0, 3, 6, 9, 12, 15, 18]],
  [5, [0, 5, 10, 15, 18]],
  [20, []],
  [0, [0, 18]],
])('makes marks every %i', (spacing, values) => {
  expect(marksOf(ages, spacing, [])).toEqual(values.map(mark))
})

it('takes the marks that are given when no spacing is', () => {
  expect(marksOf(ages, 0, [mark(6)])).toEqual([mark(6)])
  expect(marksOf(ages, 9, [mark(6)])).toEqual([0, 9, 18].map(mark))
})
