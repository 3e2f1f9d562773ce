/*
 * Checks which tag the request for a school's news carries: the highest Id among the rows of that
 * school, or 0 when it has none.
 */
import { expect, test } from 'vitest'
import { fakeServer } from '@/testing/fakeServer'
import { request_school_news } from './schoolNews'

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
  // The table holds 500 as a number while the school comes as text, so the match must not depend
  // on the type.
  await request_school_news(school, '2', 0)
  expect(server.sent('getThreadsListByTag')).toEqual([{ info_type: 0, anchor: '2', tagId }])
})
