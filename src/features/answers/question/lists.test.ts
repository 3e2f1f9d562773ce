/*
 * Runs the answer list and the invitation list on a test page against a fake server. A test sets
 * the replies, lets the first load finish, then swaps a reply and acts again, so that what stays
 * in the list can be compared. The requests that the fake server records show what was sent.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import { useAnswerList } from './useAnswerList'
import { useInvitation } from './useInvitation'

beforeEach(() => void actAs())

const answer = (answer_id: string) => ({ answer_id, ask_id: 'q1' })
const page = (anchor: string, ...ids: string[]) => ({ anchor, answer_list: ids.map(answer) })

// In the second row viewAnswer refuses, but s2 stands on the first page and is taken from there:
// s2 s1 s2 loses its repeat.
it.each([
  ['from a later page', 's4', answer('s4'), 's4 s1 s2 s3'],
  ['from the first page', 's2', refusal(99), 's2 s1 s4 s3'],
  ['unless it cannot be fetched', 's4', refusal(99), 's1 s2 s4 s3'],
  ['unless it answers another question', 's9', { answer_id: 's9', ask_id: 'q2' }, 's1 s2 s4 s3'],
])('pins an answer %s, and shows none twice', async (_, pinned, viewAnswer, order) => {
  const server = fakeServer({ viewAnswer, viewAskAnswers: page('1', 's1', 's2') })
  const { list } = useOnPage(() => useAnswerList('q1', pinned))
  await list.refresh()
  // Page 3 brings nothing new, yet the list goes on, as its anchor is not 0.
  for (const viewAskAnswers of [page('2', 's2', 's4'), page('3', 's4'), page('0', 's3')]) {
    server.answer({ viewAskAnswers })
    await list.more()
  }
  expect([list.items.map(({ answer_id }) => answer_id).join(' '), list.state]).toEqual([order, 'ended'])
})

it('neither shows nor invites the other tab’s users after a failed change', async () => {
  const server = fakeServer({ cmdAskInviteRecomList: { list: [{ uid: 'u1' }] }, answerInvite: {} })
  const { userList, changeTab, inviteAll } = useOnPage(() => useInvitation('q1', ''))
  await vi.waitFor(() => expect(userList.value).toHaveLength(1))
  server.answer({ cmdAskInviteRecomList: refusal(99) })
  await changeTab(1)
  expect(userList.state).toBe('failed')
  await inviteAll()
  // The failed tab leaves no value, so u1 of tab 0 is not sent.
  expect(server.arrived.find(({ name }) => name === 'answerInvite')?.data).toEqual({ ask_id: 'q1', uid_list: [] })
})

it('marks all as invited, though the list cannot be read again', async () => {
  const server = fakeServer({ cmdAskInviteRecomList: { list: [{ uid: 'u1', is_invited: 0 }] }, answerInvite: {} })
  const { userList, inviteAll } = useOnPage(() => useInvitation('q1', ''))
  await vi.waitFor(() => expect(userList.value).toHaveLength(1))
  server.answer({ cmdAskInviteRecomList: refusal(99) })
  await inviteAll()
  // inviteAll does not await its refresh, so the second request is waited for before the marks are
  // read.
  await vi.waitFor(() => expect(server.sent('cmdAskInviteRecomList')).toHaveLength(2))
  expect(userList.value).toMatchObject([{ is_invited: 1 }])
})
