/*
 * Checks the page of one answer: loading it, what it offers to whom, collecting and liking, the
 * title when shared, and the replies below. Every test loads the page through `load` or
 * `loadReplies` against a fake server, whose answers it can override beforehand or replace midway.
 * Marks such as follows and collects live outside the loaded detail, so the tests read them
 * through the helpers that join the two.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { likeOperate } from '@/core/content/people/likes'
import { commitTemporaryConfig, getTemporaryConfig } from '@/core/session/temporaryConfig'
import { USER_AUTH } from '@/core/session/userAuth'
import { eShareType } from '@/core/share/enums'
import { type Answers, fakeServer, offline, refusal } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import { canFollow, canWriteAnswer, collectionOf, onCollectAnswer, operateList } from './answerActions'
import { timelineTitle } from './answerShare'
import { useAnswer } from './useAnswer'
import { isShowMore, useAnswerReplies } from './useAnswerReplies'

beforeEach(() => void actAs())

const ANSWER = { answer_id: 's1', ask_id: 'q1', author_info: { uid: 'u1' }, replys: 3, likes: 5, collects: 0 }
const QUESTION = { title: '要学拼音吗', author_info: { uid: 'u2' }, self_answer_id: '' }

/**
 * The answers passed in replace the defaults by name. It returns as soon as loading is over, even
 * when it failed, and `detail` is then of no use.
 */
async function load(answers: Answers = {}) {
  const server = fakeServer({
    viewAnswer: ANSWER,
    viewAsk: QUESTION,
    getMyRelations: { collect_list: [], focus_list: [] },
    ...answers,
  })
  const record = useOnPage(() => useAnswer('s1'))
  await vi.waitFor(() => expect(record.state).not.toBe('loading'))
  return { server, record, detail: record.value! }
}

// The page needs both the answer and its question, but can do without the user's relations.
it.each<[string, Answers]>([
  ['failed', { viewAnswer: refusal(99) }],
  ['failed', { viewAsk: offline }],
  ['ready', { getMyRelations: offline }],
])('is %s after %o', async (state, answers) => {
  expect((await load(answers)).record.state).toBe(state)
})

it('offers no follow of an author whom the user may follow already', async () => {
  // A user of its own, so that no relations loaded by other tests are known. The button appears
  // once a later load brings them.
  actAs(undefined, 'whose relations failed to load')
  expect(canFollow((await load({ getMyRelations: offline })).detail)).toBe(false)
  expect(canFollow((await load()).detail)).toBe(true)
})

// The columns after the answers are: may follow, may write an answer, and the entries of the
// sheet. An anonymous author can't be followed, though the user may still answer. On her own
// question the user may follow the other author, but not answer.
it.each<[string, Answers, boolean, boolean, string]>([
  ['another’s answer', {}, true, true, '举报 收藏'],
  ['a collected one', { getMyRelations: { collect_list: ['s1'], focus_list: [] } }, true, true, '举报 取消收藏'],
  ['an anonymous one', { viewAnswer: { ...ANSWER, anonymity: 1 } }, false, true, '举报 收藏'],
  ['one’s own', { viewAsk: { ...QUESTION, self_answer_id: 's1' } }, false, false, '编辑 删除'],
  ['one to one’s own question', { viewAsk: { ...QUESTION, author_info: { uid: 'me' } } }, true, false, '举报 收藏'],
])('offers what fits %s', async (_, answers, ...offers) => {
  const { detail } = await load(answers)
  const sheet = operateList(detail).map(({ name }) => name)
  expect([canFollow(detail), canWriteAnswer(detail), sheet.join(' ')]).toEqual(offers)
})

// The refused collect must leave the count at 0; the accepted one then raises it to 1, though the
// loaded `collects` stays 0.
it('counts a collect, and no longer when the server refuses it', async () => {
  const { server, detail } = await load({ collectOperate: refusal(99) })
  await onCollectAnswer(detail)
  expect(collectionOf(detail)).toEqual({ isOn: false, count: 0 })
  server.answer({ collectOperate: { cur_state: 1 } })
  await onCollectAnswer(detail)
  expect(collectionOf(detail)).toEqual({ isOn: true, count: 1 })
})

// The loaded answer has 5 likes, so the matching entry goes from 0 to 6: it gets the new total,
// not one more than it had. The entry of another answer keeps its 0.
it.each([
  ['s1', 6],
  ['s2', 0],
])('hands a like to the opener’s entry only when that is this answer: %s', async (id, likes) => {
  // `JSON.parse` returns `any`, which lets an entry with just these two fields pass the type
  // check.
  commitTemporaryConfig('currSelectAnswers', JSON.parse(JSON.stringify({ id, likes: 0 })))
  await load({ likeOperate: {} })
  await likeOperate('s1', 9, 1)
  expect(getTemporaryConfig('currSelectAnswers')?.likes).toBe(likes)
})

it('names the app in the title for timelines only', () => {
  const data = { title: '要学拼音吗', path: '', desc: '', imageUrl: '' }
  expect(timelineTitle({ type: eShareType.qZone }, data)).toEqual({ title: '要学拼音吗—Velmora' })
  expect(timelineTitle({ type: eShareType.wechat }, data)).toBeUndefined()
})

