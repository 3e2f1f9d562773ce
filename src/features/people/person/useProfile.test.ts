/*
 * Checks whose profile is opened, how following is learnt and changed, and how a failed profile is
 * told from a missing one. The profile and the relations are separate requests, so the tests wait
 * for the follow separately after the profile has settled.
 */
import { expect, test, vi } from 'vitest'
import { errorCode } from '@/core/server/errorCode'
import { fakeServer, offline, pending, rawReply, refusal } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import { useProfile } from './useProfile'

async function open(uid?: string, viewer?: string) {
  actAs(undefined, viewer)
  const person = useOnPage(() => useProfile(uid))
  await vi.waitFor(() => expect(person.profile.state).not.toBe('loading'))
  return person
}

// 'm%65' decodes to 'me', so an encoded uid must be decoded before it is compared with the
// viewer's.
test.each([undefined, 'me', 'm%65'])('the uid %s is one’s own', async (uid) => {
  const server = fakeServer({ myInfo: {} })
  expect((await open(uid)).isSelf.value).toBe(true)
  expect(server.sent('myInfo')).toEqual([{ author_id: 'me', is_prompt_reset: 1 }])
})

test('the follow is read from the relations, and changes only when the server agrees', async () => {
  // The list holds the number 7 while the page was opened with the string '7'; both must mean the
  // same user.
  const getMyRelations = rawReply({ retcode: 0, body: { focus_list: [7] } })
  const server = fakeServer({ myInfo: {}, getMyRelations, focusUser: refusal(errorCode.ERR_USER_NOT_EXIST) })
  const { isFollowed, concern } = await open('7')
  await vi.waitFor(() => expect(isFollowed.value).toBe(true))
  await concern()
  expect(isFollowed.value).toBe(true)

  // With the relations offline, the change to not followed can come only from the accepted
  // `focusUser`, not from a fresh list.
  server.answer({ focusUser: { cur_state: 0 }, getMyRelations: offline })
  await concern()
  // An accepted change refreshes the profile, which reads the relations a second time. The refused
  // attempt before it caused no such refresh.
  await vi.waitFor(() => expect(server.sent('getMyRelations')).toHaveLength(2))
  // Index 1 is the second attempt. It still asks to unfollow, with `operateType` 0, because the
  // refusal left the follow as it was.
  expect(server.sent('focusUser')[1]).toEqual({ target_uid: '7', operateType: 0 })
  expect(isFollowed.value).toBe(false)
})

test.each([
  ['missing', refusal(errorCode.ERR_USER_NOT_EXIST)],
  ['failed', offline],
])('a profile can be %s', async (state, myInfo) => {
  fakeServer({ myInfo })
  expect((await open()).profile.state).toBe(state)
})

test('nobody is offered to follow whom the viewer may follow already', async () => {
  const relations = pending<object>()
  fakeServer({ myInfo: {}, getMyRelations: relations.answer })
  const { isFollowKnown } = await open('7', 'a new viewer')
  expect(isFollowKnown.value).toBe(false)
  // The reply names no followed users at all, yet the question counts as answered.
  relations.resolve({ black_list: [] })
  await vi.waitFor(() => expect(isFollowKnown.value).toBe(true))
})
