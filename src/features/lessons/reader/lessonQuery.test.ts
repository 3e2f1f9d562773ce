/*
 * Checks that a query finds the right item, and that a shared address leads back to the item on
 * screen.
 */
import { expect, test } from 'vitest'
import { parseAddress } from '@/kit/pages/address'
import '@/testing/appPages'
import { getSharePath, placeOf, readLessonQuery } from './lessonQuery'

const lessons = ['5_2', '5_3', '6_1'].map((id) => ({ id, type: 2, title: `课&${id}`, index: 1 }))
const queryOf = (address: string) => readLessonQuery(parseAddress(address).options)

// A family index counts from 1, so 2 gives place 1, while 0, 9 and "undefined" fall back to the
// first item. Study queries go by `taskId`, except for links inside lessons, which use an index
// from 0.
test.each([
  ['index=2', 1],
  ['index=0', 0],
  ['index=9', 0],
  ['index=undefined', 0],
  ['from=study_coach&index=1&taskId=6_1', 2],
  ['from=study_coach&index=1&taskId=7_7', 0],
  ['from=study_coach&index=1&fromLink=keyword', 1],
  ['from=singlemessage&fromType=study_coach&taskId=5_3', 1],
])('"%s" names the place %i', (query, place) => {
  expect(placeOf(lessons, queryOf(`?${query}`))).toBe(place)
})

test.each(['', 'from=family_education', 'from=study_coach&taskId=5_4', 'from=study_coach&fromLink=keyword'])(
  'a reader that opened on a test (%s) shares the lesson on screen',
  (opening) => {
    // Opens on a test (type 3), while the shared item is a lesson (type 2), so type and index must
    // come from the item and not from the opening query.
    const opened = queryOf(`?type=3&index=1&link=a%2Cb&${opening}`)
    const path = getSharePath(opened, lessons[2]!, 2)
    const shared = queryOf(path)
    expect(shared).toMatchObject({ type: 2, title: '课&6_1', link: 'a,b', from: opened.from, openFromShare: true })
    expect(placeOf(lessons, shared)).toBe(2)
    expect(path).not.toMatch(/undefined|NaN/)
  },
)
