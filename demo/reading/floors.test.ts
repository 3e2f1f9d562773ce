/*
 * Tests the floors of threads through the commands a client sends: the lock on the best ones, new
 * floors made by diary comments, and the seeds. The expected ids rest on the seed data and on
 * comment ids counting from 0, one below the floor's number.
 */
import { expect, it } from 'vitest'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { now } from '../frame/clock.ts'
import { PARENT, send, signIn } from '../frame/testClient.ts'
import { floorsOf } from './floors.ts'
import { threads } from './threads.ts'

const thread_id = 't1001'
const contentHtml = '[{"type":"t_0","content":"改过了"}]'

// Floor 2 has 35 seeded likes, above the limit for the best, but is not among the three with the
// most. Floor 3 leads with 86, as computed likes stay below 40.
it('locks the floors that it lists as the best, and no others', async () => {
  const best = { thread_id, anchor: '', essence: 1, sort_key: '', sort_value: 0, only_uid: '', page_size: 20 } as const
  const { list } = (await send('threadReplyList', best)).body
  const edit = async (comment_id: string, phone: string) =>
    (await send('eidtThreadReply', { comment_id, contentHtml }, await signIn(phone))).retcode

  const muchLikedButNotListed = 'c-t1001-1'
  expect(list.map(({ commentId }) => commentId)).not.toContain(muchLikedButNotListed)
  expect(await edit(muchLikedButNotListed, PARENT)).toBe(errorCode.OK)
  expect(await edit(list[0]!.commentId, '13800000008')).toBe(errorCode.ERR_THREAD_REPLY_ESSENCE_NO_UPDATE)
})

it('keeps a comment as a floor that can be asked for', async () => {
  const comment = { id: 'd1104', contentHtml: '真棒', thumbnails: [] }
  await send('commentDiary', comment, await signIn(PARENT))
  // The diary entry d1104 is seeded with 3 comments, which take the ids 0 to 2, so the new one
  // ends in 3.
  expect((await send('queryCommentById', { id: 'c-d1104-3' })).body.contentHtml).toContain('真棒')
})

it('gives a seed thread the circle that it names', async () => {
  const { circle_list } = (await send('viewThread', { threadId: 't1101' })).body
  expect(circle_list).toMatchObject([{ title: '带娃去露营' }])
})

it('seeds no floor in the future', () => {
  const floors = threads().flatMap(floorsOf)
  expect(floors.filter(({ timestamp }) => timestamp > now()).map(({ commentId }) => commentId)).toEqual([])
})
