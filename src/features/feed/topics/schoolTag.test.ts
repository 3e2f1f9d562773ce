/*
 * Checks how many requests the news of a school take, by the size of the first page.
 */
import { expect, it } from 'vitest'
import { fakeServer } from '@/testing/fakeServer'
import { threadEntry } from '@/testing/threads'
import { requestNews } from './schoolTag'

it.each([
  [4, ['']],
  [5, ['', 'next']],
  [9, ['', 'next']],
  [10, ['']],
])('with pages of %i news asks for the anchors %j', async (size, anchors) => {
  const threads_list = Array.from({ length: size }, (_, place) => threadEntry(`f${place}`))
  const server = fakeServer({ getThreadsListByTag: { anchor: 'next', threads_list } })
  // The fake server offers a next anchor every time, so only the size decides: 5 entries lead to a
  // second page and 10 in all.
  expect(await requestNews('p1003')).toHaveLength(size * anchors.length)
  expect(server.sent('getThreadsListByTag')).toEqual(anchors.map((anchor) => ({ anchor, info_type: 1, tagId: 3 })))
})
