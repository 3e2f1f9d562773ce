/*
 * Feeds viewThread and viewCommentList a refusal and a lost connection, and checks that callers
 * still get a value they can read instead of undefined.
 */
import { expect, it, vi } from 'vitest'
import { errorCode } from '@/core/client/requests'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { actAs, toastText } from '@/testing/user'
import { viewCommentList, viewThread } from './clientThread'

it.each([
  [refusal(errorCode.ERR_TARGET_DELETED), '内容已经被删除了'],
  [offline, '网络请求失败,请切换网络重试!'],
])('answers an empty thread and no comments after a failure, and says why (%#)', async (answer, message) => {
  fakeServer({ viewThread: answer, viewCommentsList: answer })
  actAs()
  expect(await viewThread('t1')).toEqual({
    title: '',
    contentHtml: '',
    timestamp: 0,
    category: 0,
    authorInfo: {},
    tag_school: [],
    tag_dist: [],
  })
  // The message may appear only after the call has answered, so the check is repeated until it
  // holds or times out.
  await vi.waitFor(() => expect(toastText()).toBe(message))
  actAs()
  expect(await viewCommentList('t1', 1, '')).toEqual({})
  await vi.waitFor(() => expect(toastText()).toBe(message))
})
