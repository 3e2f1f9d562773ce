import { expect, it } from 'vitest'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { queryVoteIdList, saveVote, saveVoteIdList, takeNewVote } from './voteMgr'

const vote = { title: '去哪儿', select_list: [{ content: '公园' }, { content: '海边' }], select_num: 1, end_time: 0 }

it('hands a new vote to the text once and remembers it with the others', async () => {
  const { sent } = fakeServer({ cmdCreateVote: { vote_id: 'b' } })
  saveVoteIdList(['a'])
  expect(await saveVote(vote)).toBe(true)
  expect(sent('cmdCreateVote')).toEqual([vote])
  expect([takeNewVote(), takeNewVote(), queryVoteIdList()]).toEqual([
    { voteId: 'b', title: '去哪儿' },
    undefined,
    ['a', 'b'],
  ])

  fakeServer({ cmdCreateVote: refusal(10062) })
  expect(await saveVote(vote)).toBe(false)
  expect([takeNewVote(), queryVoteIdList()]).toEqual([undefined, ['a', 'b']])
})

it.each(['"a"', '{"0":"a"}', '[1]', '[a'])('has no votes when %s is stored', (stored) => {
  sessionStorage.setItem('vote', stored)
  expect(queryVoteIdList()).toEqual([])
})
