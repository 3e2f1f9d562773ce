/*
 * Checks which page a tap on a course leads to, and with which query, for the catalogue and both
 * kinds of coach. Each address is built from a course and the fake lesson files, then parsed
 * again, so the options are compared as the texts that the opened page would read.
 */
import { beforeEach, expect, test } from 'vitest'
import { parseAddress } from '@/kit/pages/address'
import '@/testing/appPages'
import { fakeServer } from '@/testing/fakeServer'
import { testCourse } from '@/testing/testCourse'
import { lessonFiles } from '../lessonFiles'
import { courseKind } from '../records'
import type { ShownCourse } from './categories'
import { catalogueAddress, coachAddress } from './openCourse'

const item = (id: number, type: number) => ({ id, type, index: 1, title: `问&答${id}` })

beforeEach(() => {
  // Only the first file has items of the types 1 and 3, on which a new course opens in the
  // catalogue and in the coach. With the second file alone no such item is found, and the
  // interactive page opens instead.
  fakeServer(
    {},
    {
      'sleep.json': () => ({ id: 5, content: [item(1, 2), item(2, 1), item(3, 3)] }),
      'texts_only.json': () => ({ id: 6, content: [item(1, 2)] }),
    },
  )
})

const openers = {
  catalogue: (course: ShownCourse) => catalogueAddress(course, lessonFiles()),
  family: (course: ShownCourse) => coachAddress(courseKind.family, course, lessonFiles()),
  study: (course: ShownCourse) => coachAddress(courseKind.study, course, lessonFiles()),
}

// On contentDetails the type is that of the lesson item, on I_Interactive it stands for the kind
// of course: 0 for family, 1 for study. The study row with Type 2 still opens a lesson, since
// study courses skip the check of the type; its item 3 is found in the second of the linked files.
test.each<[keyof typeof openers, Partial<ShownCourse>, string, object]>([
  ['catalogue', { subIndex: 0, length: 4 }, 'contentDetails', { type: '1', subindex: '0', length: '4' }],
  ['catalogue', { hadRead: true }, 'I_Interactive', { type: '0', categoryId: '10' }],
  ['catalogue', { Link: 'texts_only' }, 'I_Interactive', { link: 'texts_only' }],
  ['catalogue', { Type: 2 }, 'record_height', { hadRead: 'false' }],
  ['family', {}, 'contentDetails', { type: '3', isFirst: 'true', from: 'family_education', tag_content: '1101' }],
  ['family', { Type: 2, Id: 201 }, 'record_height', { isHeight: 'true', index: '' }],
  ['family', { Type: 2, Id: 204 }, 'record_height', { isHeight: 'false' }],
  ['study', { Type: 2, Link: 'texts_only,sleep' }, 'contentDetails', { taskId: '5_3', from: 'study_coach' }],
  ['study', { Link: 'texts_only' }, 'I_Interactive', { from: 'study_coach', type: '1', categoryId: '20' }],
])('in the list "%s" the course %j opens %s', async (list, changes, page, options) => {
  const address = (await openers[list]({ ...testCourse(), ...changes })) ?? ''
  expect(parseAddress(address)).toMatchObject({ route: expect.stringMatching(`/${page}$`), options })
  // The titles contain an ampersand, which would cut the query short if it weren't encoded. Values
  // that are missing must become empty texts.
  expect(address).not.toMatch(/undefined|NaN|问&/)
})

test('a family course of an unknown type opens nothing', async () => {
  expect(await openers.catalogue(testCourse({ Type: 3 }))).toBeUndefined()
  expect(await openers.family(testCourse({ Type: 3 }))).toBeUndefined()
})
