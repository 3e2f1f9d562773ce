/*
 * Checks the geometry of the crop frame with plain numbers. Squares are in pixels of the picture,
 * points in parts of the frame, so 0.2 of a side of 1000 is 200 pixels.
 */
import { expect, test } from 'vitest'
import { middleSquare, moveSquare } from './square'

const tall = { width: 1000, height: 2000 }
const start = { left: 0, top: 500, side: 1000 }
const middle = { x: 0.5, y: 0.5 }

test('the frame starts with the middle of the picture', () => {
  expect(middleSquare(tall)).toEqual(start)
})

// The point under the fingers stays put: zooming by 2 halves the side to 500, so left is 0 + 200 -
// 100 = 100 and top is 500 + 1000 - 500 = 1000. Zooming by 100 would leave a side of 10, which is
// raised to 260.
test.each([
  ['a drag down shows what lay above', middle, { x: 0.5, y: 0.7 }, 1, { left: 0, top: 300, side: 1000 }],
  ['a drag ends at the edge of the picture', middle, { x: 3, y: 3 }, 1, { left: 0, top: 0, side: 1000 }],
  ['a drag ends at the other edge too', middle, { x: -3, y: -3 }, 1, { left: 0, top: 1000, side: 1000 }],
  [
    'zooming keeps the point between the fingers',
    { x: 0.2, y: 1 },
    { x: 0.2, y: 1 },
    2,
    { left: 100, top: 1000, side: 500 },
  ],
  ['it ends before the picture gets coarse', middle, middle, 100, { left: 370, top: 870, side: 260 }],
  ['zooming out ends when the picture just fills the frame', { x: 0, y: 0 }, { x: 0, y: 0 }, 0.1, start],
])('%s', (_, from, to, zoom, expected) => {
  expect(moveSquare(start, tall, from, to, zoom)).toEqual(expected)
})

// With a shorter side of 100, below the 260 of a cropped picture, least and largest side are both
// 100.
test('a small picture fills the frame and does not zoom', () => {
  const small = { width: 200, height: 100 }
  expect(moveSquare(middleSquare(small), small, middle, middle, 3)).toEqual({ left: 50, top: 0, side: 100 })
})
