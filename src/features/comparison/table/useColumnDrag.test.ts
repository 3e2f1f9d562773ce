/*
 * Plays one touch from the point 0, 0 and checks the offset of the columns and whether the last
 * move was taken from the page.
 */
import { expect, test } from 'vitest'
import { ref } from 'vue'
import { useColumnDrag } from './useColumnDrag'

function drag(columns: number, screenWidth: number, ...moves: number[][]) {
  const count = ref(columns)
  const { offset, dragStart, dragMove } = useColumnDrag(() => count.value)
  dragStart({ clientX: 0, clientY: 0 }, screenWidth)
  const isTaken = moves.map(([clientX = 0, clientY = 0]) => dragMove({ clientX, clientY })).at(-1)
  return { offset, isTaken, count }
}

// Moves are [x, y] positions, not steps. Four columns end at -(120 + 78) = -198 and three at -78,
// so -71 is within 8 of the end and snaps to it.
test.each([
  ['two columns never move', 2, 375, [[-100]], 0, true],
  ['nothing lies left of the first', 4, 375, [[50]], 0, true],
  ['a small move waits', 4, 375, [[-20], [-27]], -20, true],
  ['near the end it goes all the way', 3, 375, [[-71]], -78, true],
  ['it ends at the last column', 4, 375, [[-300]], -198, true],
  ['it follows the finger on a wide screen', 4, 750, [[-300]], -150, true],
  ['a steep move scrolls the page', 4, 375, [[-30, 41]], 0, false],
  ['a finger may drift once the columns slide', 4, 375, [[-30], [-40, 60]], -40, true],
])('%s', (_, columns, screenWidth, moves, expected, isTaken) => {
  const result = drag(columns, screenWidth, ...moves)
  expect([result.offset.value, result.isTaken]).toEqual([expected, isTaken])
})

test('the strip comes back when a column goes', () => {
  // The strip stands at -198 here; with three columns its end is -78, and the offset follows
  // without another move.
  const { offset, count } = drag(4, 375, [-300])
  count.value = 3
  expect(offset.value).toBe(-78)
})
