/*
 * Checks that a follow shows before the server answers, stays or is undone by that answer, and
 * tells the feeds only after a success. The marks outlive a single test, so the followed users and
 * questions are set again before each one, to "friend" and "q1".
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { eEventType, registerEvent } from '@/core/base/customEvent'
import { errorCode } from '@/core/client/requests'
import { USER_AUTH } from '@/core/session/userAuth'
import { push } from '@/kit/pages'
import { fakeServer, offline, refusal } from '@/testing/fakeServer'
import { actAs, toastText } from '@/testing/user'
import { focusCircle, setMyFollowedAsk, setMyFollowedUser, takeFollowed } from './follows'
import { isMarked, markedIds } from './marks'

vi.mock('@/kit/pages')

const refreshFeeds = vi.fn()
// Registered once for all tests: clearing the mocks empties the recorded calls but leaves the
// listener in place.
registerEvent(eEventType.INDEX_REFRESH_CATEGORY, refreshFeeds)

const followed = () => [...markedIds('user'), ...markedIds('question')]

beforeEach(() => {
  vi.clearAllMocks()
  actAs()
  takeFollowed({ focus_list: ['friend'], focus_ask_list: [{ target_id: 'q1' }] })
})

test('follows and unfollows as the server says, and tells the feeds', async () => {
  // For users the fake server echoes the wished state, so one handler serves both the follow and
  // the unfollow.
  fakeServer({ focusUser: ({ operateType }) => ({ cur_state: operateType }), setAskFocusState: { cur_state: 1 } })
  expect(await setMyFollowedUser('other', 1)).toBe(1)
  expect(await setMyFollowedUser('friend', 0)).toBe(0)
  expect(await setMyFollowedAsk('q2', 1)).toBe(1)
  expect(followed()).toEqual(['other', 'q1', 'q2'])
  expect(refreshFeeds).toHaveBeenCalledTimes(3)
})

test.each([
  ['refuses', refusal(errorCode.ERR_MSG_PARAM), '操作失败，请重试'],
  ['is out of reach', offline, '网络请求失败,请切换网络重试!'],
])('says so and changes nothing when the server %s', async (_, focusUser, message) => {
  fakeServer({ focusUser })
  // Not awaited yet, so the next check sees the mark while the request is still under way. Once it
  // has failed, "friend" is back.
  const outcome = setMyFollowedUser('friend', 0)
  expect(followed(), 'it shows at once').toEqual(['q1'])
  expect(await outcome).toBeUndefined()
  expect([followed(), toastText()]).toEqual([['friend', 'q1'], message])
  expect(refreshFeeds).not.toHaveBeenCalled()
})

// A registered user without a bound phone is stopped before the request, so nothing arrives at the
// server.
test('asks for a phone first', async () => {
  const server = fakeServer()
  actAs(USER_AUTH.REGISTED)
  expect(await setMyFollowedUser('other', 1)).toBeUndefined()
  expect(push).toHaveBeenCalledOnce()
  expect(server.arrived).toEqual([])
})

test('follows a circle, unless the server refuses', async () => {
  const server = fakeServer({ cmdLikeCircle: refusal(errorCode.ERR_TARGET_NOT_EXISTS) })
  await focusCircle('c1', 1)
  expect(isMarked('circle', 'c1')).toBe(false)
  // The reply carries no state; that it succeeded is enough for the wished one to stay.
  server.answer({ cmdLikeCircle: {} })
  await focusCircle('c1', 1)
  expect(isMarked('circle', 'c1')).toBe(true)
})

// An empty list clears the users, while the missing list of questions leaves "q1" alone.
test('keeps a list that the server left out', () => {
  takeFollowed({ focus_list: [] })
  expect(followed()).toEqual(['q1'])
})
