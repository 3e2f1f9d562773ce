/*
 * Mounts a news row and then likes its article outside the row, to prove that the count on show
 * follows a like given elsewhere.
 */
import { expect, it } from 'vitest'
import { createApp, h, nextTick } from 'vue'
import { articleClass } from '@/core/content/enums'
import { likeOperate } from '@/core/content/people/likes'
import { fakeServer } from '@/testing/fakeServer'
import { actAs } from '@/testing/user'
import NewsRow from './NewsRow.vue'

it('counts a like that the reader gave on the page of the news', async () => {
  fakeServer({ likeOperate: {} })
  actAs()
  const root = document.createElement('div')
  const item = { threadId: 'n1', title: '开放日', thumbnails: [], comments: 3, likes: 5, author_info: {} }
  createApp(() => h(NewsRow, { item })).mount(root)
  expect(root.textContent).toMatch(/: 5\s*$/)
  // Matches the row by its `threadId` and the thread class. No prop changes, so the step from 5 to
  // 6 can only come from the like itself.
  await likeOperate('n1', articleClass.thread, 1)
  await nextTick()
  expect(root.textContent).toMatch(/: 6\s*$/)
})
