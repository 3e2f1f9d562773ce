/*
 * Checks which courses the catalogue and the coach list, and in what order, by building both from
 * small course tables.
 */
import { expect, test } from 'vitest'
import { testCourse } from '@/testing/testCourse'
import { catalogueCategories, coachCategories, filterCourseList, offeredCategories } from './categories'

// The bounds differ at the edges: from 0 to 3 the catalogue takes age 3 and the coach doesn't,
// from 3 to 6 it is the other way round.
test.each([
  [0, 3, true, false],
  [3, 6, false, true],
  [2, 6, true, true],
  [0, 2, false, false],
])('at three, a course from %i to %i is in the catalogue: %s, in the coach: %s', (down, up, inCatalogue, inCoach) => {
  const courses = [testCourse({ 'Age-down': down, 'Age-up': up })]
  expect(catalogueCategories(courses).length > 0).toBe(inCatalogue)
  expect(offeredCategories(filterCourseList(coachCategories(courses), 3), 0).length > 0).toBe(inCoach)
})

test('the catalogue numbers the offered courses before it sorts each group', () => {
  const categories = catalogueCategories([
    testCourse({ Id: 1, Cate: 'A', Order: 2 }),
    testCourse({ Id: 2, Cate: 'C', Enable: 0 }),
    testCourse({ Id: 3, Cate: 'B' }),
    testCourse({ Id: 4, Cate: 'A', Order: 1 }),
  ])
  // Course 2 is disabled and gets no number, so the others are 0, 1 and 2 of 3. Sorting by Order
  // then puts course 4 first, but it keeps its number 2.
  expect(categories).toMatchObject([
    {
      name: 'A',
      sub: [
        { Id: 4, subIndex: 2, length: 3 },
        { Id: 1, subIndex: 0 },
      ],
    },
    { name: 'B', sub: [{ Id: 3, subIndex: 1 }] },
  ])
})

test.each([
  [undefined, 2, 1],
  [null, 2, 1],
  ['0,1', 0, 1],
  ['0,1', 2, 0],
  [[2], 2, 1],
  [[2], 0, 0],
])('a course for the sexes %j has, for the sex %i, %i tile', (Gender, sex, tiles) => {
  // A group whose enabled courses are all for the other sex stays, with an empty list.
  expect(offeredCategories(coachCategories([testCourse({ Gender })]), sex)[0]?.sub).toHaveLength(tiles)
})
