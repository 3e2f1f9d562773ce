/*
 * Checks where the reader goes when it is left, and where a lesson opened by a link returns to.
 * The page functions are mocked, so each test looks at which of them was called and with what
 * query. Queries pass through `readLessonQuery`, so its defaults are tested along with them.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { back, push, replace, switchTab } from '@/kit/pages'
import { fakeServer } from '@/testing/fakeServer'
import { INTERACTIVE_PAGE, TOPIC_PAGE } from '../routes'
import { ketwordBack, leaveReader } from './leaving'
import { readLessonQuery } from './lessonQuery'

vi.mock('@/kit/pages')

beforeEach(() => {
  vi.clearAllMocks()
})

// A family course counts as new by its `from` alone, a study course by `isFirst`. The index is
// empty because the options have no `subindex`.
test.each([
  [{ from: 'family_education' }, { type: 0, categoryId: 10 }],
  [
    { from: 'study_coach', isFirst: 'true' },
    { type: 1, categoryId: 20, from: 'study_coach' },
  ],
])('a new course (%j) gives way to its topic page', async (options, topic) => {
  await leaveReader(readLessonQuery({ ...options, id: '7', nav_title: '吃饭' }))
  expect(replace).toHaveBeenCalledWith(
    INTERACTIVE_PAGE,
    expect.objectContaining({ ...topic, id: 7, name: '吃饭', index: '' }),
  )
})

test('any other is left by going back, or for the home tab after a shared link', async () => {
  await leaveReader(readLessonQuery({ from: 'study_coach' }))
  // Without a `from`, the origin is taken from `fromType`. The `share` key leads to the home tab,
  // where the first call goes back.
  await leaveReader(readLessonQuery({ fromType: 'study_coach', share: '1' }))
  expect(back).toHaveBeenCalledOnce()
  expect(switchTab).toHaveBeenCalledExactlyOnceWith('/pages/index/index')
  expect(replace).not.toHaveBeenCalled()
})

// The course is found by `unitId` when there is one, otherwise by its files: `course_331_2` alone
// finds the course that also has `course_331`. The course's type then decides between the two
// pages.
test.each([
  [{ unitId: '102' }, INTERACTIVE_PAGE, { id: 102, name: '自己吃饭', tag_content: 1102, categoryId: 10 }],
  [{ link: 'fam_shengao' }, TOPIC_PAGE, { id: 201 }],
  [{ link: 'course_331_2', from: 'study_coach' }, INTERACTIVE_PAGE, { link: 'course_331,course_331_2', type: 1 }],
])('a linked lesson (%j) returns to its course', async (options, page, topic) => {
  fakeServer()
  await ketwordBack(readLessonQuery(options))
  expect(push).toHaveBeenCalledWith(page, expect.objectContaining(topic))
})

test('a linked lesson without a course goes back', async () => {
  fakeServer()
  // No course has this id. With a `unitId` set, the link is not tried as a second way.
  await ketwordBack(readLessonQuery({ unitId: '999' }))
  expect(back).toHaveBeenCalledOnce()
})
