/*
 * Tests paging, deleting and refusing replies under a comment, against the seeds of t1001. The
 * first test deletes between two pages, so the order of its calls matters.
 */
import { expect, it } from 'vitest'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { PARENT, send, signIn } from '../frame/testClient.ts'

const commentId = 'c-t1001-11'

it('lets only its author delete a reply, and pages on without a gap', async () => {
  const token = await signIn(PARENT)
  const remove = async (id: string) => (await send('DeleteMyReply', { id }, token)).retcode
  const first = (await send('commentReplyList', { commentId, anchor: '' })).body
  // Of 24 seeded replies number 16 is deleted, which leaves 23. The first page runs from 24 down
  // to 14, skipping 16.
  expect([first.reply_count, first.reply_list.at(-1)?.replyId]).toEqual([23, `r-${commentId}-14`])

  // Number 21 is someone else's, the next id is a comment's and not a reply's, and number 20 is
  // the parent's own.
  expect(await remove(`r-${commentId}-21`)).toBe(errorCode.ERR_INVALID_USER_DELETE)
  expect(await remove('c-t1001-1')).toBe(errorCode.ERR_REPLY_NOT_EXIST)
  expect(await remove(`r-${commentId}-20`)).toBe(errorCode.OK)

  const second = (await send('commentReplyList', { commentId, anchor: first.anchor })).body
  expect(second.reply_list[0]?.replyId).toBe(`r-${commentId}-13`)
  expect((await send('queryCommentById', { id: commentId })).body.replies).toBe(22)
})

it('takes no reply to a deleted comment', async () => {
  // The comment is floor 7, which is seeded as deleted.
  const reply = { category: 0, threadId: 't1001', commentId: 'c-t1001-6', contentHtml: '还在吗', ref_id: '' }
  expect((await send('commentThreadReply', reply, await signIn(PARENT))).retcode).toBe(errorCode.ERR_TARGET_DELETED)
})
