// @vitest-environment node
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { errorCode } from '../../../src/core/server/errorCode.ts'
import { forgetEverything } from '../../frame/store.ts'
import { PARENT, send, signIn } from '../../frame/testClient.ts'
import { purseOf } from '../../wallet/purse.ts'

const ASKER = '10001'
const ANSWERER = '10003'
const OWN = { ask_id: 'q1102' }
/**
 * Fen that the reward of q1102 still has at the start of a test. The sums below rest on it.
 */
const LEFT = 1234

let asker = ''
let other = ''
beforeEach(async () => {
  // The tests spend from the same reward and purses, so each has to begin with the initial data.
  forgetEverything()
  asker = await signIn(PARENT)
  other = await signIn('13800000003')
})
// One test moves the clock to the end of the reward. Left there, later tests could no longer give
// anything.
afterEach(() => void vi.useRealTimers())

const balance = (uid: string) => purseOf(uid).balance
const give = async (answer_id: string, reward: number, token = asker) =>
  (await send('setAnswerReward', { answer_id, reward }, token)).retcode

it('lets only the asker give what is left, once an answer', async () => {
  const before = balance(ANSWERER)
  expect(await give('s1632', 100, other)).toBe(errorCode.ERR_REWARD_NOT_MINE)
  expect(await give('s1631', LEFT + 1)).toBe(errorCode.ERR_REWARD_NOT_ENOUGH)
  // Zero, negative and fractional amounts have to fail before anything is booked.
  for (const odd of [0, -1, 0.5]) expect(await give('s1631', odd)).not.toBe(0)
  expect(await give('s1631', 234)).toBe(0)
  // There would be enough left for 1 fen; the refusal comes from the earlier reward to the same
  // answer.
  expect(await give('s1631', 1)).toBe(errorCode.ERR_HAVE_REWARD)
  // Exactly 234 shows that none of the refused attempts moved money.
  expect(balance(ANSWERER) - before).toBe(234)

  await send('answerDel', { answer_id: 's1631' }, other)
  // Deleting the rewarded answer does not refill the reward: 1234 - 234 leaves 1000.
  expect((await send('viewAsk', OWN, asker)).body).toMatchObject({ reward_result: 1000, can_set_reward: 1 })
})

it('returns the rest once, when the reward ends', async () => {
  const before = balance(ASKER)
  // reward_ts is in seconds and the clock takes milliseconds. The end itself already counts as
  // over.
  vi.setSystemTime((await send('viewAsk', OWN, asker)).body.reward_ts * 1000)
  expect(await give('s1631', 1)).toBe(errorCode.ERR_REWARD_OVER_DATE)
  // Nobody asked for the money; the step due at the deadline has returned it.
  expect(balance(ASKER) - before).toBe(LEFT)
  await send('askDel', OWN, asker)
  // The return was recorded under the question's id, so deleting the question finds nothing left
  // to pay.
  expect(balance(ASKER) - before).toBe(LEFT)
})

it('deletes a question for its asker only, with its answers, and returns the rest', async () => {
  const before = balance(ASKER)
  expect((await send('askDel', OWN, other)).retcode).toBe(errorCode.ERR_ASK_NOT_MINE)
  // A thread that exists but is no answer counts as an unknown answer, not as somebody else's.
  expect((await send('answerDel', { answer_id: 't1001' }, asker)).retcode).toBe(errorCode.ERR_ANSWER_ID_NOT_EXIST)
  expect((await send('answerDel', { answer_id: 's1631' }, asker)).retcode).toBe(errorCode.ERR_ANSWER_NOT_MINE)
  await send('askDel', OWN, asker)
  expect(balance(ASKER) - before).toBe(LEFT)
  // The answer was never deleted itself; it went with its question.
  expect((await send('viewAnswer', { answer_id: 's1631', sort_type: 1 })).retcode).toBe(errorCode.ERR_TARGET_DELETED)
})

it.each([
  ['q1102', errorCode.ERR_ANSWER_LIMIT],
  ['t1001', errorCode.ERR_ASK_NOT_EXIST],
])('takes no second answer, and none to a thread: %s', async (ask_id, retcode) => {
  const answer = { ask_id, contentHtml: '[]', thumbnails: [], anonymity: 0 as const, ts: 0 }
  expect(await send('answerQuestion', answer, other)).toMatchObject({ retcode })
})

it('leads from the rewarded answer to the most liked, and names no anonymous author', async () => {
  // A single fen is enough to lift s1633 above the unrewarded s1631 and s1632, whatever their
  // likes.
  await give('s1633', 1)
  const { answer_list } = (await send('viewAskAnswers', { ...OWN, anchor: '', sort_type: 1 }, asker)).body
  // Each value names the answer after it, so the list itself is one unnamed answer, then s1633,
  // s1631 and s1632. The last has no next.
  expect(answer_list.map(({ next_id }) => next_id)).toEqual(['s1633', 's1631', 's1632', ''])
  // Even the asker who paid for s1633 does not learn who wrote it.
  expect(answer_list[1]?.author_info).toMatchObject({ uid: '', name: 'Velm用户', children: [] })
})
