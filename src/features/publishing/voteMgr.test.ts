/*
 * Follows a new vote from its creation to the editor with HTTP, overlays and error texts mocked,
 * and then does the same for one that the server refuses.
 */
import { expect, it, vi } from 'vitest'
import { command } from '@/core/server/client'
import { fakeServer } from '@/testing/fakeServer'
import { queryVoteIdList, saveVote, saveVoteIdList, takeNewVote } from './voteMgr'

vi.mock('@/kit/io/http')
vi.mock('@/kit/overlays')
vi.mock('@/core/server/errorText')

const vote = { title: '去哪儿', select_list: [{ content: '公园' }, { content: '海边' }], select_num: 1, end_time: 0 }

it('hands a new vote to the editor once and remembers it with the others', async () => {
  const arrived = fakeServer({ [command.cmdCreateVote]: () => ({ retcode: 0, body: { vote_id: 'b' } }) })
  saveVoteIdList(['a'])
  expect(await saveVote(vote)).toBe(true)
  expect(arrived).toEqual([[command.cmdCreateVote, 'empty', vote]])
  // The first take empties the waiting id, so the second gets ''. The stored list is separate and
  // keeps 'b' after 'a'.
  expect([takeNewVote(), takeNewVote(), queryVoteIdList()]).toEqual(['b', '', ['a', 'b']])

  // With retcode 10062 neither the waiting id nor the list may change.
  fakeServer({ [command.cmdCreateVote]: () => ({ retcode: 10062 }) })
  expect(await saveVote(vote)).toBe(false)
  expect([takeNewVote(), queryVoteIdList()]).toEqual(['', ['a', 'b']])
})
