// @vitest-environment node
import { beforeEach, expect, it } from 'vitest'
import { errorCode } from '../../../src/core/server/errorCode.ts'
import { eNewsType } from '../../../src/core/user/enums.ts'
import { forgetEverything } from '../../frame/store.ts'
import { PARENT, send, sendUnchecked, signIn } from '../../frame/testClient.ts'
import { noticesOf } from '../../people/notices/store.ts'

const answer_id = 's1601'
/**
 * The newest seeded reply: author wrote it and nothing stands under it yet. The seeds end with
 * number 42, so the first reply that a test adds gets number 43.
 */
const OWN = 'r-s1601-42'

/**
 * Tokens made anew for each test after the store is emptied. author is user 10001 and other is
 * user 10003, the ids that the expectations name.
 */
let author = ''
let other = ''
beforeEach(async () => {
  forgetEverything()
  author = await signIn(PARENT)
  other = await signIn('13800000003')
})

const listed = async (target_id = '') =>
  (await send('cmdAnswerReplyList', { answer_id, target_id, anchor: '', page_size: 10, sort_type: 1 })).body
const reply = async (ref_id: string, token: string) =>
  (await send('answerReply', { answer_id, ref_id, contentHtml: '同感', ts: -1 }, token)).retcode
const remove = async (reply_id: string, token: string) =>
  (await send('cmdDeleteAnswerReply', { reply_id }, token)).retcode

it('nests on two levels, counts both, and tells who was answered', async () => {
  expect(await reply('r-s1601-28', author)).toBe(0)
  const { list, total_num } = await listed()
  expect([total_num, list[1]?.count_comments, list[1]?.reply_list.length]).toEqual([23, 16, 2])
  // The new reply answers number 28 but is listed under number 26. Answering a nested reply joins
  // the thread of the reply above it, while to_reply_id still says whom it answered.
  expect((await listed('r-s1601-26')).list[0]).toMatchObject({ content: '同感', reply_list: [] })
  expect((await send('viewAnswer', { answer_id, sort_type: 1 })).body.replys).toBe(42)
  expect(noticesOf('10003', eNewsType.newReply)[0]?.facts).toEqual({ by: '10001', id: 'r-s1601-43' })
  expect((await send('queryReplyById', { id: 'r-s1601-43' })).body).toMatchObject({ to_reply_id: 'r-s1601-28' })
})

it('names nobody who answered anonymously in their replies under that answer', async () => {
  const content = { contentHtml: JSON.stringify([{ type: 't_0', content: '让她自己检查。' }]), thumbnails: [] }
  const answer = { ...content, ask_id: 'q1107', anonymity: 1, ts: -1 }
  // This answer_id hides the seeded one for the rest of the test, so the replies go to the new
  // anonymous answer.
  const { answer_id } = (await sendUnchecked('answerQuestion', answer, other)).body
  const write = (ref_id: string, token: string) =>
    send('answerReply', { answer_id, ref_id, contentHtml: '谢谢', ts: -1 }, token)
  // The order matters, because ids count up from 1: author's reply gets number 1, the anonymous
  // writer answers it as number 2, and author answers that one as number 3.
  await write('', author)
  await write(`r-${answer_id}-1`, other)
  await write(`r-${answer_id}-2`, author)

  const { list } = (
    await send('cmdAnswerReplyList', { answer_id, target_id: '', anchor: '', page_size: 9, sort_type: 1 })
  ).body
  // Nested replies come newest first, so number 3 stands before number 2.
  const [thanks, anonymous] = list[0]!.reply_list
  expect(anonymous).toMatchObject({ anonymity: 1, uid: '', user_name: 'Velm用户' })
  expect(thanks).toMatchObject({ anonymity: 0, uid: '10001', ref_user_name: 'Velm用户' })

  const [notice] = (await send('getNotifyReply', { anchor: '' }, author)).body.reply_list
  expect(notice?.author_info).toMatchObject({ uid: '', name: 'Velm用户' })
  const page = { uid: '10003', anchor: '', page_size: 50, sort: 1 }
  // Without a token the list is read by a stranger, who must not learn from it that user 10003
  // wrote under this answer.
  const isListed = async (token?: string) =>
    (await send('cmdMyReplyList', page, token)).body.list.some(({ comment_id }) => comment_id === answer_id)
  expect([await isListed(other), await isListed()]).toEqual([true, false])
})

it('lets only its author delete a reply, which stays without text while others stand under it', async () => {
  // A reply has to stand under OWN first, otherwise deleting OWN would take it off the list at
  // once.
  await reply(OWN, other)
  expect(await remove(OWN, other)).toBe(errorCode.ERR_INVALID_USER_DELETE)
  expect(await remove(OWN, author)).toBe(0)
  expect((await listed()).list[0]).toMatchObject({ id: OWN, is_deleted: 1, content: '' })
  expect(await reply(OWN, other)).toBe(errorCode.ERR_REPLY_NOT_EXIST)

  // With number 43 gone nothing is left under OWN, so its emptied entry is dropped too.
  await remove('r-s1601-43', other)
  expect((await listed()).list[0]?.id).not.toBe(OWN)
})