/**
 * Claims three nested replies but brings one, so there is more to unfold.
 */
const reply = (id: string, uid = 'u1') => ({ id, uid, count_comments: 3, reply_list: [{ id: `${id}-1` }] })

/**
 * Everything by `troll` is blocked from the start. The list is refreshed once, so tests begin with
 * what the first load shows.
 */
async function loadReplies(cmdAnswerReplyList: Answers['cmdAnswerReplyList']) {
  const { server, detail } = await load({ cmdAnswerReplyList, getMyRelations: { black_list: [{ uid: 'troll' }] } })
  const replies = useOnPage(() => useAnswerReplies(() => detail))
  await replies.list.refresh()
  return { server, detail, replies, ids: () => replies.list.items.map(({ id }) => id) }
}

// The first page holds only a blocked author, so the first load has to go on to the second. The
// third repeats r3, which is dropped, and its anchor 0 ends the list. Blocking the author of r4
// then removes r1 as well, because both are by u1.
it('pages past blocked authors, and shows no reply twice', async () => {
  const pages = [
    [reply('r5', 'troll')],
    [reply('r4'), reply('r3', 'u3')],
    [reply('r3'), reply('r2', 'troll'), reply('r1')],
  ]
  const { replies, ids } = await loadReplies(({ anchor }) => ({
    list: pages[+anchor],
    anchor: String((+anchor + 1) % 3),
  }))
  await replies.list.more()
  expect([ids(), replies.list.state]).toEqual([['r4', 'r3', 'r1'], 'ended'])
  replies.block(replies.list.items[0]!)
  expect(ids()).toEqual(['r3'])
})

// After both failures the reply can still be unfolded and the count is still 3.
it('changes nothing when unfolding or deleting fails', async () => {
  const { server, detail, replies } = await loadReplies({ list: [{ ...reply('r1'), is_deleted: 1 }], anchor: '0' })
  const first = replies.list.items[0]!
  server.answer({ cmdAnswerReplyList: offline, cmdDeleteAnswerReply: refusal(99) })
  await replies.showMoreReply(first)
  await replies.deleteReply(first)
  expect([isShowMore(first), detail.answer.replys]).toEqual([true, 3])
})

it('drops a deleted reply from the list and the count, and tells the user’s page of it', async () => {
  const { server, detail, replies, ids } = await loadReplies({ list: [reply('r2', 'me'), reply('r1')], anchor: '0' })
  // The server's list lacks r2 from now on, as it would after a real deletion.
  server.answer({ cmdAnswerReplyList: { list: [reply('r1')], anchor: '0' }, cmdDeleteAnswerReply: {} })
  await replies.deleteReply(replies.list.items[0]!)
  expect(server.sent('cmdDeleteAnswerReply')).toEqual([{ reply_id: 'r2' }])
  // The count falls from 3 to 2 in the loaded answer itself.
  expect([ids(), detail.answer.replys]).toEqual([['r1'], 2])
  expect(getTemporaryConfig('deletDiary')).toMatchObject({ isRefresh: true, isComment: 1 })
})

// The first page brings r3 and r2, the second r1, whose branch is then unfolded to three replies.
// The fake server goes on listing r3 after the deletion, so the check is that both pages and the
// open branch survive.
it('keeps the pages that were read and the branches that were unfolded when one of the replies is deleted', async () => {
  const whole = [{ id: 'r1-1' }, { id: 'r1-2' }, { id: 'r1-3' }]
  const { server, replies, ids } = await loadReplies(({ anchor, target_id }) => {
    // A request with a target asks for the branch of one reply, not for a page of the list.
    if (target_id) return { list: whole }
    return anchor ? { list: [reply('r1')], anchor: '0' } : { list: [reply('r3'), reply('r2')], anchor: '1' }
  })
  await replies.list.more()
  await replies.showMoreReply(replies.list.items[2]!)
  server.answer({ cmdDeleteAnswerReply: {} })
  await replies.deleteReply(replies.list.items[0]!)
  expect(ids()).toEqual(['r3', 'r2', 'r1'])
  expect(replies.list.items[2]).toMatchObject({ reply_list: whole, isUnfolded: true })
})

// The list ends after one portion, although the anchor 1 promises more. With 200 in all nothing is
// withheld; with 201 the figure is the whole total, not the one that is left over.
it.each([
  [200, 0],
  [201, 201],
])('gives a visitor one portion of %i replies, without the nested ones', async (total_num, withheld) => {
  actAs(USER_AUTH.VISTOR)
  const { server, replies } = await loadReplies({ list: [reply('r1')], anchor: '1', total_num })
  expect(server.arrived.at(-1)?.data).toMatchObject({ page_size: 200 })
  expect([replies.list.state, replies.withheldTotal]).toEqual(['ended', withheld])
  // The reply has nested ones still to load, yet a visitor isn't offered them.
  expect(replies.list.items.some(isShowMore)).toBe(false)
})
