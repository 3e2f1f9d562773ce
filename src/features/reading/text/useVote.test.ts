/*
 * Tests a vote from the first tap to the server's answer, without rendering anything. A small
 * helper builds a vote and reads back choices, results and state in short form. Results are
 * counted before the server replies, so the tests look at them both while a request is under way
 * and after it was refused.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { USER_AUTH } from '@/core/session/userAuth'
import { push } from '@/kit/pages'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { actAs, toastText } from '@/testing/user'
import { useVote } from './useVote'

vi.mock('@/kit/pages', async (original) => ({ ...(await original<object>()), push: vi.fn() }))

/**
 * These add up to 10, so a count of 2 shows as 20.0 percent.
 */
const counts = [2, 5, 3, 0]

function open(select_num: number, more = {}) {
  const select_list = counts.map((count) => ({ content: '票', count }))
  const vote = {
    vote_id: 'v1',
    title: '',
    select_list,
    select_num,
    end_time: 0,
    participants: 6,
    select_item: [],
    ...more,
  }
  const { options, participants, showsResults, selectVoteItem, defineVoteItem } = useVote(vote)
  return {
    tap: (...indexes: number[]) => indexes.forEach(selectVoteItem),
    confirm: defineVoteItem,
    // An unchosen option gives an empty array, which flatMap drops, so just the chosen indexes
    // remain.
    chosen: () => options.value.flatMap(({ isChosen }, index) => (isChosen ? index : [])),
    results: () => options.value.map(({ count, percent }) => `${count} ${percent}`),
    state: () => [showsResults.value, participants.value],
  }
}

beforeEach(() => actAs())

// In the last row the taps 0, 1, 1, 3 lead from [0] over [0, 1] back to [0], and then to [0, 3].
it.each([
  ['moves a single choice', 1, [0, 2], [2]],
  ['takes a choice back', 1, [0, 0], []],
  ['ignores a choice too many', 2, [0, 1, 3], [0, 1]],
  ['has room again after one was taken back', 2, [0, 1, 1, 3], [0, 3]],
])('%s', (_, selectNum, taps, chosen) => {
  const vote = open(selectNum)
  vote.tap(...taps)
  expect(vote.chosen()).toEqual(chosen)
})

it('counts the choices at once and sends them once, as they were made', async () => {
  const server = fakeServer({ voteLog: {} })
  const vote = open(2)
  await vote.confirm()
  vote.tap(3, 0)
  // Not awaited, so that the results can be seen before the answer. Two choices raise the total
  // from 10 to 12: 3 of 12 is 25.0 percent, 5 of 12 is 41.7.
  const sending = vote.confirm()
  expect(vote.results()).toEqual(['3 25.0', '5 41.7', '3 25.0', '1 8.3'])
  expect(vote.state()).toEqual([true, 7])
  vote.tap(1)
  await Promise.all([sending, vote.confirm()])
  // The list keeps the order of the taps, 3 before 0, and holds neither the late tap on 1 nor a
  // second request.
  expect(server.sent('voteLog')).toEqual([{ vote_id: 'v1', select_list: [3, 0] }])
})

it('offers the choice again when it was refused', async () => {
  fakeServer({ voteLog: refusal(99) })
  const vote = open(1)
  vote.tap(0)
  await vote.confirm()
  expect([vote.state(), vote.chosen(), vote.results()[0]]).toEqual([[false, 6], [0], '2 20.0'])
  expect(toastText()).toBe('操作失败，请重试')
})

it('shows results to those who have voted or are late, and asks a visitor to log in', async () => {
  expect(open(1, { select_item: [1] }).state()).toEqual([true, 6])
  // An end_time of 1 lies long past, whereas the default 0 means that the vote has no end.
  const late = open(1, { end_time: 1 })
  late.tap(0)
  expect([late.state(), late.chosen()]).toEqual([[true, 6], []])

  actAs(USER_AUTH.VISTOR)
  const vote = open(1)
  vote.tap(0)
  await vote.confirm()
  expect(push).toHaveBeenCalledOnce()
  expect([vote.state(), vote.chosen()]).toEqual([[false, 6], [0]])
})
