/*
 * Sends listing, reply and deletion commands through the test client as the user PARENT and checks
 * the answers against the seeded content. Listings go through pageOf, which signs in for each call
 * and hands back just the body, while the deletion cases look at the retcode alone. The reply test
 * changes the data between two readings of the same list, so its steps have to stay in order.
 */
import { expect, it } from 'vitest'
import { eThreadSortType } from '../../src/core/content/enums.ts'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { PARENT, send, signIn } from '../frame/testClient.ts'

const { newestPublished, newestReply, questions, essence } = eThreadSortType

async function pageOf(category: string, sort_type: number, anchor = '') {
  return (await send('getViewInfoList', { category, anchor, sort_type }, await signIn(PARENT))).body
}

it('pages through a circle, and past its end', async () => {
  // The circle holds 25 threads: two pages of 10, one of 5, then an empty page whose anchor still
  // counts up to 4.
  const pages = await Promise.all(['', '1', '2', '3'].map((anchor) => pageOf('c102', newestPublished, anchor)))
  expect(pages.map(({ anchor, info_list, is_finish }) => [anchor, info_list.length, is_finish])).toEqual([
    ['1', 10, 0],
    ['2', 10, 0],
    ['3', 5, 1],
    ['4', 0, 1],
  ])
})

it.each([
  ['c102', questions, 4],
  ['c103', questions, 0],
  ['c103', essence, 5],
  ['c109', newestPublished, 0],
])('finds in %s for the sort %i so many entries: %i', async (circle, sort, count) => {
  expect((await pageOf(circle, sort)).info_list).toHaveLength(count)
})

it('puts a thread that was answered at the head of the newest replies', async () => {
  // Taken from the third page, so that the thread cannot stand at the head before it is answered.
  const thread_id = (await pageOf('c102', newestReply, '2')).info_list[0]!.threadId
  const contentHtml = JSON.stringify([{ type: 't_0', content: '学到了' }])
  await send('postThreadReply', { thread_id, contentHtml, rel_id: '' }, await signIn(PARENT))
  expect((await pageOf('c102', newestReply)).info_list[0]?.threadId).toBe(thread_id)
})

// An id of the wrong kind gets a "does not exist" code; one of the right kind but another owner
// gets ERR_INVALID_USER_DELETE.
it.each([
  ['a diary entry as a book', 'diaryBookDelete', 'd1104', errorCode.ERR_DIARY_BOOK_NOT_EXIST],
  ['a diary entry as a thread', 'DeleteMyThread', 'd1104', errorCode.ERR_TARGET_NOT_EXISTS],
  ['a thread as a diary entry', 'dirayDelete', 't1001', errorCode.ERR_TARGET_NOT_EXISTS],
  ["somebody else's thread", 'DeleteMyThread', 't1002', errorCode.ERR_INVALID_USER_DELETE],
  ["somebody else's diary book", 'diaryBookDelete', 'd20', errorCode.ERR_INVALID_USER_DELETE],
] as const)('refuses to delete %s', async (_, command, id, code) => {
  expect((await send(command, { id }, await signIn(PARENT))).retcode).toBe(code)
})
