/*
 * Checks which tag the school table yields and when requestNews asks for a second page, by the
 * requests that reach a fake server.
 */
import { expect, test } from 'vitest'
import { fakeServer } from '@/testing/fakeServer'
import { threadEntry } from '@/testing/threads'
import { request_school_news, requestNews } from './schoolNews'

/**
 * Both rows belong to school 500, and the higher tag stands first, so taking the last row as
 * listed would give 7, not 12.
 */
const table = {
  title_info: [{ col_name: 'Id', col_type: 'vindex' }],
  data: [
    { Id: 12, Id_School: 500 },
    { Id: 7, Id_School: 500 },
  ],
}

test.each([
  ['the highest tag of a school, whose id may come as text', '500', 12],
  ['the tag 0 for a school without one', '501', 0],
])('asks with %s', async (_, school, tagId) => {
  const server = fakeServer({ getThreadsListByTag: {} }, { label_school: () => table })
  await request_school_news(school, '2', 0)
  expect(server.sent('getThreadsListByTag')).toEqual([{ info_type: 0, anchor: '2', tagId }])
})

// Half of FULL_PAGE is 5: sizes 5 and 9 fetch again with the anchor 'next', while 4 and 10 lie
// just outside.
test.each([
  [4, ['']],
  [5, ['', 'next']],
  [9, ['', 'next']],
  [10, ['']],
])('with pages of %i news asks for the anchors %j', async (size, anchors) => {
  const threads_list = Array.from({ length: size }, (_, place) => threadEntry(`f${place}`))
  const server = fakeServer({ getThreadsListByTag: { anchor: 'next', threads_list } }, { label_school: () => table })
  expect(await requestNews('500')).toHaveLength(size * anchors.length)
  expect(server.sent('getThreadsListByTag')).toEqual(anchors.map((anchor) => ({ anchor, info_type: 1, tagId: 12 })))
})
