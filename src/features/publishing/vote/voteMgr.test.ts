/*
 * Runs the vote functions against a fake server and the browser's session storage. It covers a
 * created vote, a refused one, and stored lists that can't be used.
 */
import { expect, it } from 'vitest'
import { take } from '@/core/session/temporaryConfig'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { actAs } from '@/testing/user'
import { queryVoteIdList, saveVote, saveVoteIdList } from './voteMgr'

const vote = { title: '去哪儿', select_list: [{ content: '公园' }, { content: '海边' }], select_num: 1, end_time: 0 }

it('leaves a new vote for the text and remembers it with the others', async () => {
  actAs()
  const { sent } = fakeServer({ cmdCreateVote: { vote_id: 'b' } })
  saveVoteIdList(['a'])
  expect(await saveVote(vote)).toBe(true)
  expect(sent('cmdCreateVote')).toEqual([vote])
  expect([take('createdVote'), queryVoteIdList()]).toEqual([{ voteId: 'b', title: '去哪儿' }, ['a', 'b']])

  // The first vote has been taken by now, so null proves that a refusal leaves nothing new for the
  // text, and the list keeps its two ids.
  fakeServer({ cmdCreateVote: refusal(10062) })
  expect(await saveVote(vote)).toBe(false)
  expect([take('createdVote'), queryVoteIdList()]).toEqual([null, ['a', 'b']])
})

// A string, an object with index keys, a list holding a number and broken JSON all count as an
// empty list instead of throwing.
it.each(['"a"', '{"0":"a"}', '[1]', '[a'])('has no votes when %s is stored', (stored) => {
  sessionStorage.setItem('vote', stored)
  expect(queryVoteIdList()).toEqual([])
})
