/*
 * Checks that commas inside a name survive: the last part is the app id once two follow the id.
 */
import { expect, it } from 'vitest'
import { parseCircle } from './circle'

it.each([
  ['c1,学习-数学,app1', { id: 'c1', name: '学习-数学', appId: 'app1' }],
  ['c1,学习-读,写,算,', { id: 'c1', name: '学习-读,写,算', appId: '' }],
  ['c1,学习-数学', { id: 'c1', name: '学习-数学', appId: '' }],
])('reads the circle "%s"', (text, circle) => {
  expect(parseCircle(text)).toEqual(circle)
})
