// @vitest-environment node
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { errorCode } from '../../../src/core/server/errorCode.ts'
import { eNewsType } from '../../../src/core/user/enums.ts'
import { forgetEverything } from '../../frame/store.ts'
import { PARENT, send, sendUnchecked, signIn } from '../../frame/testClient.ts'

const FIRST = { anchor: '' }
const NEIGHBOUR = '13800000008'
const DISTRIBUTOR = '13800000003'
const contentHtml = JSON.stringify([{ type: 't_0', content: '我家也是这样，照着改了以后好多了。' }])

// No test sees the likes, replies or read marks that another one left.
beforeEach(forgetEverything)
// This runs after a failed test too, so a faked clock can't leak into the next one.
afterEach(() => vi.useRealTimers())

/**
 * The counts come from the centre, which reads no box, so a test can ask for them between two
 * steps without changing them.
 */
async function countsOf(kind: number, token: string) {
  const { body } = await send('getNotify', FIRST, token)
  const { num, total } = body.notify_list.find(({ type }) => type === kind)!
  return { num, total }
}

it("tells of another's like once, and marks it new until the box is opened a second time", async () => {
  const [parent, neighbour] = [await signIn(PARENT), await signIn(NEIGHBOUR)]
  // This first look reads the seeded likes, so that the `num` below counts only what comes after
  // it.
  await send('getNotifyLike', FIRST, parent)
  const { total } = await countsOf(eNewsType.newLikes, parent)

  const like = { type: 1, id: 't1951' }
  await send('likeOperate', { ...like, operateType: 1 }, parent)
  // Liking, taking it back and liking again must leave one notice, and the parent's like of the
  // same thread none: the total grows by 1, not by 2 or 3.
  for (const operateType of [1, 0, 1] as const) await send('likeOperate', { ...like, operateType }, neighbour)
  expect(await countsOf(eNewsType.newLikes, parent)).toEqual({ num: 1, total: total + 1 })

  const { likes_list, last_time, anchor } = (await send('getNotifyLike', FIRST, parent)).body
  // `last_time` lies at least a second before the oldest unread notice, so the strict comparison
  // holds even when the like came in the same second as the previous look.
  expect(likes_list.filter(({ timestamp }) => timestamp > last_time!)).toMatchObject([{ ...like, uid: '10008' }])
  // A request with an anchor is a later page, which repeats the `last_time` of the first.
  expect((await send('getNotifyLike', { anchor }, parent)).body.last_time).toBe(last_time)
  expect((await countsOf(eNewsType.newLikes, parent)).num).toBe(0)
  // Nothing is unread by now, so the second opening answers the time of the first, which isn't
  // earlier than the like.
  expect((await send('getNotifyLike', FIRST, parent)).body.last_time).toBeGreaterThanOrEqual(likes_list[0]!.timestamp)
})

it('keeps the words of a deleted floor out of its notice', async () => {
  const [parent, neighbour] = [await signIn(PARENT), await signIn(NEIGHBOUR)]
  const newest = async () => (await send('getNotifyReply', FIRST, parent)).body.reply_list[0]
  await send('postThreadReply', { thread_id: 't1951', rel_id: '', contentHtml }, neighbour)
  // The number in the id counts from 0 and `floor` from 1, so the first floor is `c-t1951-0` and
  // floor 1.
  expect(await newest()).toMatchObject({ id: 'c-t1951-0', contentHtml, floor: 1, comment_is_deleted: 0 })

  await send('DeleteMyComment', { id: 'c-t1951-0' }, neighbour)
  expect(await newest()).toMatchObject({ comment_is_deleted: 1 })
  // The whole notice is searched, because words could also get out through a title or a quotation.
  expect(JSON.stringify(await newest())).not.toContain('照着改')
})

it("doesn't name an anonymous answerer, in the box or in the centre", async () => {
  const parent = await signIn(PARENT)
  const answer = { ask_id: 'q1107', contentHtml, anonymity: 1, ts: -1, thumbnails: [] }
  expect((await sendUnchecked('answerQuestion', answer, await signIn(NEIGHBOUR))).retcode).toBe(0)

  const centre = (await send('getNotify', FIRST, parent)).body.notify_list
  const [inBox] = (await send('getNotifyAsk', FIRST, parent)).body.list
  const [inCentre] = centre.find(({ type }) => type === eNewsType.newAnswer)?.list ?? []
  // The box and the centre are separate commands, so the name has to be kept back in both.
  for (const notice of [inBox, inCentre]) expect(notice?.author_info).toMatchObject({ uid: '', name: 'Velm用户' })
})

it('leaves invitations unread until all are marked', async () => {
  const parent = await signIn(PARENT)
  await send('getNotifyInvite', FIRST, parent)
  // Opening this box doesn't read it, unlike the box of likes: the one invitation that the seeds
  // leave unread still counts.
  expect((await countsOf(eNewsType.inviteAnswer, parent)).num).toBe(1)
  await send('setAllInvitedRead', {}, parent)
  expect((await countsOf(eNewsType.inviteAnswer, parent)).num).toBe(0)
})

it("takes one answer to a refund request, from the buyer's distributor only", async () => {
  const answer = async (phone: string, result: number) =>
    (await send('cmdEditShopApplyNotifyResult', { apply_id: '5200310001', result }, await signIn(phone))).retcode

  expect(await answer(PARENT, 1)).toBe(errorCode.ERR_NOT_MY_THING)
  expect(await answer(DISTRIBUTOR, 7)).toBe(errorCode.ERR_MSG_PARAM)
  // This succeeds only if the two refused calls before it haven't used up the request; the call
  // after it fails because the request is answered by then.
  expect(await answer(DISTRIBUTOR, 2)).toBe(errorCode.OK)
  expect(await answer(DISTRIBUTOR, 1)).toBe(errorCode.ERR_MSG_PARAM)
})

it('tells a voter once that the vote is over, and an asker that the time of her reward has run out', async () => {
  // Only `Date` is faked; real timers go on running, so that awaited work isn't held up.
  vi.useFakeTimers({ toFake: ['Date'] })
  const [parent, neighbour] = [await signIn(PARENT), await signIn(NEIGHBOUR)]
  await send('voteLog', { vote_id: 'vote1', select_list: [0] }, neighbour)
  // Seeded notices lie before this moment, and the parent's include one about the same vote, so
  // `newsOf` drops whatever isn't later.
  const start = Date.now() / 1000
  const newsOf = async (token: string) =>
    (await send('getNotifyListByType', { ...FIRST, notify_type: 1 }, token)).body.notify_list
      .filter(({ timestamp }) => timestamp > start)
      .map(({ parame_list }) => parame_list)

  vi.advanceTimersByTime(16 * 86_400_000)
  expect(await newsOf(parent)).toContainEqual(['answer_comment_reward', 'q1102', 2000, expect.any(String)])
  // `toEqual` on the whole filtered list proves that the notice came once; a second one would make
  // it longer.
  expect((await newsOf(neighbour)).filter((sent) => sent?.[0] === 'comment_vote_notice')).toEqual([
    ['comment_vote_notice', '元旦去哪儿玩？', 'vote1', '', 't1101'],
  ])
})
